import { overlaps, type Point, type Rect } from '@/engine/geometry';
import type { Actor } from '@/world/actors/Actor';
import { GameController } from '@/world/control/GameController';

/** How far round one looks for cars that stand there. */
const LOOKS = 240;
/** Half a car's length. */
const NOSE = 70;
/** How steeply it leaves its lane before another one and comes back behind it. */
const SLOPE = 0.5;

const inSight = new WeakMap<GameController, { time: number; cars: Actor[] }>();
/** Each car in the street asks in each frame: they are looked for once. */
function carsInSight(world: GameController): Actor[] {
  const time = world._curTime_;
  let last = inSight.get(world);
  if (last?.time !== time) {
    last = { time, cars: world.actorsIn(world.visibleRect, ({ onRoad }) => onRoad !== null) };
    inSight.set(world, last);
  }
  return last.cars;
}
/** What other cars cover of the road near a place. */
export function othersRound(car: Actor, { x, y }: Point): Rect[] {
  const around = { x: x - LOOKS, y: y - LOOKS, width: 2 * LOOKS, height: 2 * LOOKS };
  const others = GameController.ins ? carsInSight(GameController.ins) : [];
  return others.filter((other) => other !== car && other.opacity > 0 && overlaps(other.rect, around)).flatMap(({ onRoad }) => onRoad ?? []);
}

/** A car on its own way goes round those that stand there, on their upper side. `room` is what lies between its place and its lower edge. */
export function swerve(car: Actor, at: Point, dt: number, room = 0): void {
  for (const { x, y, width, height } of othersRound(car, at)) {
    const far = Math.max(0, x - at.x - NOSE, at.x - x - width - NOSE);
    const clear = y + height + room - SLOPE * far;
    if (at.y >= y && at.y < clear) at.y = Math.min(clear, at.y + SLOPE * car.moveSpeed * dt);
  }
}
