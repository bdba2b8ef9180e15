import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vTravelerCarriageCell.prefab';

/** A wagon from the side, and what is in it. */
export class vTravelerCarriageCell extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(goodsType: number): void {
    const { mgrTraveler } = game;
    const count = mgrTraveler.getCarriageLoadGoodsCount(goodsType);
    show(this.spriteWagon, `game/trains/${count > 0 ? 'wagon' : 'empty'}${goodsType}`);
    this.spriteWagon.node.opacity = mgrTraveler.isCarriageUnlocked(goodsType) ? 255 : 90;
    this.labelValue.string = count > 0 ? `${formatNumToStr(mgrTraveler.getCarriageGoodsValue(goodsType))}元` : '空';
  }
}
