/** `LEAST`: seconds for a short line. `A_SIGN`: seconds for each character of a long one. */
const LEAST = 4;
const A_SIGN = 0.18;

/** Returns the seconds for which the last line of a talk stays after it is complete. */
export const readingTime = (text = ''): number => Math.max(LEAST, A_SIGN * text.length);
