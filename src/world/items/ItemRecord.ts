import { cfg } from '@/cfg';
import { ItemConst } from '@/zvframework/ItemConst';
import { inShape, isPlain, listOf, mapOf } from '@/zvframework/tools/shape';
import { newCarModifyInfo } from './CarModifyInfo';
import type { ItemStack } from './ItemStack';
import { countOf, type ItemDatas } from './stacks';

/** Set in a record once the things of its first version have been taken over. */
export const TRANSFORM_KEY = 'bTransformItemData';

/** What the bag and the warehouse keep in a slot. */
export interface ItemRecord {
  /** Oldest stack first. */
  itemDatas: ItemDatas;
  /** Things that this version of the game does not know: they wait for one that does. */
  unknownItems: ItemDatas;
  [TRANSFORM_KEY]: boolean;
}
const stacks = () => mapOf(listOf<ItemStack>({ itemId: 0, amount: 0 }));
export const emptyRecord = (): ItemRecord => ({ itemDatas: stacks(), unknownItems: stacks(), [TRANSFORM_KEY]: false });

/** Params are numbers, but for what features keep for themselves. */
const NUMBERS = ['price', 'dateOfManufacture', 'quatilyGuaranteeDuration', 'durability', 'weight', 'uuid'] as const;

/** Money can be owed. Of all else there is nothing or something. */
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

/** Sets aside what the tables do not know, and takes back what they have come to know. */
export function sortUnknown(record: ItemRecord): ItemRecord {
  const held = Object.entries({ ...record.unknownItems, ...record.itemDatas }).map(([id, list]) => [id, mendStacks(Number(id), list)] as const);
  const known = ([id]: readonly [string, ItemStack[]]) => cfg.get_item_template_db(id) !== undefined;
  return {
    ...record,
    itemDatas: Object.fromEntries(held.filter(known)),
    unknownItems: Object.fromEntries(held.filter((entry) => !known(entry))),
  };
}

/** All things of some kinds (`ITEM_FLAG_…`; none named: of every kind), by id. Merged, a thing appears once, with the params of its oldest stack. */
export function listItems({ itemDatas }: ItemRecord, flags: readonly number[], merge: boolean): ItemStack[] {
  const entries: ItemStack[] = [];
  // Whole numbers come out of an object in ascending order.
  for (const [id, stacks] of Object.entries(itemDatas)) {
    if (flags.length > 0 && !flags.includes(cfg.get_item_template_db(id)!.flag)) continue;
    const kept = stacks.filter((stack) => stack.amount > 0);
    if (!merge) entries.push(...kept.map((stack) => ({ ...stack })));
    else if (kept.length > 0) entries.push({ ...kept[0]!, amount: countOf(kept) });
  }
  return entries;
}
