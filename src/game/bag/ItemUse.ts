import type { ItemStack } from '@/world/items/ItemStack';
import type { ItemTemplateRow } from './rows';

/**
 * What can be done with things out of the bag. A feature names its own in `itemUses.ts` of its folder:
 * `export const itemUses: ItemUse[] = [{ name: () => '打开', isFor: (item) => …, use: (stack) => … }]`.
 */
export interface ItemUse {
  /** On the button. */
  name(item: ItemTemplateRow): string;
  isFor(item: ItemTemplateRow): boolean;
  /** Says itself why it cannot be done. */
  use(stack: ItemStack): void;
  /** What happens next is seen in the town, or on another screen. */
  bCloseDialog?: boolean;
}

/** A button beside a chosen thing. */
export interface ItemOption {
  name: string;
  callback(): void;
  bCloseDialog: boolean;
}

/** What the bag is opened for when somebody else wants a thing out of it: a gift, food for a cat, a tool. Others stay dark. */
export interface ItemPick {
  label: string;
  test(itemId: number): boolean;
  run(itemId: number): void;
  /** What would do, and where it is to be had, when there is nothing of the kind in the bag. */
  lacks?: string;
}
