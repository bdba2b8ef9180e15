/** Map units on a straight line that a player on foot covers in a game minute, with all corners of the way. */
export const RIDERS_STEP = 115;
