import type { Point } from '@/engine/geometry';
import type { Actor } from '@/world/actors/Actor';
import { othersRound } from '@/world/driving/roundOthers';
import { game } from '@/zvframework/game';
import { clamp } from '@/zvframework/tools/data';

/** Map units between the middle of a car and a wall or another car: a little more than half its width, so that its front may reach over the kerb. */
const ROOM = { wall: 40, car: 30 } as const;
/** Longest step in map units, so that a fast car can't jump over a thin wall. */
const MAX_STEP = 8;

interface Edge {
  xMin: number;
  yMin: number;
  width: number;
  height: number;
}
/** Pushes the car off an edge and removes its speed towards it, so that it slides along. */
function keepOff({ xMin, yMin, width, height }: Edge, room: number, car: Point, speed: Point): void {
  const [dx, dy] = [car.x - clamp(car.x, xMin, xMin + width), car.y - clamp(car.y, yMin, yMin + height)];
  if (Math.abs(dx) >= room || Math.abs(dy) >= room) return;
  const gap = Math.hypot(dx, dy);
  // A car whose middle is inside an edge may always drive out.
  if (gap >= room || gap === 0) return;
  const [nx, ny] = [dx / gap, dy / gap];
  car.x += nx * (room - gap);
  car.y += ny * (room - gap);
  const against = speed.x * nx + speed.y * ny;
  if (against >= 0) return;
  speed.x -= against * nx;
  speed.y -= against * ny;
}

/** Moves a car by its speed, and keeps it off walls and other cars. */
export function rollBetweenWalls(self: Actor, car: Point, speed: Point, dt: number): void {
  const walls = Object.values(game.mgrGame.carWallDatas[game.mgrGame.mapId]?.CarWall ?? {});
  const others = othersRound(self, car).map(({ x, y, width, height }) => ({ xMin: x, yMin: y, width, height }));
  const steps = Math.max(1, Math.ceil((Math.hypot(speed.x, speed.y) * dt) / MAX_STEP));
  for (let step = 0; step < steps; step++) {
    car.x += (speed.x * dt) / steps;
    car.y += (speed.y * dt) / steps;
    for (const other of others) keepOff(other, ROOM.car, car, speed);
    for (const wall of walls) keepOff(wall, ROOM.wall, car, speed);
  }
}
