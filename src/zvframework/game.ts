/** All managers of the running game, by name. The file of each manager adds its own line to this interface. */
export interface Game {}
export const game = {} as Game;
