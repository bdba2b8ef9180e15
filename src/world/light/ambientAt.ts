export type Rgb = readonly [red: number, green: number, blue: number];

/** Returns a colour as the number that nodes take. */
export const colorOf = ([red, green, blue]: Rgb): number => (Math.round(red) << 16) | (Math.round(green) << 8) | Math.round(blue);

/** Key hours of a day, and the colour at each of them. */
interface Hours {
  time: readonly number[];
  colors: readonly { x: number; y: number; z: number }[];
}

/**
 * Returns the colour of an hour, 0–255, blended between the key hours. After the last key hour its colour stays until the first one of the next day.
 */
export function ambientAt({ colors, time }: Hours, hour: number): Rgb {
  const next = time.findIndex((key) => key > hour);
  const before = (next < 0 ? time.length : next) - 1;
  const from = colors.at(before);
  if (!from) return [255, 255, 255];
  // Before the first key hour the last colour of the day before still holds.
  if (next <= 0) return [from.x, from.y, from.z];
  const to = colors[next]!;
  const part = (hour - time[before]!) / (time[next]! - time[before]!);
  return [from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part, from.z + (to.z - from.z) * part];
}
