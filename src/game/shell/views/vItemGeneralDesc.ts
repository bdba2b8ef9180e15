import { cfg } from '@/cfg';
import { engine } from '@/engine/engine';
import type { ItemDescription } from '@/zvframework/mgrTip';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vItemGeneralDesc.prefab';

/** A card beside an item that tells what it is and where it comes from. */
export class vItemGeneralDesc extends view<typeof prefab>() implements ItemDescription {
  itemId = 0;

  fillData(itemId: number): void {
    this.itemId = itemId;
    this.refresh();
  }

  @requireResourceLoaded
  private refresh(): void {
    const row = cfg.get_item_template_db(this.itemId);
    if (row?.icon) this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelName.string = row?.name ?? '';
    this.labelDesc.string = row?.desc ?? '';
    this.labelDesc.node.active = Boolean(row?.desc);
    this.labelAccess.string = row?.access ?? '';
    this.labelAccess.node.active = Boolean(row?.access);
    this.standInside();
  }

  /** Puts the card above its place, within the edges of the screen. */
  private standInside(): void {
    const box = this.nodeResource!;
    box.setPosition(0, box.height / 2 + 8);
    const { x, width } = box.worldBounds;
    if (x < 8) box.x += 8 - x;
    else if (x + width > engine.width - 8) box.x -= x + width - engine.width + 8;
  }
}
