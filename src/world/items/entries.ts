import { cfg } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { type ItemStack, lastGoodDay } from './ItemStack';
import { by, isAlike, runsOut } from './stacks';

/** Kinds of items that are shown on shelves. */
export const SHELF_KINDS = [
  Item.ITEM_FLAG_GARBAGE,
  Item.ITEM_FLAG_GOODS,
  Item.ITEM_CURRENCY_GOODS,
  Item.ITEM_FLAG_FISH,
  Item.ITEM_FLAG_FURNITURE,
  Item.ITEM_FLAG_SEASON,
] as const;
/** Kinds of items that the bag shows: everything but mere counts and keepsakes. */
const CARRIED_KINDS = [
  ...SHELF_KINDS,
  Item.ITEM_FLAG_SECOND_HAND,
  Item.ITEM_FLAG_TREASURE_IDENTIFICATION,
  Item.ITEM_FLAG_RAW_STONE,
  Item.ITEM_FLAG_JADEITE,
  Item.ITEM_FLAG_PEACH_GARDEN_ORE,
  Item.ITEM_FLAG_CAR,
  Item.ITEM_FLAG_CAR_PART,
  Item.ITEM_FLAG_MEDAL,
] as const;

/** The bag or the warehouse. */
interface ItemStore {
  getAllItems(flags: readonly number[], merge: boolean): ItemStack[];
  getItemAmount(itemId: number): number;
}

export const typeIds = (): number[] => Object.values(cfg.get_item_type_db_map()).map(({ id }) => id);

/** Returns the shelf of an item; the last one, for odds and ends, if its row names none. */
function shelfOf(itemId: number): number {
  const shelf = cfg.get_item_template_db(itemId)?.itemType;
  if (shelf) return shelf;
  console.error(`物品id为：${itemId}的物品在配置表上不存在分类 已将其放置在默认分类中`);
  return typeIds().at(-1) ?? 0;
}

/** Whether the stack gets an entry of its own, like rebuilt cars and items with marks. */
const liesApart = ({ param }: ItemStack): boolean => Boolean(param?.carModifyInfo || param?.marks);

/** Returns one entry for each item, with the dates of the stack that runs out first. The stacks of the store don't change. */
function mergeEntries(stacks: readonly ItemStack[]): ItemStack[] {
  const entries = new Map<number, ItemStack>();
  const single: ItemStack[] = [];
  for (const stack of stacks) {
    const entry = entries.get(stack.itemId);
    if (liesApart(stack)) {
      single.push(structuredClone(stack));
      continue;
    }
    if (!entry) {
      entries.set(stack.itemId, structuredClone(stack));
      continue;
    }
    entry.amount += stack.amount;
    const ends = lastGoodDay(stack.param);
    if (ends !== undefined && ends < (lastGoodDay(entry.param) ?? Number.MAX_VALUE)) {
      const { dateOfManufacture, quatilyGuaranteeDuration } = stack.param!;
      entry.param = { ...entry.param, dateOfManufacture, quatilyGuaranteeDuration } as ItemStack['param'];
    }
  }
  return [...single, ...entries.values()];
}

/** Returns the stacks that an entry combines. The stack whose dates the entry shows comes first. */
export const stacksOf = (entry: ItemStack, stacks: readonly ItemStack[]): ItemStack[] =>
  liesApart(entry) ? stacks.filter((stack) => isAlike(stack, entry)) : stacks.filter((stack) => !liesApart(stack)).toSorted(by(runsOut));

/** Returns the entries on a shelf of a store. */
export function entriesOfType(store: ItemStore, typeId: number, kinds: readonly number[] = CARRIED_KINDS): ItemStack[] {
  const stacks = store.getAllItems(kinds, false).filter(({ itemId }) => shelfOf(itemId) === typeId);
  return mergeEntries(stacks).filter(({ itemId }) => store.getItemAmount(itemId) > 0);
}

export const groupOf = ({ itemId }: ItemStack): number => cfg.get_item_template_db(itemId)?.attributionType ?? 0;

/** Sorts entries: new items first, then by group and id. */
export function neaten(entries: readonly ItemStack[], isNew: (itemId: number) => boolean): ItemStack[] {
  return entries.toSorted((a, b) => Number(isNew(b.itemId)) - Number(isNew(a.itemId)) || groupOf(a) - groupOf(b) || a.itemId - b.itemId);
}
