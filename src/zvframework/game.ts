/** Every manager of the running game under its own name. A feature adds its line where it defines the manager. */
// biome-ignore lint/suspicious/noEmptyInterface: features merge their managers into it
export interface Game {}
export const game = {} as Game;
