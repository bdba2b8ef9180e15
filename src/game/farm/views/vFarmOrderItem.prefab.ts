import { color } from '@/kit/style';
import { area, column, group, icon, image, picture, price, roundButton, row, say, text, touchable } from '@/kit/words';

const size = { width: 180, height: 180 };
const wish = <const N extends 1 | 2 | 3>(n: N) => group(`nodeItem${n}`, image(`spriteItem${n}`, 40));

/** An order on the board. */
export default touchable(
  'buttonOrder',
  area(size, [
    group(
      'nodeLock',
      area(size, [
        picture('game/farm/noteFree', { x: 0, y: 0 }),
        column([icon('locked', 44), row([say('农场', 'note'), text('labelUnlockLevel', 'number'), say('级', 'note')], { gap: 3 })], {
          gap: 6,
          x: 0,
          y: 0,
        }),
      ]),
      { x: 0, y: 0, hidden: true },
    ),
    group(
      'nodeUnlock',
      area(size, [
        group(
          'nodeNoOrder',
          area(size, [
            picture('game/farm/noteFree', { x: 0, y: 0 }),
            column([icon('seedling', 40), say('过两天再来看看', 'note')], { gap: 8, x: 0, y: 0 }),
          ]),
          { x: 0, y: 0, hidden: true },
        ),
        group(
          'nodeHaveOrder',
          area(size, [
            picture('game/farm/note', { x: 0, y: 0 }),
            group('nodeSelect', picture('game/farm/noteOn'), { x: 0, y: 0, hidden: true }),
            image('spriteNpc', 50, { x: -48, y: 44 }),
            text('labelNpcName', 'title', { width: 84, x: 28, y: 44 }),
            group('nodeItems', row([wish(1), wish(2), wish(3)], { gap: 6 }), { x: 0, y: -8 }),
            price('labelPrice', { x: 0, y: -54, color: color.ink }),
          ]),
          { x: 0, y: 0, hidden: true },
        ),
      ]),
      { x: 0, y: 0, hidden: true },
    ),
    roundButton('buttonRefresh', 'counterclockwise-arrows-button', '', { size: 48, x: 62, y: -62 }),
  ]),
);
