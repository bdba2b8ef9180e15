/** A box that nobody has looked into. */
export const BLIND_BOX = 128_051_003;
