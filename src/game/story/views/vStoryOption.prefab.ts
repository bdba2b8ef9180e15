import { area, color, deco, group, icon, plainButton, say } from '@/kit/words';

/** The same as over the head of who has a task. */
const taskSign = area({ width: 34, height: 42 }, [deco('callTask', { x: 0, y: 0 }), say('!', 'name', { color: color.white, x: 0, y: 5 })]);

export default area({ width: 344, height: 62 }, [
  plainButton('button', '好', { label: 'labelOption', width: 344, height: 58 }),
  group('adtag', icon('clapper-board', 30), { x: 160, y: 24, hidden: true }),
  group('tanhao', taskSign, { x: -156, y: 26, hidden: true }),
  group('waisong', icon('motor-scooter', 32), { x: -160, y: 24, hidden: true }),
]);
