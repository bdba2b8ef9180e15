import type { Actor } from '../actors/Actor';
import { GameController } from '../control/GameController';

const reached = new WeakSet<Actor>();
/** The player's hand is on its way there. */
export const isReached = (actor: Actor): boolean => reached.has(actor);

/** The player turns to something and stoops for it, or uses his hands on it: once, however often it is tapped. */
export function reachFor(actor: Actor, done: () => void, how: 'take' | 'use' | 'clean' = 'take'): void {
  const world = GameController.ins;
  if (!world?.role || isReached(actor)) return;
  reached.add(actor);
  world.playUseProgress();
  world.role.forward(actor.x - world.role.x);
  world.role[how](() => {
    reached.delete(actor);
    done();
  });
}
