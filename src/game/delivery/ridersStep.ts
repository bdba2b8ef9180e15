/** Map units of straight distance that a player on foot covers in a game minute. It allows for the corners of the real way. */
export const RIDERS_STEP = 115;
