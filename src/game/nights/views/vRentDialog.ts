import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { RENT_CONFIG, RENT_LOW } from '../mgrRentHouse';
import { showRest } from '../rest';
import { rentLook } from '../roomLooks';
import type prefab from './vRentDialog.prefab';

const GOLD = ItemConst.ITEM_ID_GOLD;

/** Three rooms, let by the month. */
export class vRentDialog extends dialog<typeof prefab>() {
  private selectHouseId = RENT_LOW;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    for (const [i, label] of [this.labelPrice01, this.labelPrice02, this.labelPrice03].entries())
      label.string = String(game.mgrRentHouse.getRentConsume(i + 1));
    this.select(RENT_LOW);
  }
  private select(id: number): void {
    this.selectHouseId = id;
    for (const [i, frame] of [this.select1, this.select2, this.select3].entries()) frame.active = i + 1 === id;
    this.labelDesc.string = RENT_CONFIG[id]!.desc;
    showRest(this, rentLook, id);
    this.labelPrice.string = formatNumToStr(game.mgrRentHouse.getRentConsume(id));
    this.labelMoney.string = formatNumToStr(game.mgrBag.getItemAmount(GOLD));
  }
  onTouchButtonRent1(touch: Touch): void {
    if (touch.isClick()) this.select(1);
  }
  onTouchButtonRent2(touch: Touch): void {
    if (touch.isClick()) this.select(2);
  }
  onTouchButtonRent3(touch: Touch): void {
    if (touch.isClick()) this.select(3);
  }
  onTouchButtonRent(touch: Touch): void {
    if (!touch.isClick() || this.bClosing) return;
    const id = this.selectHouseId;
    if (game.mgrRentHouse.isRent(id)) {
      game.mgrTip.showMsgTip('已经租过这个房间了!');
      return;
    }
    const { name, price } = RENT_CONFIG[id]!;
    game.mgrTip.alertPrompt2(name, `是否花费${price}块, 租${name}一个月?`, '确定', '取消', () => {
      game.mgrRentHouse.rentHose(id);
      this.select(id);
    });
  }
}
