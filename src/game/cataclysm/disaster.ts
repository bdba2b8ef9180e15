import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { newFarmlandRecord, newFloodRecord, newNightmareRecord, newStandingRecord } from './record';

/** The records that all rules of the disaster share. The four managers load them anew for each life. */
export const disaster = {
  nightmares: newNightmareRecord(),
  flood: newFloodRecord(),
  farmland: newFarmlandRecord(),
  standing: newStandingRecord(),
};

export type Amount = readonly [itemId: number, amount: number];
/** Takes all `items` from the bag, or none of them. If something is missing, the player is told what, and where to get it. */
export function takeAll(items: readonly Amount[]): boolean {
  const missing = items.find(([itemId, amount]) => game.mgrBag.getItemAmount(itemId) < amount);
  if (!missing) return game.mgrBag.payAll(items);
  const [itemId, amount] = missing;
  const { name = '', access } = cfg.get_item_template_db(itemId) ?? {};
  const lacking = Math.ceil(amount - game.mgrBag.getItemAmount(itemId));
  if (itemId === ItemConst.ITEM_ID_GOLD) return game.mgrTip.refuse(`钱还差${lacking}块`);
  const places = [...new Set([access, game.mgrBuildingMaterialsShop.priceOfLot([[itemId, lacking]]) && '建材店'])].filter(Boolean).join('和');
  return game.mgrTip.refuse(`材料不足！${name}还差${lacking}个${places ? `，${places}有` : ''}`);
}
