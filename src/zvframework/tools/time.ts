/** Seconds, by the game's clock as by the device's. */
export const MINUTE = 60;
export const HOUR = 3600;
export const DAY = 24 * HOUR;
/** Milliseconds, as dates count. */
export const DAY_MS = 1000 * DAY;
/** Seconds by which a game moves on in a frame, at most: after a long one it is slower for a moment, and never leaps. @piece stage */
export const LONGEST_FRAME = 0.1;
