/** Settings of the computer's search. */
export interface GoBangConfig {
  /** Moves that the computer thinks ahead. It searches in pairs, so 3 is no more than 2. */
  searchDeep: number;
  /** If no move is urgent, at most this many of the best ones are tried; null: all of them. */
  countLimit: number | null;
  /** Seconds of search. The move that is being tried then is the last. */
  timeLimit: number;
  /** How often a line is searched two moves further because a side had to stop a five in it. */
  spreadLimit: number;
  /** Whether long lines only try moves near the latest threats: quicker, but it misses some. */
  star: boolean;
  /** Whether the values of positions are kept for when they come up again. */
  cache: boolean;
  /** `log` prints the cost of each search to the console; `debug` also prints each stone and each list of moves. */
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
