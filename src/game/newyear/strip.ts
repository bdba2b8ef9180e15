/** A cell of the dragon is so long; its prize hangs in the middle, and before the first and after the last there is a piece more. */
const [CELL, HALF, END] = [76, 38, 25];

export interface Stretch {
  /** Cloth in the cell, before the first prize, and behind the last. */
  body: number;
  begin: number;
  end: number;
}

/** How much of a cell is covered, for a total `have`: `before`, `need` and `after` are what the prizes round it want. */
export function stretchOf(
  have: number,
  [before, need, after]: readonly [before: number, need: number, after: number],
  bFirst: boolean,
  bLast: boolean,
): Stretch {
  const share = need > before ? (have - before) / (need - before) : 1;
  const begin = bFirst ? Math.max(0, Math.min(END, share * (HALF + END))) : 0;
  const end = bLast && have >= need ? END : 0;
  if (have < before) return { body: 0, begin, end };
  if (have < need) return { body: Math.max(0, bFirst ? share * (HALF + END) - END : share * CELL - HALF), begin, end };
  if (bLast || have >= after) return { body: CELL, begin, end };
  return { body: Math.min(CELL, ((have - need) / (after - need)) * CELL + HALF), begin, end };
}
