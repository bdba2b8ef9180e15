import { figure } from '@/kit/figure';
import { area, card, color, group, okButton, picture, text } from '@/kit/words';

const size = { width: 188, height: 214 };
export default area(size, [
  card([], { ...size, x: 0, y: 0 }),
  picture('game/ranch/mother', { width: 168, height: 120, x: 0, y: 38 }),
  text('labelName', 'title', { color: color.white, x: 0, y: 86, width: 160, textAlign: 'center', overflow: 'shrink' }),
  figure('figureMother', 0.36, { x: 0, y: 2 }),
  group('nodeEffect1', picture('icon/sparkles', { width: 40, height: 40 }), { x: 66, y: 48, hidden: true }),
  group('nodeEffect2', picture('icon/hourglass', { width: 32, height: 32 }), { x: 66, y: 52, hidden: true }),
  text('labelTime', 'note', { x: 0, y: -42, width: 178, textAlign: 'center', overflow: 'shrink' }),
  okButton('buttonLookResult', '查看结果', { width: 150, height: 44, x: 0, y: -78, hidden: true }),
]);
