import { platform } from '@/engine/platform/platform';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { DialogBase } from '@/zvframework/view/DialogBase';

/** The actors of the scene that goes on in the streets; nobody else is seen meanwhile. The feature that plays scenes sets it. */
export const scene: { cast: { has(name: string): boolean } | null } = { cast: null };

/** Whether somebody is told something, in a scene or a talk: whoever isn't in it is silent in the streets. Work and games go on beside the town's noise. */
export const isStoryTold = (): boolean => scene.cast !== null || !DialogBase.isTimeLapse();

/** Milliseconds in which a story that has moved somebody to tears, or was told in a picture, is still felt. */
const SINKS_IN = 40_000;
const moved = slot.memory(() => ({ at: Number.NEGATIVE_INFINITY }));
/** Such a story is over. */
export const letSinkIn = (): void => void (moved.at = platform.ticks());
/** Nobody chats into it. */
export const isSinkingIn = (): boolean => platform.ticks() - moved.at < SINKS_IN;

const told = slot.memory(() => ({ until: Number.NEGATIVE_INFINITY, lastWordOn: 0 }));
/** Somebody says something to the player for so many seconds. Once the day is over only one more line is heard out. */
export function lineBegins(seconds: number): void {
  const { mgrGameTimer } = game;
  const day = mgrGameTimer.getCurDayIndex();
  if (mgrGameTimer.isDayOver()) {
    if (told.lastWordOn === day) return;
    told.lastWordOn = day;
  }
  told.until = platform.ticks() + 1000 * seconds;
}
/** A window that came up now would cover what he is being told. */
export const isListening = (): boolean => platform.ticks() < told.until;
