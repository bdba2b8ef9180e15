import { cfg } from '@/cfg';
import { ItemConst } from '@/zvframework/ItemConst';
import { inShape, isPlain, listOf, mapOf } from '@/zvframework/tools/shape';
import { newCarModifyInfo } from './CarModifyInfo';
import type { ItemStack } from './ItemStack';
import { countOf, type ItemDatas } from './stacks';

/** Set in a record when the items of its first version have been converted. */
export const TRANSFORM_KEY = 'bTransformItemData';

/** The items of the bag or the warehouse, as a save stores them. */
export interface ItemRecord {
  /** Stacks by item id, the oldest first. */
  itemDatas: ItemDatas;
  /** Items that this version of the game doesn't know. They stay in the save for a version that knows them. */
  unknownItems: ItemDatas;
  [TRANSFORM_KEY]: boolean;
}
const stacks = () => mapOf(listOf<ItemStack>({ itemId: 0, amount: 0 }));
export const emptyRecord = (): ItemRecord => ({ itemDatas: stacks(), unknownItems: stacks(), [TRANSFORM_KEY]: false });

/** Params that have to be numbers. All others belong to features. */
const NUMBERS = ['price', 'dateOfManufacture', 'quatilyGuaranteeDuration', 'durability', 'weight', 'uuid'] as const;

/** Mends the stacks of an item. Only money may be below zero, because it can be owed. */
export function mendStacks(itemId: number, list: readonly ItemStack[]): ItemStack[] {
  return list
    .filter(({ amount }) => amount >= 0 || itemId === ItemConst.ITEM_ID_GOLD)
    .map(({ amount, param }) => {
      if (!isPlain(param)) return { itemId, amount };
      const sound = Object.entries(param)
        .filter(([name, value]) => !(NUMBERS as readonly string[]).includes(name) || Number.isFinite(value))
        .map(([name, value]) => [name, name === 'carModifyInfo' ? inShape(value, newCarModifyInfo()) : value]);
      return sound.length > 0 ? { itemId, amount, param: Object.fromEntries(sound) } : { itemId, amount };
    });
}

/** Sets aside items that the tables don't know, and takes back those that they know by now. */
export function sortUnknown(record: ItemRecord): ItemRecord {
  const held = Object.entries({ ...record.unknownItems, ...record.itemDatas }).map(([id, list]) => [id, mendStacks(Number(id), list)] as const);
  const known = ([id]: readonly [string, ItemStack[]]) => cfg.get_item_template_db(id) !== undefined;
  return {
    ...record,
    itemDatas: Object.fromEntries(held.filter(known)),
    unknownItems: Object.fromEntries(held.filter((entry) => !known(entry))),
  };
}

/**
 * Returns all items of some kinds (`ITEM_FLAG_…`; an empty list for all), by id. With `merge` an item appears once, with the params of its oldest
 * stack.
 */
export function listItems({ itemDatas }: ItemRecord, flags: readonly number[], merge: boolean): ItemStack[] {
  const entries: ItemStack[] = [];
  // JavaScript lists numeric keys of an object in ascending order.
  for (const [id, stacks] of Object.entries(itemDatas)) {
    if (flags.length > 0 && !flags.includes(cfg.get_item_template_db(id)!.flag)) continue;
    const kept = stacks.filter((stack) => stack.amount > 0);
    if (!merge) entries.push(...kept.map((stack) => ({ ...stack })));
    else if (kept.length > 0) entries.push({ ...kept[0]!, amount: countOf(kept) });
  }
  return entries;
}
