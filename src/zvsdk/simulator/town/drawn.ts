/** Returns a number from 0 to 1 that is always the same for the same values, so that what the town does on a day is settled in advance. */
export function drawn(...of: (string | number)[]): number {
  let bits = 0x811c9dc5;
  for (const sign of of.join('|')) bits = Math.imul(bits ^ sign.codePointAt(0)!, 0x01000193);
  bits = Math.imul(bits ^ (bits >>> 15), 0x2c1b3c6d);
  bits = Math.imul(bits ^ (bits >>> 12), 0x297a2d39);
  return ((bits ^ (bits >>> 15)) >>> 0) / 2 ** 32;
}
export const pick = <T>(list: readonly T[], ...of: (string | number)[]): T => list[Math.floor(drawn(...of) * list.length)]!;

export const DAY = 86_400_000;
/** Number of the local calendar day. */
export const dayOf = (now: number): number => {
  const date = new Date(now);
  return Math.floor(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / DAY);
};
