const reasons: (() => boolean)[] = [];

/**
 * Stops the clock and all keys while something hides the game, such as a video. Use: `standStillWhile(() => game.mgrAd.bInVideo)`, in a file of the
 * feature's `world/` folder.
 * @piece work
 */
export const standStillWhile = (isOn: () => boolean): void => void reasons.push(isOn);
/** Whether the clock stands still and keys are ignored. */
export const standsStill = (): boolean => reasons.some((isOn) => isOn());
