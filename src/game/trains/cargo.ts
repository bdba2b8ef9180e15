import { cfg } from '@/cfg';
import { SHELF_KINDS } from '@/world/items/entries';
import { game } from '@/zvframework/game';

/** Most items that are named, so that the sentence stays short. */
const MAX_NAMED_ITEMS = 5;

/** Returns the items in the bag that a wagon takes, in the order of the bag. */
export const carriedFor = (goodsType: number): number[] => {
  const { travelerType } = cfg.get_traveler_goods_type_db(goodsType)!;
  return game.mgrBag
    .getAllItems(SHELF_KINDS)
    .flatMap(({ itemId }) => (cfg.get_item_template_db(itemId)?.travelerType === travelerType ? itemId : []));
};
/** Whether the player has anything to load. */
export const hasCargo = (): boolean =>
  Object.values(cfg.get_traveler_goods_type_db_map()).some(({ id }) => game.mgrTraveler.isCarriageUnlocked(id) && carriedFor(id).length > 0);

/** Tells which items a wagon takes, and where to get them. */
export function tellCargo(goodsType: number): string {
  const things: string[] = [];
  const places = new Set<string>();
  cfg.forDb_item_template_db((_id, { name, access, travelerType, sellItemAmount = 0 }) => {
    if (travelerType !== goodsType || !access || sellItemAmount <= 0) return;
    places.add(access);
    if (things.length < MAX_NAMED_ITEMS) things.push(name);
  });
  return `这节装${things.join('、')}这一类。${[...places].join('、')}有。`;
}
