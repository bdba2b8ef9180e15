/** In the middle of what it stands in. @piece screens */
export const here = { x: 0, y: 0 } as const;
