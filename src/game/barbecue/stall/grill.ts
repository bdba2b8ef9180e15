/** Three rows over the coals, eight places in each, from the middle of the screen. */
const PLACES = 8;
const FIRST = { x: -310, y: -80 };
const STEP = { x: 89, y: -53 };

export const BACK_ROW = 1;
export const GRILL_ROWS = [1, 2, 3] as const;
export type GrillRow = (typeof GRILL_ROWS)[number];
export const SLOT = { width: 86, height: 52 };

export const rowY = (row: GrillRow): number => FIRST.y + (row - 1) * STEP.y;
/** In the order in which they are filled. */
export const slots: readonly { row: GrillRow; x: number; y: number }[] = GRILL_ROWS.flatMap((row) =>
  Array.from({ length: PLACES }, (_, i) => ({ row, x: FIRST.x + i * STEP.x, y: rowY(row) })),
);
export const rowOf = (slot: number): GrillRow => slots[slot]!.row;

/** 0 anywhere, 1 only at the back, 2 never there. */
export const mayLieIn = (putType: 0 | 1 | 2, row: GrillRow): boolean => putType === 0 || (putType === 1) === (row === BACK_ROW);
