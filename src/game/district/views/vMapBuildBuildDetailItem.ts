import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vMapBuildBuildDetailItem.prefab';

export class vMapBuildBuildDetailItem extends view<typeof prefab, { fOnClick?(itemId: number): void }>() {
  private itemId = 0;

  @requireResourceLoaded
  fillData(itemId: number, amount: number): void {
    this.itemId = itemId;
    this.spriteIcon.loadSpriteFrameAndKeepSize(cfg.get_item_template_db(itemId)!.icon);
    this.labelAmount.string = `×${amount}`;
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.itemId);
  }
}
