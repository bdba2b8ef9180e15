import { engine } from '@/engine/engine';
import { platform } from '@/engine/platform/platform';
import { isListening, isSinkingIn, scene } from '@/world/scene';
import { hasJustArrived } from '@/zvframework/leadTo';
import { slot } from '@/zvframework/slot';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { standsStill } from './clock/standstill';
import { GameController } from './control/GameController';
import { trips } from './trips';

/** Milliseconds in which the next finger may follow the last one, or is on its way to a reward that has just appeared. */
const [FOLLOWS, REACHES] = [1500, 8000];
const reward = slot.memory(() => ({ since: Number.NEGATIVE_INFINITY }));
/** Something can be claimed from now on. */
export function rewardAppears(): void {
  reward.since = platform.ticks();
}
/** A finger is on its way to a reward. */
export const isReaching = (): boolean => platform.ticks() - reward.since < REACHES;
/** A window that came up by itself now would take a tap that is meant for something else. */
export const isTapping = (): boolean => engine.touches.idle < FOLLOWS || isReaching();

/**
 * Milliseconds without a finger after which the player reads his card or looks round, after which he only stands about, and after which he neither
 * goes on working nor answers a call.
 */
const [READS, DREAMS, RESTS] = [6000, 25_000, 60_000];
const call = slot.memory(() => ({ bHeard: false }));
/** Whether the player hears somebody call him now: he may answer, and all others wait. */
export const somebodyCalls = (bHeard: boolean): void => void (call.bHeard = bHeard);
/** Whether he sows, waters or fishes: from one grip to the next his hands are not free. Paid work has rules of its own. */
export const hasHandsFull = (): boolean => trips.hudState !== 'bDefault' && trips.busyTip === undefined && engine.touches.idle < RESTS;
/**
 * His next tap is on its way, and would meet whatever window had come up meanwhile: whoever wants to ask him something does so before, or much later.
 * `bUnasked`: for what nobody waits for, he may take longer.
 */
export function isAboutToTap(bUnasked = false): boolean {
  const { idle } = engine.touches;
  return hasHandsFull() || (call.bHeard && idle < RESTS) || (idle > READS && idle < (bUnasked ? RESTS : DREAMS));
}

/** The player is in the middle of something, and has no ear for anybody who wants to speak to him. */
export const isBusy = (): boolean =>
  DialogBase.hasDialogExists() || standsStill() || scene.cast !== null || trips.busyTip !== undefined || trips.bHoldClock || trips.bQuiet;
/** Whether the player goes somewhere: led, by the stick or with keys, on foot or at the wheel. */
export function isOnHisWay(): boolean {
  const role = GameController.ins?.role;
  return Boolean(role?.isWalking || role?.target) || trips.bUnderWay;
}
/**
 * Nobody stops him on his way, or as he opens his mouth to whom he has gone up to, and nobody speaks into what has just moved him: also what the story
 * brings up by itself waits.
 */
export const isLeftInPeace = (): boolean => isOnHisWay() || GameController.ins?.bGreeting === true || isSinkingIn();
/**
 * Whether the player is at something, on his way, spoken to, or still moved by a story. What comes up by itself, such as an invitation or a call,
 * waits until he stands about.
 * @piece street
 */
export const isAfterSomething = (): boolean => isBusy() || isTapping() || hasJustArrived() || isListening() || isLeftInPeace();
