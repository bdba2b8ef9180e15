/** Minutes of the game's clock that pass by a game at somebody's table. */
export const GAME_MINUTES = 40;
