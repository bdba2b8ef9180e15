import { area, card, chosen, color, group, icon, image, picture, text, touchable } from '@/kit/words';

const size = { width: 116, height: 124 };
export default touchable(
  'buttonItem',
  area(size, [
    card([], { ...size, x: 0, y: 0 }),
    chosen(size),
    image('spriteIcon', 66, { x: 0, y: 22 }),
    text('labelName', 'label', { x: 0, y: -24, width: 106, textAlign: 'center', overflow: 'shrink' }),
    text('labelHaveAmount', 'note', { x: 0, y: -44, width: 108, textAlign: 'center', overflow: 'shrink' }),
    text('labelNullAmount', 'note', { x: 0, y: -44, width: 108, textAlign: 'center', overflow: 'shrink', color: color.edge }),
    group('nodeGray', picture('game/ranch/grey', { x: 0, y: 0 }), { x: 0, y: 0, hidden: true }),
    group('nodeHunger', icon('bowl-with-spoon', 32), { x: -38, y: 42, hidden: true }),
    group('nodeNoMood', icon('cloud-with-rain', 32), { x: -38, y: 42, hidden: true }),
    group('nodeAd', icon('video', 28), { x: 40, y: 44, hidden: true }),
  ]),
);
