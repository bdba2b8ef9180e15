import type { Actor } from '../actors/Actor';
import { GameController } from '../control/GameController';

const reached = new WeakSet<Actor>();
/** Whether the player is just reaching for this thing. */
export const isReached = (actor: Actor): boolean => reached.has(actor);

/**
 * Lets the player pick something up, use it or clean it, once, however often it is tapped. Returns whether they have begun.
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
