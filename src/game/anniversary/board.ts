/** What a square of the board does when the player stops on it. `none` and `item` change in play, the others are fixed. */
export const millionaire_grid_type = { none: 0, item: 1, move: 2, start: 3, transmit: 4 } as const;
export type GridType = (typeof millionaire_grid_type)[keyof typeof millionaire_grid_type];

export interface DiceGrid {
  gridType: GridType;
  /** Steps by which a broom moves the player on, or back if negative. */
  moveStep?: number;
  /** Two doors with the same number lead into each other. */
  doorGroupId?: number;
}

const { none, item, move, start, transmit } = millionaire_grid_type;
const blank: DiceGrid = { gridType: none };
const gift: DiceGrid = { gridType: item };
const door: DiceGrid = { gridType: transmit, doorGroupId: 1 };
const broom = (moveStep: number): DiceGrid => ({ gridType: move, moveStep });

/** The squares of the ring, clockwise from the start in the lower left corner. */
export const ring: readonly DiceGrid[] = [
  ...[{ gridType: start }, blank, gift, blank, door],
  ...[blank, gift, blank, blank, broom(-2), blank, gift, blank, blank],
  ...[gift, blank, broom(3), blank],
  ...[blank, gift, blank, door, blank, gift, broom(2), blank],
];

/** Steps from corner to corner, along the long and the short side of the ring. */
const [WIDE, HIGH] = [9, 4];
/** Returns the middle of a square, seen from the middle of the board. `dx`, `dy`: distance between two squares. */
export function gridPlace(id: number, dx: number, dy: number): { x: number; y: number } {
  const i = id - 1;
  const [left, low] = [(-WIDE * dx) / 2, (-HIGH * dy) / 2];
  if (i <= HIGH) return { x: left, y: low + i * dy };
  if (i <= HIGH + WIDE) return { x: left + (i - HIGH) * dx, y: -low };
  if (i <= 2 * HIGH + WIDE) return { x: -left, y: -low - (i - HIGH - WIDE) * dy };
  return { x: left + (2 * (HIGH + WIDE) - i) * dx, y: low };
}
