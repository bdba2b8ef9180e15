/** Models that the player can call: each has a place on the map of the city. */
export const OWN_CARS: readonly number[] = [10000851, 10000852, 10000853, 118001001];
