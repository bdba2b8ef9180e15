import type { Node } from '@/engine/node';
import type { Piece } from '@/kit/piece';
import { windowDialog } from '@/kit/screens';
import { area, column, group, icon, mainButton, picture, roundButton, row, say } from '@/kit/words';

const [WIDTH, HEIGHT] = [560, 210];

const thing = (path: string): Piece => picture(path, { width: 84, height: 72 });
/** What one looks at, what one does, and what comes of it. */
const page = <const N extends string>(field: N, pictures: readonly Piece[], title: string, does: string): Piece<{ [K in N]: Node }> =>
  group(
    field,
    column([row(pictures, { gap: 44 }), say(title, 'name'), say(does, 'body', { width: 520, textAlign: 'center' })], {
      width: WIDTH,
      height: HEIGHT,
      gap: 10,
      justify: 'center',
    }),
    { x: 0, y: 0 },
  );
const dot = <const N extends string>(field: N): Piece<{ [K in N]: Node }> =>
  area({ width: 16, height: 16 }, [
    picture('2d/ui/kit/rivet', { x: 0, y: 0, width: 10, height: 10 }),
    group(field, picture('2d/ui/kit/plate', { width: 16, height: 16 }), { x: 0, y: 0 }),
  ]);
const turn = { width: 52, height: 52 };

export default windowDialog(
  {
    title: '怎么看站',
    width: 740,
    closable: false,
    keeper: { who: 'ExpressChief', says: '四句话，听完就是站长。' },
    padding: { left: 20, right: 20, top: 46, bottom: 22 },
  },
  [
    row(
      [
        area(turn, [roundButton('buttonLeft', 'left-arrow', '', { size: 48, x: 0, y: 0 })]),
        area({ width: WIDTH, height: HEIGHT }, [
          page(
            'nodePage1',
            [icon('speech-balloon', 72), thing('game/express/carton'), icon('coin', 72)],
            '先听号，再拿件',
            '头上有圈就点他。他报 2-3，你就点货架上的 2-3。',
          ),
          page(
            'nodePage2',
            [icon('page-facing-up', 72), icon('mobile-phone', 72), icon('check-mark-button', 72)],
            '尾号对上才放行',
            '面单上的手机号，和他嘴里说的，得是同一个。',
          ),
          page(
            'nodePage3',
            [thing('game/express/shelf1'), icon('wrench', 72), thing('game/express/gate1')],
            '货空补货，冒烟保养',
            '货架空了按补货。机器冒烟就保养，等它坏了更贵。',
          ),
          page(
            'nodePage4',
            [icon('smiling-face-with-sunglasses', 72), icon('cockroach', 72), icon('police-car-light', 72)],
            '没人招呼，他倒高兴？',
            '那是贼，他抱着包裹跑的时候，点住他。蟑螂也归你管。',
          ),
        ]),
        area(turn, [roundButton('buttonRight', 'right-arrow', '', { size: 48, x: 0, y: 0 })]),
      ],
      { gap: 10 },
    ),
    row([dot('nodeActive1'), dot('nodeActive2'), dot('nodeActive3'), dot('nodeActive4')], { gap: 12 }),
    area({ width: 200, height: 56 }, [mainButton('buttonOk', '我知道了', { width: 190, height: 54, x: 0, y: 0 })]),
  ],
);
