/** How the computer looks for its moves. */
export interface GoBangConfig {
  /** Moves that it thinks ahead, in pairs; 3 is no more than 2. */
  searchDeep: number;
  /** Where nothing is urgent, only so many of the best moves are tried; null: all of them. */
  countLimit: number | null;
  /** Seconds after which the move in hand is the last that is looked at. */
  timeLimit: number;
  /** How often a line may go on for longer, because somebody had to stop a five in it. */
  spreadLimit: number;
  /** Further on in a line, only moves that have to do with the latest threats are tried: quicker, and a little blind. */
  star: boolean;
  /** Positions that come up again are not thought over anew. */
  cache: boolean;
  /** Tells on the console what a thought has cost; with `debug`, each stone and each list of moves, too. */
  log: boolean;
  debug: boolean;
}
export const usualConfig: Readonly<GoBangConfig> = {
  searchDeep: 4,
  countLimit: null,
  timeLimit: 3,
  spreadLimit: 1,
  star: false,
  cache: true,
  log: false,
  debug: false,
};
