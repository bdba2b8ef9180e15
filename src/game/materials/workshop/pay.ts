import type { ItemReason } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** Pays a wage with all bonuses, and returns the amounts before and after the VIP bonus. */
export function payWage(earned: number, reason: ItemReason): { raised: number; paid: number } {
  const raised = game.mgrBuff.getSalaryAfaterBuff(E_BUFF_TYPE.INCOME_MATERIAL, earned);
  const paid = game.mgrGameVip.settlement('INCOME', raised);
  game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, paid, reason);
  return { raised, paid };
}

/** Pays a wage at once, and lets coins fly to the label. */
export function payWithCoins(from: Point, to: Node, earned: number, reason: ItemReason): number {
  game.mgrTip.showGoldBoomTo(from, to.toWorld(), 10);
  return payWage(earned, reason).paid;
}
