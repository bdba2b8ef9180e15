/** The order in which things in a house are drawn: what stands lower is nearer, and covers what is behind it. */
export const DEPTH = {
  of: (y: number): number => Math.round(10_000 - y),
  /** Carpets lie under all feet and legs. */
  carpet: (y: number): number => Math.round(9000 - y),
  /** Quilts lie on every carpet. */
  quilts: 9001,
  /** Sleepers, and the buttons of doors. */
  above: 15_000,
  /** Speech bubbles, and buttons for what the player can do. */
  signs: 16_000,
} as const;
