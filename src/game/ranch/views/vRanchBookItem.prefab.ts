import { area, card, chosen, group, image, picture, text, touchable } from '@/kit/words';

const size = { width: 104, height: 112 };
export default touchable(
  'buttonItem',
  area(size, [
    card([], { ...size, x: 0, y: 0 }),
    chosen(size),
    image('spriteIcon', 62, { x: 0, y: 14 }),
    text('labelName', 'note', { x: 0, y: -38, width: 98, textAlign: 'center', overflow: 'shrink' }),
    group('nodeLockCattle', picture('game/ranch/shadowCow', { width: 78, height: 67 }), { x: 0, y: 6, hidden: true }),
    group('nodeLockSheep', picture('game/ranch/shadowSheep', { width: 78, height: 67 }), { x: 0, y: 6, hidden: true }),
  ]),
);
