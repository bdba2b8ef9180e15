import { platform } from '@/engine/platform/platform';
import { MsgHandler } from '../MsgHandler';

/**
 * `random()` returns a number in [0, 1), `random(n)` one from 0 to n, `random(a, b)` a whole number with both ends included. Bounds can come in any
 * order. The result has a fraction only if no whole number lies between them.
 */
export function random(a?: number, b?: number): number {
  const draw = platform.random();
  if (a === undefined) return draw;
  if (b === undefined) return draw * a;
  const low = Math.min(a, b);
  const high = Math.max(a, b);
  const first = Math.ceil(low);
  const last = Math.floor(high);
  return last < first ? low + draw * (high - low) : first + Math.floor(draw * (last - first + 1));
}

export const randomFloat = (min: number, max: number): number => min + platform.random() * (max - min);

/** Draws an element by weight, never one with weight 0. Returns undefined if none has any. */
export function RoundTableProbability<T extends object>(list: readonly T[], weight: keyof T & string): T | undefined {
  const weights = list.map((one) => Math.max(0, Number(one[weight]) || 0));
  const total = weights.reduce((sum, one) => sum + one, 0);
  let left = platform.random() * total;
  return list.find((_, i) => {
    left -= weights[i]!;
    return weights[i]! > 0 && left < 0;
  });
}

/** Draws from pairs of an element and its weight. `bEven`: all are equally likely. */
export const drawByWeight = <T>(pairs: readonly (readonly [what: T, weight: number])[], bEven = false): T | undefined =>
  RoundTableProbability(
    pairs.map(([what, weight]) => ({ what, weight: bEven ? 1 : weight })),
    'weight',
  )?.what;

/** The samples of the last normal draw, for the developers' plot. */
export const normal: { samples: { x: number; ratio: number }[] } = { samples: [] };

/** Draws from a normal distribution over [min, max]. `mean` and `sigma` are on a scale from −3 to 3. */
export function randomNormal(min: number, max: number, mean: number, sigma = 1): number {
  normal.samples = Array.from({ length: 121 }, (_, i) => {
    const x = 0.05 * (i - 60);
    return { x, ratio: (0.05 * Math.exp(-((x - mean) ** 2) / (2 * sigma ** 2))) / Math.sqrt(2 * Math.PI * sigma) };
  });
  MsgHandler.sendMsg('MSG_CHANGE_RANDOMNORMAL');
  const sample = RoundTableProbability(normal.samples, 'ratio');
  if (!sample) {
    console.error('正态参数错误,', min, max, mean, sigma);
    return 0;
  }
  return min + ((sample.x + 3) / 6) * (max - min);
}
export const randomFloatNormal = (min: number, max: number): number => randomNormal(min, max, 0);

export const randomOne = <T>(list: readonly T[] | undefined): T | undefined => list?.[Math.floor(platform.random() * list.length)];
export const randomArr = randomOne;

/** Takes a random element out of the list. */
export const extractOne = <T>(list: T[]): T | undefined => list.splice(Math.floor(platform.random() * list.length), 1)[0];

const notYet = new WeakMap<readonly unknown[], unknown[]>();
/** Returns a random element, but none a second time before all others have come. */
export function nextOf<T>(list: readonly T[] | undefined): T | undefined {
  if (!list) return undefined;
  if (!notYet.get(list)?.length) notYet.set(list, [...list]);
  return extractOne(notYet.get(list) as T[]);
}

/** Share of a list that has to be drawn before an element can come again. */
const REPEAT_SHARE = 0.7;
/** Returns the elements that can be drawn now, without those that came lately. `drawn`: earlier draws, the newest first. */
export function dueOf<T>(list: readonly T[], drawn: readonly T[]): readonly T[] {
  const lately = drawn.filter((one) => list.includes(one)).slice(0, Math.floor(REPEAT_SHARE * list.length));
  return list.filter((one) => !lately.includes(one));
}
/** Draws elements that haven't come lately, also from lists that change. Remembers the draws until the page closes. */
export class Turns<T> {
  private drawn: T[] = [];

  /** `rather`: the elements that are preferred, if any of them can be drawn now. */
  draw(list: readonly T[], rather: (one: T) => boolean = () => true): T | undefined {
    const due = dueOf(list, this.drawn);
    const next = randomOne(due.filter(rather)) ?? randomOne(due);
    if (next !== undefined) this.drawn = [next, ...this.drawn.filter((one) => one !== next)];
    return next;
  }
}

/** Draws different elements and leaves the list unchanged. */
export const randomGotArrayDatas = <T>(list: readonly T[], count: number): T[] => randomGotArrayDatasAndChangeArr([...list], count);
/** Draws different elements and takes them out of the list. */
export function randomGotArrayDatasAndChangeArr<T>(list: T[], count: number): T[] {
  const drawn: T[] = [];
  while (drawn.length < count && list.length > 0) drawn.push(extractOne(list)!);
  return drawn;
}

export function shuffle<T>(list: T[]): void {
  list.push(...randomGotArrayDatasAndChangeArr(list, list.length));
}
