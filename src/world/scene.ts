import { platform } from '@/engine/platform/platform';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { DialogBase } from '@/zvframework/view/DialogBase';

/**
 * The actors of the scene that is being played in the street; null if none is. All other people are hidden meanwhile. Set by the feature that plays
 * scenes.
 */
export const scene: { cast: { has(name: string): boolean } | null } = { cast: null };

/** Whether a scene or talk is going on. People outside it say nothing then. Jobs and games don't count. */
export const isStoryTold = (): boolean => scene.cast !== null || !DialogBase.isTimeLapse();

/** Milliseconds in which people in the street stay silent after a moving story. */
const SILENCE_MS = 40_000;
const moved = slot.memory(() => ({ at: Number.NEGATIVE_INFINITY }));
/** Called at the end of a moving story. */
export const letSinkIn = (): void => void (moved.at = platform.ticks());
/** Whether people in the street are silent after a moving story. */
export const isSinkingIn = (): boolean => platform.ticks() - moved.at < SILENCE_MS;

const told = slot.memory(() => ({ until: Number.NEGATIVE_INFINITY, lastWordOn: 0 }));
/**
 * Notes that a person speaks to the player for `seconds`. After the end of the day this counts only once, so that the night doesn't wait for more.
 */
export function lineBegins(seconds: number): void {
  const { mgrGameTimer } = game;
  const day = mgrGameTimer.getCurDayIndex();
  if (mgrGameTimer.isDayOver()) {
    if (told.lastWordOn === day) return;
    told.lastWordOn = day;
  }
  told.until = platform.ticks() + 1000 * seconds;
}
/** Whether a person is speaking to the player, so that a dialog opened now would cover their words. */
export const isListening = (): boolean => platform.ticks() < told.until;
