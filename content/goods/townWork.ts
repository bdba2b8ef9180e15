/** 元 that an hour of work for the town brings, to clumsy and to steady hands. */
export const [WASHING, CARRYING, MELTING, SAWING] = [
  [60, 150],
  [60, 125],
  [60, 120],
  [50, 120],
] as const;
