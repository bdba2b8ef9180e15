/*
 * Lends actors short forms of the talk functions, and starts the town's talk with the world. The
 * `overlay` step then updates that one `TownTalk`, which is also reachable as `world.talk`.
 */
import { Actor } from '@/world/actors/Actor';
import { populate } from '@/world/control/population';
import { lend } from '@/zvframework/lend';
import { getCondition, getOptions, isHaveTask, type TalkOption } from '../talk/answers';
import { TownTalk } from '../talk/TownTalk';

// Short forms on actors: `npc.isHaveTask()`.
lend(Actor.prototype, (actor) => ({
  getCondition,
  // Adds to the caller's list, keeping what it holds.
  getOptions: (optionIds: readonly number[], out: TalkOption[]) => void out.push(...getOptions(actor, optionIds)),
  isHaveTask: () => isHaveTask(actor.interactiveName),
}));

populate('game', (world) => {
  const talk = new TownTalk(world);
  world.talk = talk;
  world.addStep('overlay', 'talk', () => talk.update());
});
