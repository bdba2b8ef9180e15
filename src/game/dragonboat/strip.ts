import { clamp } from '@/zvframework/tools/data';

/** 尺 from one gift to the next. */
const EACH = 50;
/** Width of that way on the screen. */
const CELL = 76;
const HALF = EACH / 2;

/** How much of the river counts as rowed: in the cell of a gift, before the first cell, and behind the last. */
export function stretchOf(id: number, dis: number): { body: number; begin: number; end: number; bReached: boolean } {
  const [from, to] = [EACH * id - HALF, EACH * id + HALF];
  const rowed = (start: number, end: number): number => ((clamp(dis, start, end) - start) / EACH) * CELL;
  return { body: rowed(from, to), begin: rowed(0, HALF), end: rowed(to, to + HALF), bReached: dis >= EACH * id };
}
