/** Width of a piece of the street whose ends fit together. */
export const TILE = 1440;
/** The street goes on to the left; `right`: from the middle of the picture in which the scene begins. */
export const STREET = { width: 5 * TILE, right: 1000 } as const;
