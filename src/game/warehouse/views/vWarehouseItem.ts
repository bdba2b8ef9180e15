/*
 * Fills a grid cell from an item stack, or clears it for null, and passes touches on to the
 * callbacks in the context. fillData sets every part of the cell again, so one cell can serve many
 * stacks in turn. The touch handlers rely on the stack that the last fillData stored.
 */
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { ItemLook } from '@/world/items/ItemLook';
import { type ItemStack, lastGoodDay } from '@/world/items/ItemStack';
import { game } from '@/zvframework/game';
import { convertCoinString } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vWarehouseItem.prefab';

interface Context {
  bHideBox?: boolean;
  bHideAmount?: boolean;
  fOnClick?(itemData: ItemStack, touch: Touch): void;
  fOnClickBagMultiple?(itemData: ItemStack): void;
}

/** An item in a grid of the warehouse, or an empty place. */
export class vWarehouseItem extends view<typeof prefab, Context>() {
  item: ItemStack | null = null;
  private look?: ItemLook;

  /** `changedId`: the item that was moved just now, which lights up. `selection`: the selected items; null if none can be selected. */
  @requireResourceLoaded
  fillData(itemData: ItemStack | null, changedId = 0, selection: readonly ItemStack[] | null = null): void {
    this.item = itemData;
    this.nodeBox.active = !this.context.bHideBox;
    this.nodeChange.active = false;
    this.look ??= new ItemLook(this.spriteIcon);
    this.look.show(itemData);
    this.labelAmount.string = itemData && !this.context.bHideAmount ? convertCoinString(itemData.amount) : '';
    const last = lastGoodDay(itemData?.param);
    this.nodeLeftDay.active = last !== undefined;
    // With 9 as the last good day and 7 as the current day the chip says 2天.
    this.labelLeftDay.string = last === undefined ? '' : `${last - game.mgrGameTimer.getCurDayIndex()}天`;
    this.nodeSelectBox.node.active = itemData !== null && selection !== null;
    // includes compares objects, so the selection must hold this very stack and not an equal copy.
    this.nodeMultipleGou.active = itemData !== null && (selection?.includes(itemData) ?? false);
    if (itemData && itemData.itemId === changedId && !selection) this.playAmountChangeEff();
  }

  playAmountChangeEff(): void {
    const { nodeChange } = this;
    nodeChange.active = true;
    // A blink that still runs would go on changing the opacity that the next line resets.
    stopTweens(nodeChange);
    nodeChange.opacity = 0;
    // The blink ends at full opacity, so the highlight stays lit until the next fillData hides it.
    tween(nodeChange).to(0.3, { opacity: 255 }).to(0.3, { opacity: 0 }).to(0.3, { opacity: 255 }).start();
  }

  onTouchNodeItem(touch: Touch): void {
    // An empty place has no item and ignores the click.
    if (touch.isClick() && this.item) this.context.fOnClick?.(this.item, touch);
  }
  onTouchNodeSelectBox(): void {
    if (this.item) this.context.fOnClickBagMultiple?.(this.item);
  }
}
