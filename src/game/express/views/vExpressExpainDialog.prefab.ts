import { type Piece, piece } from '@/kit/piece';
import { speech } from '@/kit/speech';
import { area, bubble, column, icon, picture, row, say } from '@/kit/words';
import { workPages } from '@/world/work/workPages';

const PAGE = { width: 560, height: 210 };

const thing = (path: string): Piece => picture(path, { width: 84, height: 72 });
/** A page of the explanation: pictures, a title, and what the player does. */
const page = (pictures: readonly Piece[], title: string, does: string): Piece =>
  column([row(pictures, { gap: 44 }), say(title, 'name'), say(does, 'body', { width: 520, textAlign: 'center' })], {
    ...PAGE,
    gap: 10,
    justify: 'center',
  });

/** A customer who names a place, and the shelf with this place. */
const asking = area({ width: 100, height: 120 }, [
  picture('portrait/p3/face', { width: 68, height: 68, x: 0, y: -26 }),
  piece(() => speech(say('2-3', 'bigNumber'), 0xdcecfb).setPosition(0, 4)),
]);
const shelf = area({ width: 190, height: 110 }, [
  picture('game/express/shelf1', { width: 190, height: 110, x: 0, y: 0 }),
  bubble('slotOn', [], { width: 42, height: 32, x: 0, y: 13 }),
  say('2-3', 'number', { size: 15, x: 0, y: 13 }),
]);

export default workPages(
  {
    title: '怎么看站',
    closable: false,
    keeper: { who: 'ExpressChief', says: '四句话，听两句就能开门。' },
    padding: { left: 20, right: 20, top: 46, bottom: 22 },
  },
  PAGE,
  [
    page([asking, shelf, icon('coin', 72)], '先听号，再拿件', '头上有圈就点他。他报 2-3，你就点货架上的 2-3。'),
    page(
      [icon('page-facing-up', 72), icon('mobile-phone', 72), icon('check-mark-button', 72)],
      '尾号对上才放行',
      '面单上的手机号，和他嘴里说的，得是同一个。',
    ),
    page(
      [thing('game/express/shelf1'), icon('wrench', 72), thing('game/express/gate1')],
      '货空补货，冒烟保养',
      '货架空了按补货。机器冒烟就保养，等它坏了更贵。',
    ),
    page(
      [icon('smiling-face-with-sunglasses', 72), icon('cockroach', 72), icon('police-car-light', 72)],
      '没人招呼，他倒高兴？',
      '那是贼，他抱着包裹跑的时候，点住他。蟑螂也归你管。',
    ),
  ],
  '我知道了',
);
