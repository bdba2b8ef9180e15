const reasons: (() => boolean)[] = [];

/** For what takes the player's eyes off the game, such as a film: `standStillWhile(() => …)`, from a file of the feature's `world/` folder. */
export const standStillWhile = (isOn: () => boolean): void => void reasons.push(isOn);
/** His clock stands, and keys mean nothing to the game. */
export const standsStill = (): boolean => reasons.some((isOn) => isOn());
