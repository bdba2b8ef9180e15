import { platform } from '@/engine/platform/platform';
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
