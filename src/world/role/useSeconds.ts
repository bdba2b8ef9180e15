const hurries: (() => boolean)[] = [];

/** Adds a condition under which the player finishes sooner. Called from a file of a feature's `world/` folder. */
export const addHurry = (isOn: () => boolean): void => void hurries.push(isOn);

/** Seconds for which the player picks something up, cleans or uses it: as long as the bar over the head fills. */
export const useSeconds = (): number => (hurries.some((isOn) => isOn()) ? 0.5 : 1.3);
