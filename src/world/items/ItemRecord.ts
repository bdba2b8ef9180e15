import { cfg } from '@/cfg';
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
export const emptyRecord = (): ItemRecord => ({ itemDatas: {}, unknownItems: {}, [TRANSFORM_KEY]: false });

/** Sets aside what the tables do not know, and takes back what they have come to know. */
export function sortUnknown(record: ItemRecord): ItemRecord {
  const held = Object.entries({ ...record.unknownItems, ...record.itemDatas });
  const known = ([id]: [string, ItemStack[]]) => cfg.get_item_template_db(id) !== undefined;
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
