import type { Point } from '@/engine/geometry';

/** Width of a cell on the plan of the town. Cells are counted from the lower left corner. */
export const CELL = 47;
const [LEFT, BOTTOM] = [-306, -254] as const;

export const middleOf = ({ x, y }: Point): Point => ({ x: LEFT + (x + 0.5) * CELL, y: BOTTOM + (y + 0.5) * CELL });
export const cellAt = ({ x, y }: Point): Point => ({ x: Math.floor((x - LEFT) / CELL), y: Math.floor((y - BOTTOM) / CELL) });
/** Whether two cells share a side. */
export const checkIfAdjoin = (a: Point, b: Point): boolean => Math.abs(a.x - b.x) + Math.abs(a.y - b.y) === 1;
