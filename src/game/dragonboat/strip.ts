import { clamp } from '@/zvframework/tools/data';

/** 尺 from one gift to the next. */
const GIFT_DISTANCE = 50;
const CELL_WIDTH = 76;
const HALF = GIFT_DISTANCE / 2;

/** How much of the river counts as rowed: in the cell of a gift, before the first cell, and behind the last. */
export function stretchOf(id: number, dis: number): { body: number; begin: number; end: number; bReached: boolean } {
  const [from, to] = [GIFT_DISTANCE * id - HALF, GIFT_DISTANCE * id + HALF];
  const rowed = (start: number, end: number): number => ((clamp(dis, start, end) - start) / GIFT_DISTANCE) * CELL_WIDTH;
  return { body: rowed(from, to), begin: rowed(0, HALF), end: rowed(to, to + HALF), bReached: dis >= GIFT_DISTANCE * id };
}
