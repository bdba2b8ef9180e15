/*
 * Turns ore data into what a cell shows, and a bag stack into plain numbers. The stack holds an
 * item id, so `oreOf` searches the ore table for the row with that item.
 */
import { cfg } from '@/cfg';
import type { ItemStack } from '@/world/items/ItemStack';
import { game } from '@/zvframework/game';
import type { OreCell } from './views/vPeachGardenOreCell';

export const oreCell = (oreId: number, weight: number, bDone = false): OreCell => {
  // The id must exist in the ore table, because a missing row would fail here.
  const { icon, name } = cfg.get_peach_garden_ore_db(oreId)!;
  return { icon, name, note: game.mgrPeachGarden.handleOreWeight(weight), bDone };
};
/** Data of an ore in the bag. */
export const oreOf = ({ itemId, param }: ItemStack): { uuid: number; oreId: number; weight: number; pureness: number } => ({
  uuid: Number(param?.uuid),
  oreId: Object.values(cfg.get_peach_garden_ore_db_map()).find((ore) => ore.itemId === itemId)!.id,
  weight: Number(param?.weight),
  pureness: Number(param?.peach_pureness),
});
