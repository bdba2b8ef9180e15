import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID, PAID_FOR } from '@/cfgIds';
import { exact } from '@/zvframework/tools/data';
import { countMoney, countWhole, formatNumToStr, roundMoney } from '@/zvframework/tools/texts';
import type { WaterFlow } from './houseRecord';

const sides = ['rent', 'earned', 'spent', 'lost', 'family', 'saved', 'returned', 'stake'] as const;
/**
 * A day's money in its parts. Rent, the family's money and savings don't count as earned or spent. `lost`: the part of `spent` that was lost with the
 * crew. `saved`: below 0 if savings were taken out. `returned`: payments of earlier days that came back. `stake`: money taken out of the player's own
 * trade or shop.
 */
export type DayMoney = Record<(typeof sides)[number], number>;

export function sortFlow({ income, rent, family, expend, lost, putBy, staked, from }: WaterFlow): DayMoney {
  const back = from[ITEM_REASON_DB_ID.withdrawal] ?? 0;
  const returned = from[PAID_FOR.paidBack] ?? 0;
  const stake = from[ITEM_REASON_DB_ID.investmentReturned] ?? 0;
  // Money put in and taken out on the same day counts as neither spent nor returned.
  const both = Math.min(staked, stake);
  return {
    rent,
    earned: income - rent - Math.max(0, family) - back - returned - stake,
    spent: expend - Math.max(0, -family) - putBy - both,
    lost,
    family,
    saved: putBy - back,
    returned,
    stake: stake - both,
  };
}
/** 元 from which on sums are shown without 角. */
const WHOLE_SUMS_FROM = 20;
/** 1 for parts that fill the purse, −1 for parts that empty it. */
const signs = { earned: 1, spent: -1, family: 1, saved: -1, returned: 1, stake: 1 } as const;
/**
 * Rounds the parts of a day's money so that they add up to the change of the purse as the player has read it. The largest part that wasn't whole
 * takes the difference, so that wages stay as on the family's bill. `purse`: 元 at the end of that day, or now.
 */
export function sortDay(flow: WaterFlow, purse: number, bOver: boolean): DayMoney {
  const money = sortFlow(flow);
  const woke = purse - flow.income + flow.rent + flow.expend;
  const bWhole = bOver || Math.abs(purse) >= WHOLE_SUMS_FROM;
  const [count, round] = bWhole ? [countWhole, Math.round] : [countMoney, roundMoney];
  const parts = Object.keys(signs) as (keyof typeof signs)[];
  const broken = parts.filter((part) => exact(money[part]) !== round(money[part]));
  for (const side of sides) money[side] = round(money[side]);
  const [largest] = (broken.length > 0 ? broken : parts).sort((a, b) => Math.abs(money[b]) - Math.abs(money[a]));
  const told = parts.reduce((sum, part) => sum + signs[part] * money[part], 0);
  money[largest!] += signs[largest!] * exact(count(purse) - count(woke) - told);
  return money;
}
/** Adds up days in their rounded sums, as they are shown. */
export const addUp = (days: readonly DayMoney[]): DayMoney =>
  Object.fromEntries(sides.map((side) => [side, days.reduce((sum, day) => sum + roundMoney(day[side]), 0)])) as DayMoney;

/** A source of income and its sum. `bWork`: whether the player has worked for it. */
export interface Earning {
  name: string;
  sum: number;
  bWork: boolean;
}
/** Name for income without a source of its own, such as finds in the street. */
const OTHER = '别的';
/**
 * Returns where the money of these days came from, in at most `most` rows: the largest source first, and small or nameless ones together at the end.
 * The rounded sums add up to `total`.
 */
export function sortSources(flows: readonly WaterFlow[], total: number, most: number): Earning[] {
  const sums = new Map<string, Earning>();
  for (const [reason, amount] of flows.flatMap(({ from }) => Object.entries(from))) {
    const { earns: name, bWork = false } = cfg.get_item_reason_db(reason) ?? {};
    if (name) sums.set(name, { name, bWork, sum: (sums.get(name)?.sum ?? 0) + amount });
  }
  const round = total >= WHOLE_SUMS_FROM ? Math.round : roundMoney;
  const named = [...sums.values()].map((one) => ({ ...one, sum: round(one.sum) })).filter(({ sum }) => sum > 0);
  named.sort((a, b) => b.sum - a.sum);
  const restOf = (shown: readonly Earning[]) => exact(round(total) - shown.reduce((all, { sum }) => all + sum, 0));
  const rest = restOf(named);
  // A rest of up to 1 元 comes from rounding. The smallest source takes it, because the best work must keep the sum of its pay slip.
  const bears = rest <= 1 && named.findLast(({ sum }) => sum + rest > 0);
  if (bears) bears.sum = exact(bears.sum + rest);
  const shown = named.length + Number(restOf(named) > 0) > most ? named.slice(0, most - 1) : named;
  return restOf(shown) > 0 ? [...shown, { name: OTHER, sum: restOf(shown), bWork: false }] : shown;
}

/**
 * Returns the evening's text about a day's money, without parts that are 0. Rent isn't earned, because it comes before the day begins. On the day on
 * which the parents' house was bought back, spending isn't named. `paid`: the part of the spending that went to debts.
 */
export function tellMoney({ rent, earned, spent: allSpent, lost, family, saved, returned, stake }: DayMoney, bBoughtBack = false, paid = 0): string {
  const spent = allSpent - paid;
  const sum = (amount: number) => `${formatNumToStr(Math.abs(amount))}块`;
  const loss = lost && `带队搬砖亏了${sum(lost)}`;
  const out = loss && lost === spent ? [loss] : [spent && `花了${sum(spent)}`, loss && `其中${loss}`];
  const parts = [
    rent && `早上老屋的房客交租${sum(rent)}`,
    earned && `${rent ? '白天' : ''}挣了${sum(earned)}`,
    returned && `退回${sum(returned)}`,
    stake && `收回本钱${sum(stake)}`,
    saved < 0 && `取了${sum(saved)}存款`,
    ...(bBoughtBack ? ['买回了爸妈的老屋'] : [...out, paid && `付了${sum(paid)}`]),
    family && `家里${family > 0 ? '添' : '用'}了${sum(family)}`,
    saved > 0 && `存了${sum(saved)}`,
  ];
  return parts.filter(Boolean).join('，');
}
