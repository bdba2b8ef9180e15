import { cfg } from '@/cfg';
import { PAID_FOR } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { roundMoney } from '@/zvframework/tools/texts';

// The market buys any crop, without an order.

/** Item ids of all crops in the bag. */
export const getHeldCrops = (): number[] =>
  Object.values(cfg.get_farm_ripe_item_db_map()).flatMap(({ id }) => (game.mgrBag.getItemAmount(id) > 0 ? id : []));
export const getMarketPrice = (itemId: number): number =>
  cfg.get_farm_ripe_item_db(itemId) ? (cfg.get_item_template_db(itemId)?.sellItemAmount ?? 0) : 0;
/** The price with the player's VIP bonus. */
export const raisedAtMarket = (price: number): number => roundMoney(game.mgrGameVip.calcValue('SALE_GOODS', price));
export function sellCrops(itemId: number, amount: number): boolean {
  const price = getMarketPrice(itemId);
  if (price <= 0 || amount < 1 || game.mgrBag.getItemAmount(itemId) < amount) return false;
  game.mgrBag.addItemAmount(itemId, -amount, '');
  game.mgrGameVip.settlement('SALE_GOODS', price * amount);
  game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, raisedAtMarket(price * amount), PAID_FOR.farm);
  return true;
}
