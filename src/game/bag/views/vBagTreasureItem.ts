/*
 * Draws a treasure cell whose picture comes from the stack's `treasureItemId`, while selection and
 * taps go by the stack's own `itemId`. Keep the two ids apart when changing it.
 */
import { cfg } from '@/cfg';
import type { ItemStack } from '@/world/items/ItemStack';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { amountText } from '../amountText';
import type prefab from './vBagTreasureItem.prefab';

const DIM = 0x7d7d7d;
const BRIGHT = 0xffffff;

/** A treasure in a list, with the picture of what it may be. */
export class vBagTreasureItem extends view<typeof prefab>() {
  fOnClick: ((itemId: number) => void) | null = null;
  private itemId = 0;
  private bEnabled = true;

  @requireResourceLoaded
  fillData({ itemId, amount, param }: ItemStack, selectedId: number, bEnabled = true): void {
    this.itemId = itemId;
    this.bEnabled = bEnabled;
    // Without a `treasureItemId` this looks up NaN. If no row is found, picture and amount stay
    // empty, but the cell still takes taps.
    const treasure = cfg.get_treasure_identification_item_db(Number(param?.treasureItemId));
    this.spriteIcon.node.active = treasure !== undefined;
    if (treasure) this.spriteIcon.loadSpriteFrameAdaptDouble(treasure.icon);
    this.spriteIcon.node.color = bEnabled ? BRIGHT : DIM;
    this.labelAmount.string = treasure ? amountText(amount) : '';
    // Only ids are compared, so cells with the same `itemId` are marked together.
    this.nodeSelect.active = itemId === selectedId;
  }

  onTouchButtonItem(): void {
    if (this.bEnabled) this.fOnClick?.(this.itemId);
  }
}
