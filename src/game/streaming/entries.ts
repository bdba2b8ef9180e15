/** Id of the player's own stream in the list. */
export const MY_LIVE = 999;
const LEAST = 4;

/** Entries of the list of streams: the anchors who host them, perhaps the player, and free places, which have numbers below 0. */
export function entriesOf(anchorIds: readonly number[], bMine: boolean): number[] {
  const entries = [...anchorIds, ...(bMine ? [MY_LIVE] : [])];
  while (entries.length < LEAST) entries.push(entries.length - 5);
  return entries;
}
