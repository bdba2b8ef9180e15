/** The models that wait in the streets to be called: each has a place in the plan of the city. */
export const OWN_CARS: readonly number[] = [10000851, 10000852, 10000853, 118001001];
