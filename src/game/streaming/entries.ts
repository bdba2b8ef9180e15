/** The player's own stream, among those of the others. */
export const MY_LIVE = 999;
const LEAST = 4;

/** What the app lists: the anchors, perhaps the player, and places that are still free, which have numbers below 0. */
export function entriesOf(anchorIds: readonly number[], bMine: boolean): number[] {
  const entries = [...anchorIds, ...(bMine ? [MY_LIVE] : [])];
  while (entries.length < LEAST) entries.push(entries.length - 5);
  return entries;
}
