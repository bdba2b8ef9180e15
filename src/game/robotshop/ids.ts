/** A box with a random material in it. */
export const BLIND_BOX = 128_051_003;
