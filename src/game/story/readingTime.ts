/** Seconds that nobody reads a line in less than, and seconds a sign for long ones. */
const LEAST = 4;
const A_SIGN = 0.18;

/** How long the last line of a talk stays, from the moment it is there whole. */
export const readingTime = (text = ''): number => Math.max(LEAST, A_SIGN * text.length);
