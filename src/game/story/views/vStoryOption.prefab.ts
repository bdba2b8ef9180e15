import { area, callSign, group, icon, plainButton } from '@/kit/words';

export default area({ width: 344, height: 62 }, [
  plainButton('button', '好', { label: 'labelOption', width: 344, height: 58 }),
  group('adtag', icon('clapper-board', 30), { x: 160, y: 24, hidden: true }),
  group('tanhao', callSign('task'), { x: -156, y: 26, hidden: true }),
  group('waisong', icon('motor-scooter', 32), { x: -160, y: 24, hidden: true }),
]);
