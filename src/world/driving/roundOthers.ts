import { overlaps, type Point, type Rect } from '@/engine/geometry';
import type { Actor } from '@/world/actors/Actor';
import { GameController } from '@/world/control/GameController';

/** Map units within which other cars are considered. */
const SEARCH_RANGE = 240;
/** Half the length of a car. */
const HALF_LENGTH = 70;
/** Units that the car moves sideways for each unit ahead, before and behind another car. */
const SLOPE = 0.5;

const inSight = new WeakMap<GameController, { time: number; cars: Actor[] }>();
/** The cars on the screen. Every car asks in each frame, so they are searched only once for all. */
function carsInSight(world: GameController): Actor[] {
  const time = world._curTime_;
  let last = inSight.get(world);
  if (last?.time !== time) {
    last = { time, cars: world.actorsIn(world.visibleRect, ({ onRoad }) => onRoad !== null) };
    inSight.set(world, last);
  }
  return last.cars;
}
/** Returns the parts of the road near a point that other cars cover. */
export function othersRound(car: Actor, { x, y }: Point): Rect[] {
  const around = { x: x - SEARCH_RANGE, y: y - SEARCH_RANGE, width: 2 * SEARCH_RANGE, height: 2 * SEARCH_RANGE };
  const others = GameController.ins ? carsInSight(GameController.ins) : [];
  return others.filter((other) => other !== car && other.opacity > 0 && overlaps(other.rect, around)).flatMap(({ onRoad }) => onRoad ?? []);
}

/** Moves a car up, round others that stand in its way. `room`: from its position down to its lower edge. */
export function swerve(car: Actor, at: Point, dt: number, room = 0): void {
  for (const { x, y, width, height } of othersRound(car, at)) {
    const far = Math.max(0, x - at.x - HALF_LENGTH, at.x - x - width - HALF_LENGTH);
    const clear = y + height + room - SLOPE * far;
    if (at.y >= y && at.y < clear) at.y = Math.min(clear, at.y + SLOPE * car.moveSpeed * dt);
  }
}
