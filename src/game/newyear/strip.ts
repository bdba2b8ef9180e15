/** Length of a cell of the dragon, half of it up to the prize, and the extra piece at both ends. */
const [CELL, HALF, END] = [76, 38, 25];

export interface Stretch {
  /** Length of cloth in the cell, before the first prize, and behind the last. */
  body: number;
  begin: number;
  end: number;
}

/** The covered lengths of a cell for the total `have`. `before`, `need` and `after` are the totals of the last prize, this one and the next. */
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
