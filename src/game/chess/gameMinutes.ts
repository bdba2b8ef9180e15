/** Game minutes that a game of chess takes. */
export const GAME_MINUTES = 40;
