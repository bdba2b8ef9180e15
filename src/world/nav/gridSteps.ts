/** The eight cells round one, in the order in which searches try them. */
export const DIRECTIONS: readonly (readonly [row: number, column: number])[] = [
  [-1, 0],
  [-1, 1],
  [0, 1],
  [1, 1],
  [1, 0],
  [1, -1],
  [0, -1],
  [-1, -1],
];

/** Ten for a step, fourteen for one across the corner: whole numbers compare exactly. */
export const stepCost = (rows: number, columns: number): number => (Math.abs(rows) + Math.abs(columns) === 1 ? 10 : 14);
export const wayLeft = (rows: number, columns: number): number => 10 * (Math.abs(rows) + Math.abs(columns));

/** The steps from the start of a search to `end`. */
export function chainTo<T extends { parent: T | null }>(start: T, end: T): T[] {
  const chain = [end];
  for (let at = end; at !== start; at = at.parent!) chain.push(at.parent!);
  return chain.reverse();
}
