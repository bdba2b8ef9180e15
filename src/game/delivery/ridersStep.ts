/** What somebody on foot gains on a straight line in a game minute, with the corners that he has to take. */
export const RIDERS_STEP = 115;
