/** Number of evenings on which neighbours speak to the player at each hour, because a newcomer doesn't know yet what to do. */
export const FIRST_EVENINGS = 3;
