import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vFarmStoreRanchItem.prefab';

/** An animal, or something for animals, on the ranch shelves of the store. */
export class vFarmStoreRanchItem extends view<typeof prefab>() {
  fOnClick: ((itemId: number) => void) | null = null;
  private itemId = 0;

  @requireResourceLoaded
  fillData(itemId: number, selectedId: number): void {
    this.itemId = itemId;
    const row = cfg.get_item_template_db(itemId);
    this.nodeSelect.active = row !== undefined && itemId === selectedId;
    this.spriteIcon.node.active = row !== undefined;
    this.nodeAd.active = false;
    this.spriteSeason.node.active = false;
    this.nodeLock.active = false;
    if (!row) return;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelName.string = row.name;
  }
  onTouchButtonGood(): void {
    if (this.isResourceLoaded() && this.itemId) this.fOnClick?.(this.itemId);
  }
}
