import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { newFarmlandRecord, newFloodRecord, newNightmareRecord, newStandingRecord } from './record';

/** What all rules of the disaster look at. The four managers set their records afresh with each life. */
export const disaster = {
  nightmares: newNightmareRecord(),
  flood: newFloodRecord(),
  farmland: newFarmlandRecord(),
  standing: newStandingRecord(),
};

/** The sister's town stays dry. */
export const isHis = (): boolean => game.mgrGameRole.gameRoleId === 1;

export type Amount = readonly [itemId: number, amount: number];
/** Takes all of it, or nothing, and tells the player what is missing and where it comes from. */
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
/** Says why not. */
