import { engine } from '@/engine/engine';
import { platform } from '@/engine/platform/platform';
import { isListening, isSinkingIn, scene } from '@/world/scene';
import { hasJustArrived } from '@/zvframework/leadTo';
import { slot } from '@/zvframework/slot';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { standsStill } from './clock/standstill';
import { GameController } from './control/GameController';
import { trips } from './trips';

/**
 * `NEXT_TAP_MS`: milliseconds in which another tap may follow the last one. `REWARD_TAP_MS`: milliseconds that the player may need to tap a new
 * reward.
 */
const [NEXT_TAP_MS, REWARD_TAP_MS] = [1500, 8000];
const reward = slot.memory(() => ({ since: Number.NEGATIVE_INFINITY }));
/** Called when a reward can be taken from now on. */
export function rewardAppears(): void {
  reward.since = platform.ticks();
}
/** Whether the player is probably about to tap a reward. */
export const isReaching = (): boolean => platform.ticks() - reward.since < REWARD_TAP_MS;
/** Whether a dialog that opened now would probably catch a tap meant for something else. */
export const isTapping = (): boolean => engine.touches.idle < NEXT_TAP_MS || isReaching();

/**
 * Milliseconds without a tap. `READING_MS`: the player reads the task card or looks round. `IDLE_MS`: they stand about. `AWAY_MS`: they have stopped
 * working and won't answer a call.
 */
const [READING_MS, IDLE_MS, AWAY_MS] = [6000, 25_000, 60_000];
const call = slot.memory(() => ({ bHeard: false }));
/** Notes whether a person is calling the player now. Others wait until the player has answered. */
export const noteCall = (bHeard: boolean): void => void (call.bHeard = bHeard);
/** Whether the player is busy with their hands, such as sowing or fishing. Paid jobs have rules of their own. */
export const hasHandsFull = (): boolean => trips.hudState !== 'bDefault' && trips.busyTip === undefined && engine.touches.idle < AWAY_MS;
/**
 * Whether the player will probably tap soon, so that a dialog opening now would be in the way. `bUnasked`: waits longer, for things that the player
 * doesn't expect.
 */
export function isAboutToTap(bUnasked = false): boolean {
  const { idle } = engine.touches;
  return hasHandsFull() || (call.bHeard && idle < AWAY_MS) || (idle > READING_MS && idle < (bUnasked ? AWAY_MS : IDLE_MS));
}

/** Whether the player is in a dialog, a scene, a job or the like, so that no person can speak to them. */
export const isBusy = (): boolean =>
  DialogBase.hasDialogExists() || standsStill() || scene.cast !== null || trips.busyTip !== undefined || trips.bHoldClock || trips.bQuiet;
/** Whether the player is going somewhere: led, by the stick or keys, on foot or in a vehicle. */
export function isUnderWay(): boolean {
  const role = GameController.ins?.role;
  return Boolean(role?.isWalking || role?.target) || trips.bUnderWay;
}
/**
 * Whether the player is on the way, about to speak to a person, or has just seen a moving story. Nobody speaks to them then, and events of a story
 * wait too.
 */
export const isLeftInPeace = (): boolean => isUnderWay() || GameController.ins?.bGreeting === true || isSinkingIn();
/**
 * Whether the player is doing something, on the way, or being spoken to. Invitations, calls and the like wait until this is false.
 * @piece street
 */
export const isAfterSomething = (): boolean => isBusy() || isTapping() || hasJustArrived() || isListening() || isLeftInPeace();
