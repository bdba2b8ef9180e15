import type { Point } from '@/engine/geometry';

/** Scale of the car park on the screen. It is seen from above, and its middle is the middle of the screen. */
export const LOGIC_SCALE = 0.9;
/** Heights of the two lanes, on which cars drive to the left, and of the row of lots below each. */
export const LANES = [112, -120] as const;
export const ROWS = [-4, -236] as const;
export const LOT = { width: 72, height: 112 } as const;
/** Returned by `exitY` if there is no lane on that side. */
export const NO_EXIT = 100_000;
/** Distance from the middle at which a car has left. */
export const EDGE = 700;

/** Heights of the kerbs. A car that misses its turn ends there, still in sight. */
export const KERBS = [186, -326] as const;

/** Distance of the two alleys between the lanes from the middle. */
const ALLEY = 524;
const row1 = [-452, -380, -308, -236, -164, 164, 236, 308, 380, 452] as const;
const row2 = Array.from({ length: 13 }, (_, i) => (i - 6) * LOT.width);

/** Lots of monthly customers, whose cars never move: their indexes in each row. */
const [MONTHLY1, MONTHLY2] = [
  [0, 3, 9],
  [1, 4, 6, 9, 12],
] as const;
const place = (xs: readonly number[], y: number, monthly: readonly number[], bFree: boolean): Point[] =>
  xs.flatMap((x, i) => (monthly.includes(i) !== bFree ? [{ x, y }] : []));
export const BLOCKS: readonly Point[] = [...place(row1, ROWS[0], MONTHLY1, true), ...place(row2, ROWS[1], MONTHLY2, true)];
export const NEIGHBOURS: readonly Point[] = [...place(row1, ROWS[0], MONTHLY1, false), ...place(row2, ROWS[1], MONTHLY2, false)];
/** The guard's lawn. */
export const ISLAND = { x: 0, y: ROWS[0], width: 236, height: 108 } as const;

type Side = 'top' | 'bottom' | 'left' | 'right';
export const SIDES: Readonly<Record<Side, Point>> = {
  top: { x: 0, y: 1 },
  bottom: { x: 0, y: -1 },
  left: { x: -1, y: 0 },
  right: { x: 1, y: 0 },
};
export interface PathPoint extends Point {
  type: 'ENTER' | 'EXIT' | 'NORMAL';
  links: readonly Side[];
}
const PATH_POINTS: readonly PathPoint[] = [
  ...LANES.map((y): PathPoint => ({ type: 'ENTER', x: 690, y, links: ['left'] })),
  ...[ALLEY, -ALLEY].flatMap((x): PathPoint[] => [
    { type: 'NORMAL', x, y: LANES[0], links: ['bottom', 'left', 'right'] },
    { type: 'NORMAL', x, y: LANES[1], links: ['top', 'left', 'right'] },
  ]),
  ...LANES.map((y): PathPoint => ({ type: 'EXIT', x: -690, y, links: ['right'] })),
];
export const ENTRIES = PATH_POINTS.filter(({ type }) => type === 'ENTER');

/** Returns the next crossing in this direction, or null. */
export function nextPoint(from: Point, { x, y }: Point): PathPoint | null {
  const along = (point: Point): number => (point.x - from.x) * x + (point.y - from.y) * y;
  const aside = (point: Point): number => Math.abs((point.x - from.x) * y - (point.y - from.y) * x);
  return PATH_POINTS.filter((point) => along(point) > 1 && aside(point) < LOT.width / 2).sort((a, b) => along(a) - along(b))[0] ?? null;
}
/** Returns the height of the next lane above a lot (`way` > 0) or below it, or `NO_EXIT`. */
export function exitY(lotY: number, way: number): number {
  const lanes = LANES.filter((y) => (y - lotY) * way > 0 && Math.abs(y - lotY) < 2 * LOT.height);
  return lanes.sort((a, b) => Math.abs(a - lotY) - Math.abs(b - lotY))[0] ?? NO_EXIT;
}
