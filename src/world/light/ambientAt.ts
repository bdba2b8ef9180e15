import type { MapFile } from '../mapFile';

export type Rgb = readonly [red: number, green: number, blue: number];

/** The colour of an hour, 0–255: blended between the key hours; after the last one its colour stays until the first. */
export function ambientAt({ colors, time }: Pick<MapFile['lightSyParam'], 'colors' | 'time'>, hour: number): Rgb {
  const next = time.findIndex((key) => key > hour);
  const before = (next < 0 ? time.length : next) - 1;
  const from = colors.at(before);
  if (!from) return [255, 255, 255];
  // Before the first key hour it is still last night.
  if (next <= 0) return [from.x, from.y, from.z];
  const to = colors[next]!;
  const part = (hour - time[before]!) / (time[next]! - time[before]!);
  return [from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part, from.z + (to.z - from.z) * part];
}
