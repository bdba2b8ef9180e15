import type { Point } from '@/engine/geometry';
import { game } from '@/zvframework/game';
import { clamp } from '@/zvframework/tools/data';

/** Half a car's width and a little: with its nose a car may lean over the kerb. */
const ROOM = 40;
/** No step is longer: nothing is so thin that it could be jumped over. */
const STEP = 8;

/** Moves a car by its speed along the edges of the roads. What runs against one of them is taken off the speed; along it the car glides on. */
export function rollBetweenWalls(car: Point, speed: Point, dt: number): void {
  const walls = Object.values(game.mgrGame.carWallDatas[game.mgrGame.mapId]?.CarWall ?? {});
  const steps = Math.max(1, Math.ceil((Math.hypot(speed.x, speed.y) * dt) / STEP));
  for (let step = 0; step < steps; step++) {
    car.x += (speed.x * dt) / steps;
    car.y += (speed.y * dt) / steps;
    for (const { xMin, yMin, width, height } of walls) {
      const [dx, dy] = [car.x - clamp(car.x, xMin, xMin + width), car.y - clamp(car.y, yMin, yMin + height)];
      if (Math.abs(dx) >= ROOM || Math.abs(dy) >= ROOM) continue;
      const gap = Math.hypot(dx, dy);
      if (gap >= ROOM || gap === 0) continue;
      const [nx, ny] = [dx / gap, dy / gap];
      car.x += nx * (ROOM - gap);
      car.y += ny * (ROOM - gap);
      const against = speed.x * nx + speed.y * ny;
      if (against >= 0) continue;
      speed.x -= against * nx;
      speed.y -= against * ny;
    }
  }
}
