import { platform } from '@/engine/platform/platform';
import { isListening, isSinkingIn, isStoryTold } from '@/world/scene';
import { trips } from '@/world/trips';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { Actor } from './Actor';
import { newTalk } from './smallTalk';
import { theWorld } from './theWorld';

/** Seconds before the same person speaks again, and before any person does: two bubbles at once can't be read. */
const TIP_INTERVAL = 10;
const PAUSE = 2.5;
/** Map units within which the player can hear a person. */
const NEAR = 200;

/**
 * Lets a person say lines of `role_conversation_db` in passing, or words from a story.
 * @piece street
 */
export class PassingWords {
  private static lastTipTime = 0;
  private lastTipTime = 0;

  constructor(
    private readonly actor: Actor,
    /** The person's name in `role_conversation_db`. */
    private readonly npcName = actor.name,
    /** Returns the next words. Some people have their own, for what they are doing. */
    private readonly words = () => newTalk(npcName),
  ) {
    MsgHandler.registerListeners(actor, { MSG_NPC_PURPPLE: this.onMsgNpcPurpple });
  }
  private readonly onMsgNpcPurpple = ({ name, tip }: { name: string; tip: string }): void => {
    if (name === this.npcName) this.actor.playBubble(tip);
  };

  /** Lets the person say something now and then, while the player is near and isn't listening to anything else. Returns whether they do so now. */
  updateDialogue(): boolean {
    const { actor } = this;
    const role = theWorld.current?.role;
    const now = platform.ticks() / 1000;
    if (!role || !actor.active || actor.opacity === 0 || isStoryTold() || isSinkingIn() || isListening()) return false;
    if (trips.bQuiet || trips.bLooksAhead) return false;
    if (now - this.lastTipTime < TIP_INTERVAL || now - PassingWords.lastTipTime < PAUSE) return false;
    if (Math.abs(role.x - actor.x) > NEAR || Math.abs(role.y - actor.y) > NEAR) return false;
    this.lastTipTime = now;
    const tip = this.words();
    if (!tip) return false;
    PassingWords.lastTipTime = now;
    actor.playBubble(tip, trips.bubble ?? 'normal');
    return true;
  }
}
