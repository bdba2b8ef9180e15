import { countMoney, formatNumToStr, roundMoney } from '@/zvframework/tools/texts';
import type { WaterFlow } from './houseRecord';

const sides = ['rent', 'earned', 'spent', 'family'] as const;
/** A day's money as somebody speaks of it: what came from others is not earned, and what went to them is not spent. */
export type DayMoney = Record<(typeof sides)[number], number>;

export const sortFlow = ({ income, rent, family, expend }: WaterFlow): DayMoney => ({
  rent,
  earned: income - rent - Math.max(0, family),
  spent: expend - Math.max(0, -family),
  family,
});
/** Sorts a day's money. Its sums are rounded as they are written, so that adding them up by hand comes out right. */
export function sortToday(flow: WaterFlow, purse: number): DayMoney {
  const money = sortFlow(flow);
  const woke = purse - flow.income + flow.rent + flow.expend;
  return { ...money, earned: countMoney(purse) - countMoney(woke) + roundMoney(money.spent) - roundMoney(money.family) };
}
/** As somebody adds up what is written for each day. */
export const addUp = (days: readonly DayMoney[]): DayMoney =>
  Object.fromEntries(sides.map((side) => [side, days.reduce((sum, day) => sum + roundMoney(day[side]), 0)])) as DayMoney;

/** The words in which purse, bill and evening speak of it. */
export function tellMoney({ rent, earned, spent, family }: DayMoney, unit = ''): string {
  const sum = (amount: number) => `${formatNumToStr(Math.abs(amount))}${unit}`;
  const parts = [
    rent && `老屋的房客交租${sum(rent)}`,
    `挣了${sum(earned)}`,
    `花了${sum(spent)}`,
    family && `家里${family > 0 ? '添' : '用'}了${sum(family)}`,
  ];
  return parts.filter(Boolean).join('，');
}
