/** Steps from a cell to its eight neighbours, in the order in which searches try them. */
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

/** Cost of a step: 10, or 14 across a corner. Whole numbers can be compared exactly. */
export const stepCost = (rows: number, columns: number): number => (Math.abs(rows) + Math.abs(columns) === 1 ? 10 : 14);
export const wayLeft = (rows: number, columns: number): number => 10 * (Math.abs(rows) + Math.abs(columns));

/** Returns the steps from the start of a search to `end`. */
export function chainTo<T extends { parent: T | null }>(start: T, end: T): T[] {
  const chain = [end];
  for (let at = end; at !== start; at = at.parent!) chain.push(at.parent!);
  return chain.reverse();
}
