import type { FundRow } from './rows';

/** Returns a pseudo-random number from −1 to 1, always the same for the same fund and day. */
function chance(fund: number, day: number): number {
  let bits = Math.imul(fund * 374_761_393 + day * 668_265_263, 0x85ebca6b);
  bits = Math.imul(bits ^ (bits >>> 13), 0xc2b2ae35);
  return ((bits ^ (bits >>> 16)) >>> 0) / 0x7fff_ffff - 1;
}

/** Smooth random curve from −1 to 1 that turns to a new value every `length` days. */
function hills(fund: number, day: number, length: number): number {
  const step = Math.floor(day / length);
  const share = day / length - step;
  const [from, to] = [chance(fund * 31 + length, step), chance(fund * 31 + length, step + 1)];
  return from + (to - from) * share * share * (3 - 2 * share);
}

/** Price of a unit on a day, also before day 1: steady growth, with random waves of 11 days, 4 days and one day. */
export const netValue = ({ id, drift, swing }: Pick<FundRow, 'id' | 'drift' | 'swing'>, day: number): number =>
  Math.exp((drift * day + swing * (0.6 * hills(id, day, 11) + 0.3 * hills(id, day, 4) + 0.1 * chance(id, day))) / 100);
