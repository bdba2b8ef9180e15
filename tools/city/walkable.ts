import * as plan from '#content/city/plan';
import type { Box } from '@/world/nav/layGround';

/** Half the width of a walker. Walls are enlarged by it, which also closes the cracks between houses. */
export const REACH = 14;
/** Water is cut into strips of this height. */
const STRIP = 40;
/** Side of the pieces in which a ground is cut up: a wall splits the open ground beside it no farther than to the end of its piece. */
const PIECE = 1400;

const boxOf = ({ x, y, width, height }: plan.Rect): Box => [x, y, x + width, y + height];
const meets = (a: Box, b: Box): boolean => a[0] < b[2] && b[0] < a[2] && a[1] < b[3] && b[1] < a[3];
const places = Object.values(plan.places).flat();

/** Returns the area of a place. Its foot point is the middle of its bottom edge, unless the place has an `anchor`. */
export function placeBox(place: plan.Place): Box {
  const [ax, ay] = place.anchor ?? [0.5, 0];
  const left = place.x - place.width * ax;
  const bottom = place.y - place.height * ay;
  return [left, bottom, left + place.width, bottom + place.height];
}

/** Returns the parts of a box to the left and right of a hole, such as the water beside a bridge. */
const without = ([left, bottom, right, top]: Box, hole: Box): Box[] => {
  if (!meets([left, bottom, right, top], hole)) return [[left, bottom, right, top]];
  const rest: Box[] = [
    [left, bottom, hole[0], top],
    [hole[2], bottom, right, top],
  ];
  return rest.filter((box) => box[2] > box[0]);
};

export function waterStrips(): Box[] {
  const strips: Box[] = [];
  for (const outline of Object.values(plan.water)) {
    const ys = outline.map(([, y]) => y);
    for (let y = Math.floor(Math.min(...ys) / STRIP) * STRIP; y < Math.max(...ys); y += STRIP) {
      const middle = y + STRIP / 2;
      const cuts: number[] = [];
      for (const [i, [ax, ay]] of outline.entries()) {
        const [bx, by] = outline[(i + 1) % outline.length]!;
        if (ay > middle !== by > middle) cuts.push(ax + ((middle - ay) / (by - ay)) * (bx - ax));
      }
      cuts.sort((a, b) => a - b);
      for (let i = 0; i + 1 < cuts.length; i += 2) strips.push([round(cuts[i]!), y, round(cuts[i + 1]!), y + STRIP]);
    }
  }
  return plan.crossWater.map(boxOf).reduce((rest, bridge) => rest.flatMap((strip) => without(strip, bridge)), strips);
}
/** Rounds the shore to a coarse grid, which gives fewer and larger pieces of ground. */
const round = (x: number): number => Math.round(x / 20) * 20;

/** Areas through which nobody can walk. */
export const obstacles: readonly Box[] = [
  ...places
    .filter((place) => place.body === 'solid')
    .map(placeBox)
    .map(([left, bottom, right, top]): Box => [left - REACH, bottom - REACH, right + REACH, top + REACH]),
  ...waterStrips(),
];

/** The city, and every place outside of it, each as a ground of its own. */
export const grounds: readonly Box[] = [
  [-plan.size.mapWidth / 2, -plan.size.mapHeight / 2, plan.size.mapWidth / 2, plan.size.mapHeight / 2],
  ...plan.areas.map(boxOf),
];

/** Cuts a ground into pieces of a handy size, and each piece along the edges of its obstacles. */
export function cutGround(): { free: Box[]; blocked: Box[] } {
  const free: Box[] = [];
  const blocked: Box[] = [];
  for (const ground of grounds) {
    const columns = Math.ceil((ground[2] - ground[0]) / PIECE);
    const rows = Math.ceil((ground[3] - ground[1]) / PIECE);
    const at = (from: number, to: number, i: number, count: number) => Math.round(from + ((to - from) * i) / count);
    for (let row = 0; row < rows; row++) {
      for (let column = 0; column < columns; column++) {
        const piece: Box = [
          at(ground[0], ground[2], column, columns),
          at(ground[1], ground[3], row, rows),
          at(ground[0], ground[2], column + 1, columns),
          at(ground[1], ground[3], row + 1, rows),
        ];
        const walls = obstacles.filter((box) => meets(box, piece));
        free.push(...cut(piece, walls, false));
        blocked.push(...cut(piece, walls, true));
      }
    }
  }
  return { free, blocked };
}

/** Returns the free or the blocked part of a piece as rectangles: bands between the edges of the walls, with equal neighbours joined again. */
function cut(piece: Box, walls: readonly Box[], blocked: boolean): Box[] {
  const [left, bottom, right, top] = piece;
  const heights = [...new Set([bottom, top, ...walls.flatMap((box) => [box[1], box[3]])])].filter((y) => y >= bottom && y <= top);
  heights.sort((a, b) => a - b);
  const done: Box[] = [];
  let open: Box[] = [];
  for (const [i, high] of heights.slice(1).entries()) {
    const low = heights[i]!;
    const spans: [number, number][] = [];
    let x = left;
    for (const wall of walls.filter((box) => box[1] < high && box[3] > low).sort((a, b) => a[0] - b[0])) {
      if (wall[0] > x) spans.push([x, wall[0]]);
      x = Math.max(x, wall[2]);
    }
    if (x < right) spans.push([x, right]);
    const wanted = blocked ? between(left, right, spans) : spans;
    const next = wanted.map(([from, to]): Box => [from, open.find((box) => box[0] === from && box[2] === to)?.[1] ?? low, to, high]);
    done.push(...open.filter((box) => !next.some((grown) => grown[0] === box[0] && grown[2] === box[2])));
    open = next;
  }
  return [...done, ...open];
}

/** Returns what the spans leave free between left and right. */
function between(left: number, right: number, spans: readonly (readonly [number, number])[]): [number, number][] {
  const edges = [left, ...spans.flat(), right];
  return Array.from({ length: edges.length / 2 }, (_, i): [number, number] => [edges[2 * i]!, edges[2 * i + 1]!]).filter(([from, to]) => to > from);
}
