/*
 * Sells goods of the contest's shop and keeps count of what was bought. `buyShopItem` relies on
 * `canBuySopItem` for all its checks, and only then pays, counts, gives and saves.
 */
import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { disaster } from '../disaster';

export const getShopItemBuyCount = (shopId: number): number => disaster.standing.shopBuyCountInfo[shopId] ?? 0;

export function canBuySopItem(shopId: number, showTips = false, skipPrice = false, count = 1): boolean {
  const row = cfg.get_influential_man_shop_db(shopId);
  if (!row || !Number.isSafeInteger(count) || count < 1) return false;
  const { maxBuyCount, showCondition, price } = row;
  // −1 means no limit. With a limit of 1 and nothing bought yet, a count of 2 gives 0 + 2 > 1 and
  // is refused.
  if (maxBuyCount !== -1 && getShopItemBuyCount(shopId) + count > maxBuyCount) return game.mgrTip.refuse('超过了购买限制', showTips);
  if (!Condition.holds(showCondition, `influential_man_shop_db ${shopId}`)) return game.mgrTip.refuse('不符合购买条件！');
  // `skipPrice` leaves out only the price; limit and condition have been checked by then.
  if (skipPrice || game.mgrBag.hasAll([[price[0], price[1] * count]])) return true;
  return game.mgrTip.refuse(`${cfg.get_item_template_db(price[0])?.name ?? ''} 不足!`, showTips);
}
export function buyShopItem(shopId: number, count: number): boolean {
  if (!canBuySopItem(shopId, true, false, count)) return false;
  const { price, rewardItemIds } = cfg.get_influential_man_shop_db(shopId)!;
  // The same product of price and count that was checked above.
  game.mgrBag.payAll([[price[0], price[1] * count]]);
  disaster.standing.shopBuyCountInfo[shopId] = getShopItemBuyCount(shopId) + count;
  game.mgrBag.giveAndShow(rewardItemIds.map(([itemId, amount]) => [itemId, amount * count]));
  game.mgrCataclysm4.saveRecord();
  return true;
}
