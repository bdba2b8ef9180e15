/** Every manager of the running game under its own name. A feature adds its line where it defines the manager. */
export interface Game {}
export const game = {} as Game;
