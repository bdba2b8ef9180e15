import type { Point } from '@/engine/geometry';
import { roadsOf } from '@/world/nav/pavement';
import { game } from '@/zvframework/game';
import { clamp } from '@/zvframework/tools/data';

/** Map units from the middle of a road to its kerb. */
const HALF_ROAD = 34;
/** Map units a second by which a car rolls back to the road: slow enough to steer against it and reach a door. */
const ROLL_BACK_SPEED = 120;

/** Rolls a car that stands over the kerb slowly back to the road, so that small steering mistakes correct themselves. */
export function leanToRoad(car: Point, dt: number): void {
  let least = Number.POSITIVE_INFINITY;
  let [toX, toY] = [0, 0];
  for (const [a, b] of roadsOf(game.mgrGame.carCrossPoints[game.mgrGame.mapId] ?? {})) {
    // Roads run along the axes.
    const dx = clamp(car.x, Math.min(a.x, b.x), Math.max(a.x, b.x)) - car.x;
    const dy = clamp(car.y, Math.min(a.y, b.y), Math.max(a.y, b.y)) - car.y;
    const distance = dx * dx + dy * dy;
    if (distance >= least) continue;
    least = distance;
    [toX, toY] = [dx, dy];
  }
  const away = Math.sqrt(least);
  if (!(away > HALF_ROAD) || !Number.isFinite(away)) return;
  const back = Math.min(away - HALF_ROAD, ROLL_BACK_SPEED * dt) / away;
  car.x += toX * back;
  car.y += toY * back;
}
