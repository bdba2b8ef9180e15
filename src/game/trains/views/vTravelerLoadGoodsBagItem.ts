import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vTravelerLoadGoodsBagItem.prefab';

/** An item in the bag that the wagon takes. */
export class vTravelerLoadGoodsBagItem extends view<typeof prefab>() {
  private fOnClick: () => void = () => {};

  @requireResourceLoaded
  fillData(itemId: number, fOnClick: () => void): void {
    const { icon, sellItemAmount = 0 } = cfg.get_item_template_db(itemId)!;
    this.fOnClick = fOnClick;
    this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.labelBagHaveAmount.string = `x${Math.floor(game.mgrBag.getItemAmount(itemId))}`;
    this.labelValu.string = `一个${formatNumToStr(sellItemAmount)}元`;
  }
  onTouchButtonItem(): void {
    this.fOnClick();
  }
}
