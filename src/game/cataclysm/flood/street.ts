/** Width of a street picture whose ends fit together. */
export const TILE = 1440;
/** The street extends to the left. `right`: its right end, from the middle of the picture in which the scene begins. */
export const STREET = { width: 5 * TILE, right: 1000 } as const;
