/** Settings of the computer's search. */
export interface GoBangConfig {
  /** Moves that the computer thinks ahead. The search adds two moves at a time, so 3 does no more than 2. */
  searchDeep: number;
  /** If no move is urgent, at most this many of the best ones are tried; null: all of them. */
  countLimit: number | null;
  /** Seconds after which the search ends, once the move that is being tried has its value. */
  timeLimit: number;
  /** How often a line of moves is searched two moves deeper because a side had to stop a row of five in it. */
  spreadLimit: number;
  /** Whether the search only tries moves near the latest threats when it looks far ahead. This is quicker, but misses some moves. */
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
