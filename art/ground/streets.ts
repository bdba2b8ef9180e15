import * as plan from '#content/city/plan';
import { line, path, rect } from '../gen/svg';
import { asphalt, kerb, PAVING, slabs } from './surfaces';
import type { Box, GroundCanvas } from './TileCanvas';

const MARK = '#fff4dc';
const ASPHALT = '#8f90ad';
const EDGE = plan.size.mapWidth / 2;
/** Map units before a crossing on which the street has no middle line. */
const CLEAR = 76;
/** Radius of the kerb at a corner. */
const ROUND = 26;

const isAcross = ({ from, to }: plan.Road): boolean => from[1] === to[1];
/** Returns x of a street's end. Streets that end near the edge of the map are extended to the edge. */
const outward = (x: number): number => (Math.abs(x) > EDGE - 400 ? Math.sign(x) * EDGE : x);
const across = plan.roads.filter(isAcross).map((road) => ({ ...road, start: outward(road.from[0]), end: outward(road.to[0]) }));
const upright = plan.roads.filter((road) => !isAcross(road)).map((road) => ({ ...road, start: road.from[1], end: road.to[1] }));

interface Corner {
  x: number;
  y: number;
  /** `a`: half the width of the street from north to south. `b`: half the width of the one from west to east. */
  a: number;
  b: number;
  west: boolean;
  east: boolean;
  north: boolean;
  south: boolean;
}
const corners: Corner[] = across.flatMap((h) =>
  upright
    .map((v) => ({ x: v.from[0], y: h.from[1], a: v.width / 2, b: h.width / 2, v }))
    .filter(({ x, y, v }) => x >= h.start && x <= h.end && y >= v.start && y <= v.end)
    .map(({ x, y, a, b, v }) => ({ x, y, a, b, west: x - a > h.start, east: x + a < h.end, north: y + b < v.end, south: y - b > v.start })),
);

export function streets(canvas: GroundCanvas): void {
  for (const { from, start, end, width, pavement } of upright) {
    const box: Box = [from[0] - width / 2 - pavement[0], start, from[0] + width / 2 + pavement[1], end];
    slabs(canvas, box, PAVING);
    kerb(canvas, box, 'lr');
  }
  for (const { from, start, end, width, pavement } of across) {
    const north: Box = [start, from[1] + width / 2, end, from[1] + width / 2 + pavement[0]];
    const south: Box = [start, from[1] - width / 2 - pavement[1], end, from[1] - width / 2];
    slabs(canvas, north, PAVING);
    slabs(canvas, south, PAVING);
    kerb(canvas, south, 't');
  }
  for (const { from, start, end, width } of upright) {
    const [left, right] = [from[0] - width / 2, from[0] + width / 2];
    kerb(canvas, [left - 6, start, right + 6, end], 'lr');
    asphalt(canvas, [left, start, right, end]);
  }
  for (const { from, start, end, width } of across) {
    // The northern kerb is painted after the street, because its front face covers a strip of the street.
    asphalt(canvas, [start, from[1] - width / 2, end, from[1] + width / 2]);
    kerb(canvas, [start, from[1] + width / 2, end, from[1] + width / 2 + 20], 'b');
  }
  for (const corner of corners) crossing(canvas, corner);
  for (const { from, start, end, width } of across) {
    for (const [x, dx] of [
      [start, 1],
      [end, -1],
    ] as const) {
      const leadsOn = Math.abs(x) === EDGE || corners.some((corner) => corner.y === from[1] && Math.abs(corner.x - x) <= corner.a);
      if (!leadsOn)
        canvas.add([x - 6, from[1] - width / 2, x + 6, from[1] + width / 2], rect(dx > 0 ? x : x - 6, -from[1] - width / 2, 6, width, MARK));
    }
  }
  for (const { from, start, end } of across) {
    const stops = corners
      .filter(({ x, y }) => y === from[1] && x >= start && x <= end)
      .map(({ x, a }): [number, number] => [x - a - CLEAR, x + a + CLEAR]);
    for (const [low, high] of between(start, end, stops)) dashes(canvas, low, high, (at) => [at, -from[1] - 2.5, 34, 5]);
  }
  for (const { from, start, end } of upright) {
    const stops = corners
      .filter(({ x, y }) => x === from[0] && y >= start && y <= end)
      .map(({ y, b }): [number, number] => [y - b - CLEAR, y + b + CLEAR]);
    for (const [low, high] of between(start, end, stops)) dashes(canvas, low, high, (at) => [from[0] - 2.5, -at - 34, 5, 34]);
  }
}

/** Returns the parts of a street between its crossings. */
function between(start: number, end: number, stops: [number, number][]): [number, number][] {
  const edges = [start, ...stops.sort((a, b) => a[0] - b[0]).flat(), end];
  return Array.from({ length: edges.length / 2 }, (_, i): [number, number] => [edges[2 * i]!, edges[2 * i + 1]!]).filter(
    ([low, high]) => high - low > 34,
  );
}

/** Paints the dashes of a street's middle line. They are spread so that the line begins and ends with a whole dash. */
function dashes(canvas: GroundCanvas, low: number, high: number, place: (at: number) => [x: number, y: number, width: number, height: number]): void {
  const count = Math.max(1, Math.round((high - low - 34) / 62));
  for (let i = 0; i <= count; i++) {
    const [x, y, width, height] = place(low + ((high - low - 34) * i) / count);
    canvas.add([x, -y - height, x + width, -y], rect(Math.round(x), Math.round(y), width, height, MARK, 2.5));
  }
}

function crossing(canvas: GroundCanvas, { x, y, a, b, west, east, north, south }: Corner): void {
  asphalt(canvas, [x - a, y - b - (south ? 8 : 0), x + a, y + b + (north ? 10 : 0)]);
  for (const [dx, isOpenX] of [
    [-1, west],
    [1, east],
  ] as const) {
    for (const [dy, isOpenY] of [
      [-1, south],
      [1, north],
    ] as const) {
      if (isOpenX && isOpenY) roundKerb(canvas, x + dx * a, y + dy * b, dx, dy);
    }
  }
  const wide = 34;
  const far = ROUND + 2;
  if (north) zebra(canvas, [x - a + 6, y + b + far, x + a - 6, y + b + far + wide]);
  if (south) zebra(canvas, [x - a + 6, y - b - far - wide, x + a - 6, y - b - far]);
  if (west) zebra(canvas, [x - a - far - wide, y - b + 6, x - a - far, y + b - 6]);
  if (east) zebra(canvas, [x + a + far, y - b + 6, x + a + far + wide, y + b - 6]);
}

/** Rounds the corner of a pavement at a crossing. `dx`, `dy`: direction from the crossing to the pavement. */
function roundKerb(canvas: GroundCanvas, x: number, y: number, dx: number, dy: number): void {
  // The arc runs along the middle of the kerb's light edge, which lies higher on the side where the kerb's front face is seen.
  const cx = x + dx * 3;
  const cy = -(y + dy * (dy > 0 ? 6 : 3));
  const arc = `M${cx + dx * ROUND} ${cy}Q${cx} ${cy} ${cx} ${cy - dy * ROUND}`;
  const tip = path(`${arc}H${x - dx * 2}V${-(y - dy * 9)}H${cx + dx * ROUND}Z`, ASPHALT);
  const drop = dy > 0 ? line(arc, '#b9a3a0', 7, 'transform="translate(0 5.5)"') : '';
  canvas.add([x - ROUND - 14, y - ROUND - 14, x + ROUND + 14, y + ROUND + 14], tip + drop + line(arc, MARK, 6));
}

/** Paints a zebra crossing, whose bars run along the traffic. */
function zebra(canvas: GroundCanvas, [left, bottom, right, top]: Box): void {
  const upright = right - left > top - bottom;
  const length = upright ? right - left : top - bottom;
  const count = Math.floor((length + 9) / 22);
  const gap = (length - count * 13) / Math.max(1, count - 1);
  const bars = Array.from({ length: count }, (_, i) => {
    const at = i * (13 + gap);
    return upright ? rect(left + at, -top, 13, top - bottom, MARK, 3) : rect(left, -top + at, right - left, 13, MARK, 3);
  });
  canvas.add([left, bottom, right, top], bars.join(''));
}
