/** The grill has three rows of eight places. Positions count from the middle of the screen, in design units. */
const PLACES = 8;
const FIRST = { x: -310, y: -80 };
const STEP = { x: 89, y: -53 };

export const BACK_ROW = 1;
export const GRILL_ROWS = [1, 2, 3] as const;
export type GrillRow = (typeof GRILL_ROWS)[number];
export const SLOT = { width: 86, height: 52 };

export const rowY = (row: GrillRow): number => FIRST.y + (row - 1) * STEP.y;
/** All places, in the order in which food fills them. */
export const slots: readonly { row: GrillRow; x: number; y: number }[] = GRILL_ROWS.flatMap((row) =>
  Array.from({ length: PLACES }, (_, i) => ({ row, x: FIRST.x + i * STEP.x, y: rowY(row) })),
);
export const rowOf = (slot: number): GrillRow => slots[slot]!.row;

/** Whether a food may lie in this row. `putType`: 0 any row, 1 only the back row, 2 any row but the back row. */
export const mayLieIn = (putType: 0 | 1 | 2, row: GrillRow): boolean => putType === 0 || (putType === 1) === (row === BACK_ROW);
