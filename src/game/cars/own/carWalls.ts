import type { Point } from '@/engine/geometry';
import type { Actor } from '@/world/actors/Actor';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { clamp } from '@/zvframework/tools/data';

/** Half a car's width and a little: with its nose a car may lean over the kerb, and past another one it squeezes through. */
const ROOM = { wall: 40, car: 30 } as const;
/** What another car covers of the road, from its wheels up, and how far round one looks for it. */
const [COVERS, LOOKS] = [24, 200] as const;
/** A car that drives by itself begins to swerve so early, and by so much in a second. It always goes on faster than it swerves. */
const [SEES, SWERVES] = [140, 110] as const;
/** No step is longer: nothing is so thin that it could be jumped over. */
const STEP = 8;

interface Edge {
  xMin: number;
  yMin: number;
  width: number;
  height: number;
}
/** What runs against an edge is taken off the speed; along it the car glides on. */
function keepOff({ xMin, yMin, width, height }: Edge, room: number, car: Point, speed: Point): void {
  const [dx, dy] = [car.x - clamp(car.x, xMin, xMin + width), car.y - clamp(car.y, yMin, yMin + height)];
  if (Math.abs(dx) >= room || Math.abs(dy) >= room) return;
  const gap = Math.hypot(dx, dy);
  // Whoever is in the middle of something may always drive out of it.
  if (gap >= room || gap === 0) return;
  const [nx, ny] = [dx / gap, dy / gap];
  car.x += nx * (room - gap);
  car.y += ny * (room - gap);
  const against = speed.x * nx + speed.y * ny;
  if (against >= 0) return;
  speed.x -= against * nx;
  speed.y -= against * ny;
}

const isInTheWay = ({ bStopsCars, opacity }: Actor): boolean => bStopsCars && opacity > 0;
const footOf = ({ runTimeRect: { x, y, width } }: Actor): Edge => ({ xMin: x, yMin: y, width, height: COVERS });
function othersRound({ x, y }: Point): Edge[] {
  const around = { x: x - LOOKS, y: y - LOOKS, width: 2 * LOOKS, height: 2 * LOOKS };
  return GameController.ins?.actorsIn(around, isInTheWay).map(footOf) ?? [];
}

/** Moves a car by its speed along the edges of the roads, and round the cars that others have left there. */
export function rollBetweenWalls(car: Point, speed: Point, dt: number): void {
  const walls = Object.values(game.mgrGame.carWallDatas[game.mgrGame.mapId]?.CarWall ?? {});
  const others = othersRound(car);
  const steps = Math.max(1, Math.ceil((Math.hypot(speed.x, speed.y) * dt) / STEP));
  for (let step = 0; step < steps; step++) {
    car.x += (speed.x * dt) / steps;
    car.y += (speed.y * dt) / steps;
    for (const other of others) keepOff(other, ROOM.car, car, speed);
    for (const wall of walls) keepOff(wall, ROOM.wall, car, speed);
  }
}
/** A car on its own way keeps clear of those that stand there, all of them along the lower kerb. */
export function swerve(car: Point, dt: number): void {
  for (const { xMin, yMin, width, height } of othersRound(car)) {
    const clear = yMin + height + ROOM.car;
    const bAhead = car.x > xMin - SEES && car.x < xMin + width + SEES;
    if (bAhead && car.y > yMin && car.y < clear) car.y = Math.min(clear, car.y + SWERVES * dt);
  }
}
