/** `CELL`: length of a cell of the dragon. `HALF`: from its left end to the reward. `END`: the extra piece at both ends. */
const [CELL, HALF, END] = [76, 38, 25];

export interface Stretch {
  /**
   * `body`: covered length of the cell. `begin`: covered length of the piece before the first reward. `end`: covered length of the piece behind the
   * last one.
   */
  body: number;
  begin: number;
  end: number;
}

/**
 * Returns how much of a cell is covered with cloth if the total is `have`. `before`, `need` and `after`: totals for the last reward, this one and the
 * next.
 */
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
