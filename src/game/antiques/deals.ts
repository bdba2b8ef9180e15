import { cfg } from '@/cfg';
import { random, randomFloat, randomGotArrayDatas, shuffle } from '@/zvframework/tools/random';

/** Marks on each antique: half on its front, half on its back. */
export const MARKS = 8;
/** Questions that the dealer answers about one thing. */
export const QUESTIONS = 5;
/** 元 that the last repair added, divided by this, lower the chance of the next one. */
const LAST_ADD_DIVISOR = 20;

export interface Flaws {
  goodFlawIds: number[];
  badFlawIds: number[];
}

/** Draws `count` marks from a pool. The thing's own mark is among them if the pool has it. */
function pickWith(pool: readonly number[], count: number, own: number): number[] {
  if (count < 1 || !pool.includes(own)) return randomGotArrayDatas(pool, count);
  return [
    own,
    ...randomGotArrayDatas(
      pool.filter((id) => id !== own),
      count - 1,
    ),
  ];
}
/** Draws the eight marks of a thing, `goodNum` of them good as far as possible. */
export function generateFlawIds(goodNum: number, ownFlawId = 0): Flaws {
  const good: number[] = [];
  const bad: number[] = [];
  for (const { id, bGoodRatio } of Object.values(cfg.get_antique_flaw_db_map())) (randomFloat(0, 1) < bGoodRatio ? good : bad).push(id);
  const badNum = Math.min(MARKS - Math.min(goodNum, good.length), bad.length);
  return { goodFlawIds: pickWith(good, MARKS - badNum, ownFlawId), badFlawIds: pickWith(bad, badNum, ownFlawId) };
}
/** Returns all marks in random order, front before back. The thing's own mark comes last, so that it has to be looked for. */
export function laidOut({ goodFlawIds, badFlawIds }: Flaws, ownFlawId: number): number[] {
  const all = [...goodFlawIds, ...badFlawIds];
  shuffle(all);
  return all.sort((a, b) => Number(a === ownFlawId) - Number(b === ownFlawId));
}

/** 元 by which an answer moves the price. */
export function changeOf(fee: number, flawId: number, bGood: boolean): number {
  const flaw = cfg.get_antique_flaw_db(flawId)!;
  return Math.ceil((fee * random(...(bGood ? flaw.priceRatioRange : flaw.priceRatioRange2))) / 100);
}
/** The dealer's verdict on a deal. Where two ranges fit, the later row counts. */
export const sealOf = (price: number, worth: number) => {
  const ratio = price / worth - 1;
  return Object.values(cfg.get_antique_seal_db_map()).findLast(({ range: [from, to] }) => from <= ratio && ratio < to);
};

/** 元 that mending a mark adds to a thing of this price. */
export function repairAddOf(flawId: number, price: number): number {
  const [type, value] = cfg.get_antique_flaw_db(flawId)!.repairAdd;
  return type === 1 ? Math.round((price * value) / 100) : value;
}
/** Draws the average gain of a repair in 元. Its chance is calculated from it. */
export function expectedValueOf(flawId: number, price: number): number {
  const [least, most] = cfg.get_antique_flaw_db(flawId)!.incomeRange;
  return random(Math.round((least * price) / 100), Math.round((most * price) / 100));
}
/** The chance of a repair in percent: lower for marks that add much, and after a repair that added much. */
export function repairChance({ price, add, worth, lastAdd }: { price: number; add: number; worth: number; lastAdd: number }): number {
  const chance = Math.round(((price + worth - lastAdd / LAST_ADD_DIVISOR) / (price + add)) * 100);
  return Math.max(1, Math.min(cfg.get_antique_base_config_db(1)!.repairMaxRatio, chance));
}
