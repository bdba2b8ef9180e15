import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vStallOnlineItem.prefab';

interface Context {
  /** Called when the player wants to unlock this grid for a video. */
  fOnUnlock?(gridId: number): void;
  fOnOff?(item: vStallOnlineItem, gridId: number): void;
}

export class vStallOnlineItem extends view<typeof prefab, Context>() {
  gridId = -1;

  @requireResourceLoaded
  fillData(gridId: number): void {
    const { mgrStallOnline } = game;
    this.gridId = gridId;
    const { itemId, count, income } = mgrStallOnline.getGridInfo(gridId)!;
    const bUnlocked = mgrStallOnline.isUnlockGrid(gridId);
    this.nodeLocked.active = !bUnlocked;
    this.nodeAdd.active = bUnlocked && itemId === 0;
    this.nodeGoods.active = bUnlocked && itemId !== 0;
    const item = cfg.get_item_template_db(itemId);
    if (!item || !bUnlocked) return;
    const bSold = income > 0;
    this.spriteIcon.loadSpriteFrameAdaptDouble(item.icon);
    this.labelName.string = item.name;
    this.labelCount.string = `×${count}`;
    this.labelPrice.string = bSold
      ? `收益：${formatNumToStr(mgrStallOnline.proceedsOf(income))}`
      : `售价:${formatNumToStr(mgrStallOnline.getItemSellPrice(itemId))}`;
    this.nodeSold.active = bSold;
    this.labelOff.string = bSold ? '收钱' : '下架';
  }
  onTouchButtonAd(): void {
    this.context.fOnUnlock?.(this.gridId);
  }
  onTouchButtonOff(): void {
    this.context.fOnOff?.(this, this.gridId);
  }
}
