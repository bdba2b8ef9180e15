import type { OptionRow } from '@/game/options/rows';
import { ItemConst } from '@/zvframework/ItemConst';

/** 元 that the player can pay for a heroine in a talk: for a repair, a meal, two tickets. The answer is offered only to players who have the money. */
const AMOUNTS = [6, 10, 15, 18, 20, 30, 40, 60, 80] as const;
const FIRST = 514_001_000;

/** Returns the effect of an answer that costs this many 元. */
export const pays = (amount: (typeof AMOUNTS)[number]): number => FIRST + amount;
const payments: readonly OptionRow[] = AMOUNTS.map((amount) => ({
  id: FIRST + amount,
  name: `出${amount}块`,
  Condition: `GOLD>=${amount}`,
  needCoin: amount,
  effects: [],
}));

const EGG = 104_001_010;
/** Things that 七月 gives to the player: the second card of her door, or eggs once the flood has ruined the lock. */
export const [HER_CARD, HER_EGGS] = [FIRST + 101, FIRST + 102];
const pocket: readonly OptionRow[] = [
  { id: HER_CARD, name: '接过门卡', Condition: 'SINCEFLOOD==0', effects: [{ do: 'items', list: [[ItemConst.ITEM_ID_CARD_KEY, 1]] }] },
  { id: HER_EGGS, name: '接过茶叶蛋', Condition: 'SINCEFLOOD>0', effects: [{ do: 'items', list: [[EGG, 2]] }] },
];
export const handedOver: readonly OptionRow[] = [...payments, ...pocket];
