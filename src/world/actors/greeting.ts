import { game } from '@/zvframework/game';
import type { Actor } from './Actor';
import { theWorld } from './theWorld';

export interface Greeting {
  /** Whom it is for, by his name in the tables. */
  sendId: string;
  content: string;
}
/** Seconds to think of an answer, and to look for an envelope. */
const THINK = 2;

/** Somebody is wished a happy New Year. He turns to the player, says the same, and has something in red paper. */
export function answerGreeting(actor: Actor, { sendId, content }: Greeting): void {
  const world = theWorld.current;
  if (!world || sendId !== actor.interactiveName) return;
  actor.bBanBubble = true;
  if (world.role) actor.forward(world.role.x - actor.x);
  world.after(THINK, () => {
    actor.bBanBubble = false;
    actor.playBubble(content, 'year');
    world.after(THINK, () => game.mgrNewYear2024.trySendRedPacket(sendId));
  });
}
