import { bar } from '@/kit/controls';
import { figure } from '@/kit/figure';
import { list } from '@/kit/list';
import type { All, Piece } from '@/kit/piece';
import { sign } from '@/kit/screens';
import { area, at, bubble, group, icon, mainButton, picture, plainButton, row, spot, text } from '@/kit/words';

export const WHOLE = { width: 1024, height: 576 } as const;

/** Pictures of a restaurant: the room, the table, the thing on it, and its moving part, a flame or steam. */
const rooms = {
  west: { room: 'west', table: 'cloth', top: 388, middle: 'candle', stands: 386, lives: 'flame', above: 344 },
  westStars: { room: 'westStars', table: 'cloth', top: 388, middle: 'candle', stands: 386, lives: 'flame', above: 344 },
  china: { room: 'china', table: 'round', top: 382, middle: 'pot', stands: 396, lives: 'steam', above: 370 },
  market: { room: 'market', table: 'board', top: 388, middle: 'grill', stands: 382, lives: 'steam', above: 340 },
} as const;
export type Room = keyof typeof rooms;

/** The waiter. His node is in the middle of the figure, not at the feet. */
const waiter = group('nodeWaiter', area({}, [figure('waiterSkeleton', 0.66, { x: 0, y: -66 })]), { ...at(96, 361), hidden: true });

/** Builds the part behind the people: the room and the waiter. */
export const behindTable = (room: Room, serves = 416) =>
  area(WHOLE, [group('nodeBg01', picture(`game/dinner/${room}`), { x: 0, y: 0 }), spot('nodeWaiterServe', at(serves, 361)), waiter]);

/** Builds the part before the people: the table, the topics and the menu. */
const onTable = (title: string, room: Room, { pot = 512, root = 382 } = {}) => {
  const { table, top, middle, stands, lives, above } = rooms[room];
  return area(WHOLE, [
    picture(`game/dinner/${table}`, at(512, top + 94)),
    picture(`game/dinner/${middle}`, at(pot, stands)),
    group('nodeAlive', area({}, [picture(`game/dinner/${lives}`, { x: 0, y: 42 })]), at(pot, above)),
    spot('nodeRoot', at(512, root)),
    sign(title, { width: 186, ...at(117, 41), anchor: 'LLT' }),
    plainButton('buttonLeft', '……', { width: 330, height: 58, size: 22, label: 'labelLeftButton', hidden: true, ...at(235, 527) }),
    plainButton('buttonRight', '……', { width: 330, height: 58, size: 22, label: 'labelRightButton', hidden: true, ...at(789, 527) }),
    group(
      'nodeMenu',
      bubble(
        'panel',
        [
          list('nodeMenuList', { width: 760, height: 96, cell: [104, 88], rows: 1, gap: 4, padding: 4 }),
          mainButton('buttonOrder', '就点这些', { width: 168, height: 62 }),
        ],
        { row: true, gap: 12, padding: { left: 14, right: 14, top: 10, bottom: 15 } },
      ),
      { ...at(512, 508), hidden: true },
    ),
  ]);
};
/** The parts of every table. */
export type DinnerTable = Piece<All<[ReturnType<typeof behindTable>, ReturnType<typeof onTable>]>>;

/** The time left for the meal. */
const clock = group(
  'nodeProgress',
  bubble(
    'pill',
    [
      row(
        [
          icon('candle', 30),
          bar('progressBar', { width: 116, height: 15, fill: 0xffc53a }),
          text('labelTime', 'number', { width: 44, textAlign: 'center' }),
        ],
        {
          gap: 9,
        },
      ),
    ],
    { padding: { left: 12, right: 12, top: 4, bottom: 6 } },
  ),
  { ...at(512, 34), hidden: true },
);

/** A table for two. */
export const tableForTwo = (title: string, room: Room) =>
  area(WHOLE, [behindTable(room), spot('nodePlayer', at(268, 350)), spot('nodeLover', at(756, 350)), onTable(title, room), clock]);

const seat = <const N extends string>(field: N, x: number) => spot(field, at(x, 280));
const rice = (x: number, y: number) => picture('game/dinner/rice', at(x, y));
/** A table for four: the player, the girlfriend, the mother and the father, with a bowl that gets fuller and fuller. */
export const tableForFour = (title: string) =>
  area(WHOLE, [
    behindTable('china', 512),
    seat('nodePlayer', 226),
    seat('nodeLover', 384),
    seat('nodeMother', 616),
    seat('nodeFather', 816),
    onTable(title, 'china', { pot: 716, root: 352 }),
    rice(214, 424),
    rice(598, 404),
    rice(856, 424),
    picture('game/dinner/bundle', at(930, 396)),
    group('nodeTower', area({}, [picture('game/dinner/guestBowl', { x: 0, y: 0 })]), at(470, 420)),
  ]);
