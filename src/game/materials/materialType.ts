/** Materials of the workshops. The numbers are saved. */
export const MATERIAL_TYPE = { steel: 1, wood: 2, tile: 3 } as const;
