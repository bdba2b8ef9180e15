/*
 * Derives the shop's materials from the item tables, so that names, icons and prices are kept in
 * one place.
 */
import { PART } from '#content/goods/robotshop';
import { rows } from '@/cfg';
import type { ItemTemplateRow } from '@/game/bag/rows';
import tools from '../bag/tools';
import rare from '../robotfight/items';
import own from './items';

/** All materials in which 小光 deals, by id. */
export const items = new Map([tools, own, rare].flatMap(({ rows: all }) => all as ItemTemplateRow[]).map((item) => [item.id, item]));

export default rows(
  'second_hand_disassembly_material_db',
  'common',
  Object.values(PART).map((id) => {
    // Each id in `PART` needs an item in `items`; otherwise destructuring throws while the module
    // loads.
    const { name, icon, sellItemAmount = 0 } = items.get(id)!;
    return { id, name, icon, sellItemAmount };
  }),
);
