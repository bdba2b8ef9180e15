import { area, group, icon, mainButton, plainButton } from '@/kit/words';

export default area({ width: 280, height: 48 }, [
  plainButton('button', '好', { label: 'labelOption', width: 276, height: 44 }),
  mainButton('buttonPay', '好', { label: 'labelPay', width: 276, height: 44, hidden: true }),
  group('adtag', icon('clapper-board', 26), { x: 118, y: 14, hidden: true }),
]);
