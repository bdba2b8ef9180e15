import { area, bubble, column, group, icon, picture, row, spot, text } from '@/kit/words';
import { wishCard } from '@/world/stage/stall';

type N3 = 1 | 2 | 3;
const FOOD = { width: 32, height: 46 };

const wish = <const N extends N3>(n: N) => spot(`nodeFood${n}`, FOOD);
/** One order of the king: the food, the pieces still missing, and 元 for the whole order. */
const order = <const N extends N3>(n: N) =>
  group(
    `nodeOrder${n}`,
    row(
      [
        spot(`nodeWant${n}`, FOOD),
        column([text(`labelAmount${n}`, 'number'), row([icon('coin', 16), text(`labelPrice${n}`, 'number')], { gap: 2 })], { gap: 0, width: 42 }),
      ],
      {
        gap: 0,
      },
    ),
  );

/** A guest with their order. The origin is at the guest's feet. */
export default area({ width: 0, height: 0 }, [
  group(
    'nodeSpinePa',
    area({ width: 0, height: 0 }, [
      spot('nodeSpine', { x: 0, y: 0 }),
      group('nodeStar', picture('game/barbecue/crown'), { x: 2, y: 160, hidden: true }),
    ]),
    { x: 0, y: 0 },
  ),
  group('nodeActive', picture('game/barbecue/ring', { width: 110, height: 110 }), { x: 0, y: 70, hidden: true }),
  wishCard('nodeRequest', 'progressBar', [wish(1), wish(2), wish(3)], { x: 0, y: 136, hidden: true }),
  group(
    'nodeTurnover',
    bubble('chip', [icon('coin', 20), text('labelTurnover', 'number')], { row: true, gap: 2, padding: { left: 6, right: 8, top: 1, bottom: 1 } }),
    {
      x: 0,
      y: 0,
      hidden: true,
    },
  ),
  wishCard('nodeBigStomachKing', 'progressBar2', [order(1), order(2), order(3)], { x: 0, y: 172, hidden: true }),
]);
