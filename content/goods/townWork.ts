/** 元 that an hour of work for the town brings, to clumsy and to steady hands. */
export const [WASHING, CARRYING] = [
  [60, 150],
  [60, 125],
] as const;
