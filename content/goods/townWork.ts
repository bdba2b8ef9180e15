/** 元 for an hour of work for the town: for a clumsy player, and for a skilled one. */
export const [WASHING, CARRYING, MELTING, SAWING] = [
  [60, 150],
  [60, 125],
  [60, 120],
  [50, 120],
] as const;
/** 元 that the town pays for a mould of one, two and three stars. */
export const MOULDS = [12, 16, 20] as const;
