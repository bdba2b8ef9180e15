/** What is nearer lies over what is farther away: the lower it stands, the nearer it is. */
export const DEPTH = {
  of: (y: number): number => Math.round(10_000 - y),
  /** Under all feet and legs. */
  carpet: (y: number): number => Math.round(9000 - y),
  /** On every carpet. */
  quilts: 9001,
  /** Sleepers, and the buttons of doors. */
  above: 15_000,
  /** What somebody says or could do. */
  signs: 16_000,
} as const;
