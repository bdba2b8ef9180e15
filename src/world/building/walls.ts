import type { Point } from '@/engine/geometry';

/** Something that covers cells of a building ground, by its lower left corner. */
export interface Standing extends Readonly<Point> {
  readonly colLen: number;
  readonly rowLen: number;
}

/** Map units of a house's ground that stay free before its door, so that people always get to the next house and to the one behind. */
export const DOORSTEP = 70;
/** Map units that people keep from a house, and from its corners. */
const [SHOULDERS, ELBOW] = [14, 26];

/** Whether one of the things stands in the way at this point. `side`: side of a cell. */
export const stopsAt = (things: readonly Standing[], side: number, { x, y }: Point): boolean =>
  things.some(
    ({ x: left, y: foot, colLen, rowLen }) =>
      x > left - SHOULDERS && x < left + colLen * side + SHOULDERS && y > foot + DOORSTEP - SHOULDERS && y < foot + rowLen * side + SHOULDERS,
  );

/** Returns the points at which people turn round the things, without those where another thing stands. */
export const cornersOf = (things: readonly Standing[], side: number): Point[] =>
  things
    .flatMap(({ x, y, colLen, rowLen }) => {
      const [left, right] = [x - ELBOW, x + colLen * side + ELBOW];
      const [front, back] = [y + DOORSTEP - ELBOW, y + rowLen * side + ELBOW];
      return [left, right].flatMap((edge) => [front, back].map((end) => ({ x: edge, y: end })));
    })
    .filter((corner) => !stopsAt(things, side, corner));
