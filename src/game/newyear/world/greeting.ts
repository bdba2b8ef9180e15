import type { Actor } from '@/world/actors/Actor';
import type { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { PedestrainYear2024Player } from './PedestrainYear2024Player';

export interface Greeting {
  /** Name or rank of the person who was greeted. */
  sendId: string;
  content: string;
}
/** Seconds before the answer, and again before the envelope. */
const THINK = 2;

/** Lets a neighbour answer a New Year greeting, and then give an envelope. */
function answerGreeting(world: GameController, actor: Actor, { sendId, content }: Greeting): void {
  actor.bBanBubble = true;
  if (world.role) actor.forward(world.role.x - actor.x);
  world.after(THINK, () => {
    actor.bBanBubble = false;
    actor.playBubble(content, 'year');
    world.after(THINK, () => game.mgrNewYear2024.trySendRedPacket(sendId));
  });
}
/** Finds the person who was greeted. Other players in the street answer by themselves. */
const find = ({ dynamicActors, staticActors }: GameController, { sendId }: Greeting): Actor | undefined =>
  [...dynamicActors.values(), ...staticActors.values()].find(
    (actor) => actor.interactiveName === sendId && !(actor instanceof PedestrainYear2024Player),
  );

populate('game', (world) => {
  MsgHandler.registerListeners(world, {
    MSG_YEAR_PLAYER_PLAY_PAO: (greeting) => {
      const actor = find(world, greeting);
      if (!actor) return;
      game.mgrNewYear2024.npcPaoInfo = null;
      answerGreeting(world, actor, greeting);
    },
  });
  // A person who wasn't in sight answers when the player sees them again.
  world.registerCallback(() => {
    const { npcPaoInfo } = game.mgrNewYear2024;
    const actor = npcPaoInfo && find(world, npcPaoInfo);
    if (!actor?.isResLoaded() || actor.opacity === 0) return;
    game.mgrNewYear2024.npcPaoInfo = null;
    answerGreeting(world, actor, npcPaoInfo!);
  }, 1);
});
