import { readFileSync } from 'node:fs';

/** A kind of job, read from `docs/economy.md`. */
export interface Trade {
  name: string;
  /** Pay in 元 an hour: `start` for a beginner, `top` at the highest level. */
  start: number;
  top: number;
  fromDay: number;
  /** Hours that the player can work in this job on one day. */
  hours: number;
  outlay: number;
  /** Days from one shift to the next possible one. */
  every: number;
}
const TRADE = /^\| (\S+) \| [^|]+ \| (\d+) → (\d+) \| (\d+) \| (\d+) \| (\S+) \|(?:.*every (\d)\w+ day)?/gm;
const number = (text: string): number => Number(text.replace(',', '')) || 0;
export const trades: readonly Trade[] = [...readFileSync(`${import.meta.dirname}/../docs/economy.md`, 'utf8').matchAll(TRADE)].map(
  ([, name, start, top, fromDay, hours, outlay, every]) => ({
    name: name!,
    start: number(start!),
    top: number(top!),
    fromDay: number(fromDay!),
    hours: number(hours!),
    outlay: number(outlay!),
    every: Number(every ?? 1),
  }),
);

const LEVELS = 10;
/** Returns the experience that an hour of work at this level brings. */
export const learnedInAnHour = (level: number): number => 50 * (1 + 0.15 * (level - 1));
export function levelAt(exp: number): number {
  let rest = exp;
  for (let level = 1; level < LEVELS; level++) {
    rest -= 100 * level ** 1.5;
    if (rest < 0) return level;
  }
  return LEVELS;
}
/** Returns the usual pay in 元 an hour at a level. */
export const usualPay = ({ start, top }: Trade, level: number): number => start * (top / start) ** ((level - 1) / (LEVELS - 1));
