const hurries: (() => boolean)[] = [];

/** What lets the role finish sooner, from a file of a feature's `world/` folder. */
export const addHurry = (isOn: () => boolean): void => void hurries.push(isOn);

/** How long the role is busy with what it picks up, cleans or uses: as long as the bar over its head fills. */
export const useSeconds = (): number => (hurries.some((isOn) => isOn()) ? 0.5 : 1.3);
