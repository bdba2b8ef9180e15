import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';

/** The player's cores, which unlock more things in the workshop. */
export const getHaveCoreIds = (): number[] =>
  Object.values(cfg.get_manor_core_db_map()).flatMap(({ id }) => (game.mgrBag.getItemAmount(id) >= 1 ? id : []));
/** Returns the things that the player's cores allow, for one of the four tabs. */
export function getUnlokedCoreBuildingItemIds(type: number): number[] {
  const cores = new Set([0, ...getHaveCoreIds()]);
  return Object.values(cfg.get_manor_core_technology_item_db_map()).flatMap((row) => (row.type === type && cores.has(row.coreId) ? row.id : []));
}

/** Whether the player can make one more piece of this thing. Pieces that stand on the land don't count towards the limit. */
export function canMakeCoreBuilding(itemId: number, bTip = false): boolean {
  const row = cfg.get_manor_core_technology_item_db(itemId);
  if (!row) return false;
  const { limitNum, makeCost } = row;
  if (limitNum !== -1 && game.mgrItems.getItemAmountIncludeWarehouse(itemId) >= limitNum) return game.mgrTip.refuse('已达制作上限！', bTip);
  return game.mgrBag.hasAll(makeCost) || game.mgrTip.refuse('材料不足！', bTip);
}
export function tryMakeCoreBuilding(itemId: number): boolean {
  if (!canMakeCoreBuilding(itemId, true)) return false;
  const { makeCost } = cfg.get_manor_core_technology_item_db(itemId)!;
  for (const [id, amount] of makeCost) game.mgrBag.addItemAmount(id, -amount, '');
  game.mgrTip.showMsgTip('制作成功！');
  game.mgrBag.giveAndShow([[itemId, 1]]);
  game.mgrHouseManor.saveRecord();
  return true;
}
