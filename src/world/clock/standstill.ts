const reasons: (() => boolean)[] = [];

/**
 * The game's clock waits, and keys do nothing, while something takes the player's eyes off the game, such as a film: `standStillWhile(() =>
 * game.mgrAd.bInVideo)`, from a file of the feature's `world/` folder.
 * @piece work
 */
export const standStillWhile = (isOn: () => boolean): void => void reasons.push(isOn);
/** Whether the player's clock stands, and keys mean nothing to the game. */
export const standsStill = (): boolean => reasons.some((isOn) => isOn());
