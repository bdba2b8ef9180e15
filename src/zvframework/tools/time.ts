/** Seconds, for the game clock and for real time. */
export const MINUTE = 60;
export const HOUR = 3600;
export const DAY = 24 * HOUR;
/** A day in milliseconds, for dates. */
export const DAY_MS = 1000 * DAY;
/**
 * Most seconds by which a game moves on in a frame. After a long frame it is slower for a moment, so that nothing jumps.
 * @piece stage
 */
export const LONGEST_FRAME = 0.1;
