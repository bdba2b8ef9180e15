import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vWorkingStageSelectPicItem.prefab';

export class vWorkingStageSelectPicItem extends view<typeof prefab>() {
  fOnClick: (id: number) => void = () => {};
  private itemId = 0;

  @requireResourceLoaded
  fillData(itemId: number, selectPicId: number): void {
    this.itemId = itemId;
    this.nodeSelect.active = itemId === selectPicId;
    this.nodeUsed.active = itemId === game.mgrWorkingStage.getCurWorkingStagePicId();
    const item = cfg.get_item_template_db(itemId);
    if (item) this.spriteIcon.loadSpriteFrameAdaptDouble(item.icon);
  }
  onTouchButtonSelect(): void {
    this.fOnClick(this.itemId);
  }
}
