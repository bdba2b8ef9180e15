/** The feet of the metal detector: their middle, and the width between them. */
export const DOOR = { x: -150, y: -58, width: 124 } as const;
/** The belt along the wall, with the scanner on it. */
export const BELT = { start: -470, end: 270, y: 26 } as const;
export const MACHINE = { x: 90, width: 190 } as const;
