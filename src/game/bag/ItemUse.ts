import type { ItemStack } from '@/world/items/ItemStack';
import type { ItemTemplateRow } from './rows';

/**
 * Something that can be done with an item in the bag. A feature names its own in `itemUses.ts` of its folder: `export const itemUses: ItemUse[] = [{
 * name: () => '打开', isFor: (item) => …, use: (stack) => … }]`.
 */
export interface ItemUse {
  /** Text of the button. */
  name(item: ItemTemplateRow): string;
  isFor(item: ItemTemplateRow): boolean;
  /** Uses the item, or tells the player why that is impossible. */
  use(stack: ItemStack): void;
  /** Whether the bag closes afterwards, because the result is seen in the street or on another screen. */
  bCloseDialog?: boolean;
}

/** A button for the selected item. */
export interface ItemOption {
  name: string;
  callback(): void;
  bCloseDialog: boolean;
}

/** A request to choose an item from the bag: a gift, food for a cat, a tool. Items that fail `test` stay dark. */
export interface ItemPick {
  label: string;
  test(itemId: number): boolean;
  run(itemId: number): void;
  /** Shown if nothing in the bag fits: names a fitting item, and where to get it. */
  lacks?: string;
}
