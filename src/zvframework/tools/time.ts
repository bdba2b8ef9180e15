/** Seconds, by the game's clock as by the device's. */
export const MINUTE = 60;
export const HOUR = 3600;
export const DAY = 24 * HOUR;
