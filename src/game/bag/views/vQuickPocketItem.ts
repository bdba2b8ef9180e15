/*
 * Draws one pocket entry and passes taps on to the owner of the list. `fillData` stores the entry
 * for the touch handlers and sets each part anew, since the same cell is filled again when the
 * selection or an amount changes. An entry without an item template counts as a free place and
 * offers the button that opens the bag.
 */
import { cfg } from '@/cfg';
import { ItemLook } from '@/world/items/ItemLook';
import type { ItemStack } from '@/world/items/ItemStack';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { amountText } from '../amountText';
import type prefab from './vQuickPocketItem.prefab';

/**
 * Both are optional because vQuickPocket adds them just before it fills the cell.
 */
interface Context {
  fOnClickSelect?(entry: ItemStack): void;
  fOnClickUse?(entry: ItemStack): void;
}

/**
 * A place of the pocket on the street screen. The button for its use appears only on the selected item, because the cells are smaller than a finger.
 */
export class vQuickPocketItem extends view<typeof prefab, Context>() {
  private entry: ItemStack | null = null;
  private look?: ItemLook;

  @requireResourceLoaded
  fillData(entry: ItemStack, selected: ItemStack | null): void {
    this.entry = entry;
    const item = cfg.get_item_template_db(entry.itemId);
    // The amount comes from the bag, not from the entry, so a redraw is enough after something was
    // eaten.
    const amount = game.mgrBag.getItemAmount(entry.itemId);
    const use = game.mgrQuickPocket.getOptionsNormal(entry).at(-1);
    const bSelected = selected !== null && game.mgrQuickPocket.isSame(entry, selected);
    this.nodeSelect.active = item !== undefined && bSelected;
    // Made at the first fill and kept for later ones.
    this.look ??= new ItemLook(this.spriteIcon);
    this.look.show(entry);
    this.labelAmount.string = item ? amountText(amount) : '';
    this.buttonAdd.node.active = !item;
    // A selected item that has run out stays selected but loses its button.
    this.buttonUse.node.active = bSelected && use !== undefined && amount > 0;
    // With an option named 吃掉 and `needMins` 10 the label reads "吃掉 10分钟"; without minutes only
    // the name remains.
    const { needMins = 0 } = cfg.get_food_db(entry.itemId) ?? {};
    this.labelDesc.string = `${use?.name ?? ''}${needMins ? ` ${needMins}分钟` : ''}`;
  }

  onTouchButtonCell(): void {
    if (this.entry) this.context.fOnClickSelect?.(this.entry);
  }
  onTouchButtonUse(): void {
    if (this.entry) this.context.fOnClickUse?.(this.entry);
  }
  onTouchButtonAdd(): void {
    game.mgrDirector.openDialog('vBagDialog');
  }
}
