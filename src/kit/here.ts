/**
 * The place in the middle of the parent.
 * @piece screens
 */
export const here = { x: 0, y: 0 } as const;
