import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vTravelerLoadGoodsCarriageItem.prefab';

/** A wagon to choose, or to buy. */
export class vTravelerLoadGoodsCarriageItem extends view<typeof prefab>() {
  private fOnClick: () => void = () => {};

  @requireResourceLoaded
  fillData(id: number, bChosen: boolean, fOnClick: () => void): void {
    const { name, icon, unlockPrice } = cfg.get_traveler_goods_type_db(id)!;
    const bLocked = !game.mgrTraveler.isCarriageUnlocked(id);
    this.fOnClick = fOnClick;
    this.labelName.string = name;
    this.labelName.node.y = bLocked ? 12 : 0;
    show(this.spriteWagon, icon);
    this.nodeTouch.active = bChosen;
    this.nodeAd.active = bLocked;
    this.labelPrice.string = formatNumToStr(unlockPrice);
  }
  onTouchButtonCarriage(): void {
    this.fOnClick();
  }
}
