/** The player's side, on the left, and the foe's. */
export const MY_CAMP = 1;
export const ENEMY_CAMP = 2;
export type Camp = typeof MY_CAMP | typeof ENEMY_CAMP;

/** Who is twice as fast comes twice as often: a robot waits for this way, divided by its speed. */
export const ROUND_LENGTH = 10_000;
/** Rounds of one robot after which a fight is decided by what is left of both. */
export const LAST_ROUND = 60;
