import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vClothItem.prefab';

export class vClothItem extends view<typeof prefab, { id?: number; fOnClick?(clothId: number): void }>() {
  @requireResourceLoaded
  fillData(clothId: number): void {
    const { adEventId, price } = cfg.get_role_cloth_db(clothId)!;
    const { name, icon } = cfg.get_item_template_db(clothId)!;
    const bOwned = game.mgrBag.getItemAmountIncludeWarehouse(clothId) > 0;
    const bFree = adEventId !== undefined && !bOwned;
    this.context.id = clothId;
    this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.labelName.string = name;
    this.nodeMoney.active = !adEventId;
    this.nodeAdIcon.active = adEventId !== undefined;
    this.labelPrice.string = bFree ? '免费' : formatNumToStr(price);
    if (bFree) game.mgrSdk.statisVideoPointEvent(adEventId, 1);
    this.nodeOwn.active = bOwned;
    this.nodeNotOwn.active = !bOwned;
  }
  onTouchButtonItem(): void {
    if (this.context.id) this.context.fOnClick?.(this.context.id);
  }
}
