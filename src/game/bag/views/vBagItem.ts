/*
 * Draws one stack, or nothing, in a cell of the bag and passes taps on to the owner of the list.
 * The list fills the same cell again and again, so `fillData` sets each mark both ways and leaves
 * nothing of the previous item.
 */
import { ItemLook } from '@/world/items/ItemLook';
import { type ItemStack, lastGoodDay } from '@/world/items/ItemStack';
import { game } from '@/zvframework/game';
import { equalObject } from '@/zvframework/tools/data';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { amountText } from '../amountText';
import type prefab from './vBagItem.prefab';

/** Colour and opacity of an item that can't be selected now. */
const [DIM, FAINT] = [0x3c3c3c, 90] as const;
const BRIGHT = 0xffffff;

/** A cell of the bag, with an item or empty. */
export class vBagItem extends view<typeof prefab, { fOnClick?(entry: ItemStack): void }>() {
  /**
   * The context gives only the first handler; `vBagDialog` replaces it whenever it fills the cell.
   */
  fOnClick: ((entry: ItemStack) => void) | null = this.context.fOnClick ?? null;
  private entry: ItemStack | null = null;
  private bEnabled = true;
  private look?: ItemLook;

  @requireResourceLoaded
  fillData(entry: ItemStack | null, selected: ItemStack | null, bEnabled = true): void {
    this.entry = entry;
    this.bEnabled = bEnabled;
    // An empty cell is not marked, even while nothing is selected.
    this.nodeSelect.active = entry !== null && equalObject(entry, selected);
    this.look ??= new ItemLook(this.spriteIcon);
    this.look.show(entry);
    this.spriteIcon.node.color = bEnabled ? BRIGHT : DIM;
    this.spriteIcon.node.opacity = bEnabled ? 255 : FAINT;
    this.nodeBad.active = entry !== null && game.mgrCataclysm2.isVehicleBad(entry.itemId);
    this.labelAmount.string = entry ? amountText(entry.amount) : '';
    this.nodeNew.active = entry !== null && game.mgrNewItem.isNewItme(entry.itemId);
    const last = lastGoodDay(entry?.param);
    this.nodeLeftDay.active = last !== undefined;
    // With 12 as the last good day and 10 as today the badge says 2天; on day 12 itself it says 0天.
    this.labelLeftDay.string = last === undefined ? '' : `${last - game.mgrGameTimer.getCurDayIndex()}天`;
  }

  onTouchButtonItem(): void {
    // Empty and dimmed cells swallow the tap, so the handler gets neither null nor an unsuitable
    // item.
    if (this.entry && this.bEnabled) this.fOnClick?.(this.entry);
  }
}
