import { figure } from '@/kit/figure';
import type { Piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { area, bubble, group, image, mainButton, panel, picture, say, text, touchable } from '@/kit/words';

const CAR = { width: 168, height: 116 } as const;
type Three = 1 | 2 | 3;
/** One of the three cars that are still under a cloth. */
const car = <const N extends Three>(n: N) =>
  touchable(
    `buttonCar${n}`,
    area({ ...CAR }, [
      bubble('card', [], { ...CAR, x: 0, y: 0 }),
      group(`nodeCar${n}Select`, bubble('cardOn', [], CAR), { x: 0, y: 0 }),
      image(`spriteCar${n}`, { width: 140, height: 82 }, { x: 0, y: 2 }),
    ]),
    { x: -400, y: 244 - 124 * n },
  );

const WIDE = 214;
const answer = <const Q extends 1 | 2, const A extends 1 | 2>(q: Q, a: A, x: number) =>
  touchable(
    `buttonAnswer${q}${a}`,
    area({ width: WIDE, height: 58 }, [
      bubble('card', [], { width: WIDE, height: 58, x: 0, y: 0 }),
      group(`nodeAnswer${q}${a}Select`, bubble('cardOn', [], { width: WIDE, height: 58 }), { x: 0, y: 0 }),
      text(`labelAnswer${q}${a}`, 'title', { width: WIDE - 20, textAlign: 'center', overflow: 'shrink', x: 0, y: 7 }),
      text(`labelTrend${q}${a}`, 'note', { color: color.plate, x: 0, y: -17 }),
    ]),
    { x, y: -34 },
  );
const question = <const Q extends 1 | 2>(q: Q, y: number) =>
  area({ width: 460, height: 128, x: 0, y }, [text(`labelQuestion${q}`, 'name', { size: 21, x: 0, y: 34 }), answer(q, 1, -114), answer(q, 2, 114)]);

export default area({ width: 984, height: 492 }, [
  car(1),
  car(2),
  car(3),
  panel(
    [
      area({ width: 470, height: 400 }, [
        picture('game/garage/cloth', { width: 150, height: 88, x: -150, y: 156 }),
        text('labelKeyWord', 'name', { width: 280, size: 20, color: color.leafDark, x: 86, y: 156 }),
        question(1, 62),
        question(2, -60),
        mainButton('buttonGuess', '竞猜', { width: 210, height: 54, label: 'labelGuess', x: 0, y: -172 }),
      ]),
    ],
    { width: 510, height: 432, x: -34, y: 8 },
  ),
  figure('figureSeller', 0.88, { x: 330, y: -226 }),
  group(
    'nodeWords',
    bubble('speech', [say('两题都中，九折券一张。我签字，手会抖。', 'title', { width: 180 })], {
      speaker: 'below',
      aside: -30,
      padding: { left: 16, right: 16, top: 9, bottom: 12 },
    }),
    { x: 360, y: 116 },
  ),
]) satisfies Piece<unknown>;
