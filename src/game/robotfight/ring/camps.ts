/** The player's side, on the left, and the foe's. */
export const MY_CAMP = 1;
export const ENEMY_CAMP = 2;
export type Camp = typeof MY_CAMP | typeof ENEMY_CAMP;

/** The way between two turns, divided by a robot's speed: twice as fast, it comes twice as often. */
export const ROUND_LENGTH = 10_000;
/** Rounds of one robot after which a fight is decided by what is left of both. */
export const LAST_ROUND = 60;
