/** The player's side is on the left, the opponent's on the right. */
export const MY_CAMP = 1;
export const ENEMY_CAMP = 2;
export type Camp = typeof MY_CAMP | typeof ENEMY_CAMP;

/** The wait between two turns is this number divided by the robot's speed. */
export const ROUND_LENGTH = 10_000;
/** Rounds of one robot after which the fight ends and the larger share of hp wins. */
export const LAST_ROUND = 60;
