import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { drawByWeight } from '@/zvframework/tools/random';
import type { PearlComposeItemRow } from './rows';

export const LUCKY_PEARL = 8111;
export const RESULT = { fail: 1, success: 2, superSuccess: 3 } as const;
export type Result = (typeof RESULT)[keyof typeof RESULT];
export interface Crafted {
  result: Result;
  getItemInfo: { itemId: number; amount: number };
}
const CRAFTED = 75_003;

/** Weights of `fail`, `success` and `superSuccess`. */
export const oddsOf = (row: PearlComposeItemRow, bUseLuck: boolean): [number, number, number] =>
  bUseLuck ? [row.failWeight2, row.successWeight2, row.superSuccessWeight2] : [row.failWeight, row.successWeight, row.superSuccessWeight];

/** The odds in percent. What is left over by rounding belongs to `superSuccess`. */
export function ratiosOf(odds: readonly [number, number, number]): [number, number, number] {
  const total = odds[0] + odds[1] + odds[2];
  const [fail, success] = [odds[0], odds[1]].map((weight) => Math.ceil((10_000 * weight) / total) / 100) as [number, number];
  return [fail, success, 100 - fail - success];
}

export function drawResult(row: PearlComposeItemRow, bUseLuck: boolean, bEven = false): Crafted {
  const odds = oddsOf(row, bUseLuck).map((weight, i) => [(i + 1) as Result, weight] as const);
  const result = drawByWeight(odds, bEven) ?? RESULT.success;
  const [itemId, amount] = { [RESULT.fail]: row.failItems, [RESULT.success]: [row.id, 1] as const, [RESULT.superSuccess]: row.superSuccessItems }[
    result
  ];
  return { result, getItemInfo: { itemId, amount } };
}

/** Whether the player has all that a piece of jewellery takes. If not, says what is missing. */
export function canCraft(row: PearlComposeItemRow, bUseLuck: boolean): boolean {
  const { mgrBag, mgrTip } = game;
  if (mgrBag.gold < row.composePrice) return mgrTip.refuse('余额不足,不足以支付加工费!');
  const materials: readonly [number, number][] = bUseLuck ? [...row.needItems, [LUCKY_PEARL, 1]] : row.needItems;
  return mgrBag.hasAll(materials) || mgrTip.refuse('加工所需材料不足!');
}
/** Makes a piece of jewellery from the player's materials. If something is missing, returns null and takes nothing. */
export function craft(row: PearlComposeItemRow, bUseLuck: boolean): Crafted | null {
  if (!canCraft(row, bUseLuck)) return null;
  const { mgrBag, mgrSdk } = game;
  mgrBag.charge(row.composePrice, ITEM_REASON_DB_ID.jewelPaid);
  for (const [itemId, amount] of row.needItems) mgrBag.addItemAmount(itemId, -amount, ITEM_REASON_DB_ID.jewelMaterials);
  if (bUseLuck) mgrBag.addItemAmount(LUCKY_PEARL, -1, ITEM_REASON_DB_ID.jewelLuck);
  const crafted = drawResult(row, bUseLuck, mgrSdk.getCopNumberValueByKey('b_driving_douyin_switch') === 1);
  mgrSdk.statisCommonEvent(CRAFTED, `itemId:${row.id} result:${crafted.result}`);
  mgrBag.addItemAmount(crafted.getItemInfo.itemId, crafted.getItemInfo.amount, ITEM_REASON_DB_ID.jewelMade);
  return crafted;
}
