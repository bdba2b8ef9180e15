import { MANOR_BLOCK as BLOCK } from '../rows';

/** The first column and row of the land, each with the one after the last. */
export const COLUMNS = [-12, 12] as const;
export const ROWS = [-6, 9] as const;
/** Blocks cleared from the beginning, by their first cells. The cottage is at their upper edge. */
const CLEARED: readonly (readonly [number, number])[] = [
  [-3, 0],
  [0, 0],
  [-3, 3],
  [0, 3],
];
export const COTTAGE = { col: -2, row: 3, cols: 4, rows: 3 } as const;

/** The first cell of a cell's block, in either direction. */
export const blockOf = (cell: number): number => BLOCK * Math.floor(cell / BLOCK);
export const hasCell = (col: number, row: number): boolean => col >= COLUMNS[0] && col < COLUMNS[1] && row >= ROWS[0] && row < ROWS[1];
/** Whether a block is cleared from the beginning. `col`, `row`: the block's first cell. */
export const isCleared = (col: number, row: number): boolean => CLEARED.some(([first, lowest]) => first === col && lowest === row);

/** All blocks, by their first cells. */
export const blocks: readonly (readonly [col: number, row: number])[] = Array.from({ length: (COLUMNS[1] - COLUMNS[0]) / BLOCK }, (_, c) =>
  Array.from({ length: (ROWS[1] - ROWS[0]) / BLOCK }, (_, r) => [COLUMNS[0] + BLOCK * c, ROWS[0] + BLOCK * r] as const),
).flat();
