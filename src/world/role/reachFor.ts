import type { Actor } from '../actors/Actor';
import { GameController } from '../control/GameController';

const reached = new WeakSet<Actor>();
/** The player's hand is on its way there. */
export const isReached = (actor: Actor): boolean => reached.has(actor);

/**
 * The player turns to something and stoops for it, or uses his hands on it: once, however often it is tapped. Answers whether he has begun.
 * @piece street
 */
export function reachFor(actor: Actor, done: () => void, how: 'take' | 'use' | 'clean' = 'take'): boolean {
  const world = GameController.ins;
  if (!world?.role || isReached(actor)) return false;
  const bBegun = world.role[how](() => {
    reached.delete(actor);
    done();
  });
  if (!bBegun) return false;
  reached.add(actor);
  world.playUseProgress();
  world.role.forward(actor.x - world.role.x);
  return true;
}
