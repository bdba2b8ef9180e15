/** Windows in the house of a new help group. */
const FIRST = 4;
/** Totals that build the next window: videos watched and helps given by all members since the group began. */
export const windows: readonly (readonly [videos: number, helps: number])[] = [
  [8, 12],
  [24, 40],
  [56, 90],
  [110, 180],
];
export function windowsFor(videos: number, helps: number): number {
  const missing = windows.findIndex(([adCount, helpCount]) => videos < adCount || helps < helpCount);
  return FIRST + (missing < 0 ? windows.length : missing);
}
