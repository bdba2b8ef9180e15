/** What goes through a workshop. Saves remember these numbers. */
export const MATERIAL_TYPE = { steel: 1, wood: 2, tile: 3 } as const;
