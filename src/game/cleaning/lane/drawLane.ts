import type { Graphics } from '@/engine/graphics';
import { color } from '@/kit/style';
import { pDistance } from '@/zvframework/tools/geometry';
import { type JinrenGameState, jinren_game_state } from '../codes';
import type { LaneCell } from '../mgrJinren';
import { middleOf } from './grid';

/** Outer and inner colour of a route that is being drawn, that can be wiped out, and that is being driven. */
const LANE_COLORS = {
  [jinren_game_state.planning]: [color.leaf, 0x8fe07a],
  [jinren_game_state.cleaning]: [color.tomato, 0xff9a80],
  [jinren_game_state.running]: [color.plate, 0x8fc4f4],
} as const;
const DASH = [9, 13] as const;

/** Draws the route as a road from the first cell to the last, with a dashed line in the middle. */
export function drawLane(pen: Graphics, cells: readonly LaneCell[], state: JinrenGameState): void {
  pen.clear();
  if (cells.length < 2) return;
  const points = cells.map(middleOf);
  const [outer, inner] = LANE_COLORS[state];
  for (const [ink, width, alpha, drop] of [
    [color.shade, 31, 0.2, -4],
    [color.white, 29, 1, 0],
    [outer, 22, 1, 0],
    [inner, 12, 1, 0],
  ] as const) {
    Object.assign(pen, { strokeColor: ink, strokeAlpha: alpha, lineWidth: width });
    for (const [i, { x, y }] of points.entries()) {
      if (i === 0) pen.moveTo(x, y + drop);
      else pen.lineTo(x, y + drop);
    }
    pen.stroke();
  }
  Object.assign(pen, { strokeColor: color.white, strokeAlpha: 0.9, lineWidth: 3.5 });
  for (const [i, to] of points.entries()) {
    const from = points[i - 1];
    if (!from) continue;
    const way = { x: Math.sign(to.x - from.x), y: Math.sign(to.y - from.y) };
    for (let far = 0; far + DASH[0] <= pDistance(to, from); far += DASH[0] + DASH[1])
      pen.moveTo(from.x + way.x * far, from.y + way.y * far).lineTo(from.x + way.x * (far + DASH[0]), from.y + way.y * (far + DASH[0]));
  }
  pen.stroke();
}
