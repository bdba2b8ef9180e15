/** All managers of the running game, by name. The file of each manager declares its own line here, at its end. */
export interface Game {}
export const game = {} as Game;
