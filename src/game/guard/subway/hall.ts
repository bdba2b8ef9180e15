/** The door that rings, by its feet. */
export const DOOR = { x: -150, y: -58, width: 124 } as const;
/** The belt runs along the wall; the machine stands on it. */
export const BELT = { start: -470, end: 270, y: 26 } as const;
export const MACHINE = { x: 90, width: 190 } as const;
