/** Height of the water's surface. All numbers of this file are design units from the middle of the screen. */
export const SURFACE = 84;
/** Distance at which fish turn round: a little more than half a screen. */
export const ENDS = 560;
/** `range`: how far the boat goes, so that the crew never stands behind a button. `from`: its x before it sails in. `y`: its height. */
export const BOAT = { range: [-205, 250], from: -760, y: 102 } as const;
/** `y`: where the line leaves the boat. `rest`: its length while the hook swings. */
export const LINE = { y: 122, rest: 84 } as const;
/** Depth at which an empty hook turns back. */
export const DEEPEST = -280;
/** The circle that the sonar lights below the boat: its radius and its height. */
export const WINDOW = { radius: 150, y: -126 } as const;
