/*
 * Draws a shelf's tab from its row in the item type table and reports taps with the type id.
 * `bEnabled` means that the tab can be tapped, so the highlight is its opposite.
 */
import { cfg } from '@/cfg';
import { color } from '@/kit/style';
import { entriesOfType } from '@/world/items/entries';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vBagTipListItem.prefab';

/** The tab of a shelf. The tab of the open shelf takes no taps. */
export class vBagTipListItem extends view<typeof prefab>() {
  fOnClick: ((typeId: number) => void) | null = null;
  private typeId = 0;
  private bEnabled = false;

  @requireResourceLoaded
  fillData(typeId: number, bEnabled: boolean): void {
    this.typeId = typeId;
    this.bEnabled = bEnabled;
    // The id must have a row in the table, otherwise reading the name throws.
    const row = cfg.get_item_type_db(typeId)!;
    this.labelName.string = row.name;
    this.labelName.node.color = bEnabled ? color.ink : color.white;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.signIcon);
    this.nodeActive.active = !bEnabled;
    // The open shelf gets no ribbon here, because its cells carry their own.
    this.nodeNew.active = bEnabled && entriesOfType(game.mgrBag, typeId).some(({ itemId }) => game.mgrNewItem.isNewItme(itemId));
  }

  onTouchNodeTouch(): void {
    if (this.bEnabled) this.fOnClick?.(this.typeId);
  }
}
