import type { Point } from '@/engine/geometry';

/** Something that covers cells of a building ground, by its lower left corner. */
export interface Standing extends Readonly<Point> {
  readonly colLen: number;
  readonly rowLen: number;
}

/** Pavement before a house's door, part of its ground: one always gets to the next house, and to the one behind. */
export const DOORSTEP = 70;
/** Room for somebody's shoulders, and for his way round a corner. */
const [SHOULDERS, ELBOW] = [14, 26];

/** Whether one of them stands there; `side` is that of a cell. */
export const stopsAt = (things: readonly Standing[], side: number, { x, y }: Point): boolean =>
  things.some(
    ({ x: left, y: foot, colLen, rowLen }) =>
      x > left - SHOULDERS && x < left + colLen * side + SHOULDERS && y > foot + DOORSTEP - SHOULDERS && y < foot + rowLen * side + SHOULDERS,
  );

/** Where one turns round them, as far as no other one stands there. */
export const cornersOf = (things: readonly Standing[], side: number): Point[] =>
  things
    .flatMap(({ x, y, colLen, rowLen }) => {
      const [left, right] = [x - ELBOW, x + colLen * side + ELBOW];
      const [front, back] = [y + DOORSTEP - ELBOW, y + rowLen * side + ELBOW];
      return [left, right].flatMap((edge) => [front, back].map((end) => ({ x: edge, y: end })));
    })
    .filter((corner) => !stopsAt(things, side, corner));
