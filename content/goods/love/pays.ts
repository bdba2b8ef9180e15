import type { OptionRow } from '@/game/options/rows';
import { ItemConst } from '@/zvframework/ItemConst';

/** Sums that the player may pay for somebody: a repair, a meal, two tickets. Offered only with the money in hand. */
const AMOUNTS = [6, 10, 15, 18, 20, 30, 40, 60, 80] as const;
const FIRST = 514_001_000;

/** The effect of an answer that costs so many 元. */
export const pays = (amount: (typeof AMOUNTS)[number]): number => FIRST + amount;
const payments: readonly OptionRow[] = AMOUNTS.map((amount) => ({
  id: FIRST + amount,
  name: `出${amount}块`,
  Condition: `GOLD>=${amount}`,
  needCoin: amount,
  effects: [],
}));

const EGG = 104_001_010;
/** What 七月 has in her pocket: the second card of her door, or since the water has been at its lock something else. */
export const [HER_CARD, HER_EGGS] = [FIRST + 101, FIRST + 102];
const pocket: readonly OptionRow[] = [
  { id: HER_CARD, name: '接过门卡', Condition: 'SINCEFLOOD==0', effects: [{ do: 'items', list: [[ItemConst.ITEM_ID_CARD_KEY, 1]] }] },
  { id: HER_EGGS, name: '接过茶叶蛋', Condition: 'SINCEFLOOD>0', effects: [{ do: 'items', list: [[EGG, 2]] }] },
];
export const handedOver: readonly OptionRow[] = [...payments, ...pocket];
