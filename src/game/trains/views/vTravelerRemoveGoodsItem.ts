/*
 * Fills a row for one kind of goods with its value, its selling price and its loss on the road,
 * and passes a tap on the button to the callback of the latest `fillData`.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vTravelerRemoveGoodsItem.prefab';

/** The goods of a wagon: their value at home, and their price here. */
export class vTravelerRemoveGoodsItem extends view<typeof prefab>() {
  private fOnSell: () => void = () => {};

  @requireResourceLoaded
  fillData(id: number, fOnSell: () => void): void {
    const { mgrTraveler } = game;
    const { name, icon, loss } = cfg.get_traveler_goods_type_db(id)!;
    const [plain, price] = [mgrTraveler.getCarriagePlainValue(id), Math.round(mgrTraveler.getSellPrice(id))];
    this.fOnSell = fOnSell;
    this.labelName.string = name;
    this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.labelLose.string = `折损率:${loss}%/100km`;
    // Keeps one decimal: 12.34 becomes 123.4, then 123, and is shown as 12.3.
    this.labelBuy.string = String(Math.round(plain * 10) / 10);
    this.labelSell.string = formatNumToStr(price);
    // Green also when both are equal. `price` is already rounded and `plain` isn't, so 10 against
    // 10.4 is red.
    this.labelSell.node.color = price >= plain ? 0x2f7d28 : 0xb53321;
  }
  onTouchButtonSell(): void {
    this.fOnSell();
  }
}
