import type { Actor } from '@/world/actors/Actor';
import type { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { PedestrainYear2024Player } from './PedestrainYear2024Player';

export interface Greeting {
  /** The person it is for, by his name in the tables. */
  sendId: string;
  content: string;
}
/** Seconds to think of an answer, and to look for an envelope. */
const THINK = 2;

/** Somebody is wished a happy New Year. He turns to the player, says the same, and has something in red paper. */
function answerGreeting(world: GameController, actor: Actor, { sendId, content }: Greeting): void {
  actor.bBanBubble = true;
  if (world.role) actor.forward(world.role.x - actor.x);
  world.after(THINK, () => {
    actor.bBanBubble = false;
    actor.playBubble(content, 'year');
    world.after(THINK, () => game.mgrNewYear2024.trySendRedPacket(sendId));
  });
}
/** Those who play in the same town answer by themselves. */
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
  // People who were elsewhere hear it when they are seen again.
  world.registerCallback(() => {
    const { npcPaoInfo } = game.mgrNewYear2024;
    const actor = npcPaoInfo && find(world, npcPaoInfo);
    if (!actor?.isResLoaded() || actor.opacity === 0) return;
    game.mgrNewYear2024.npcPaoInfo = null;
    answerGreeting(world, actor, npcPaoInfo!);
  }, 1);
});
