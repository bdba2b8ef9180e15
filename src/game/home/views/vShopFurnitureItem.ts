import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vShopFurnitureItem.prefab';

const POOR = '货币不足，无法购买！';

/** A piece of furniture in the shop. A tap buys one. */
export class vShopFurnitureItem extends view<typeof prefab, { fOnBought?(item: vShopFurnitureItem): void }>() {
  furnitureId = 0;

  @requireResourceLoaded
  fillData(furnitureId: number): void {
    this.furnitureId = furnitureId;
    const row = cfg.get_furniture_db(furnitureId);
    if (!row) return;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelName.string = row.name;
    this.labelDesc.string = row.desc;
    this.labelPrice.string = formatNumToStr(row.price);
  }

  private get price(): number {
    return cfg.get_furniture_db(this.furnitureId)?.price ?? 0;
  }
  onTouchButtonItem(): void {
    if (!this.price) return;
    if (game.mgrBag.gold < this.price) {
      game.mgrTip.showMsgTip(POOR);
      return;
    }
    const what = `${this.labelName.string}，${this.labelPrice.string}块`;
    const risk = game.mgrTask.tellRisks(this.price);
    game.mgrTip.alertPrompt2('提示', `确定要购买该家具吗？\n${what}${risk && `\n${risk}`}`, '取消', '确定', null, () => this.buy());
  }
  private buy(): void {
    if (!game.mgrBag.pay(this.price, ITEM_REASON_DB_ID.furniturePaid)) {
      game.mgrTip.showMsgTip(POOR);
      return;
    }
    game.mgrBag.addItemAmount(this.furnitureId, 1, ITEM_REASON_DB_ID.furnitureBought);
    game.mgrTask.commitData('MSG_BUY_FURNITURE', 1);
    game.mgrTip.showMsgTip('购买成功！');
    this.context.fOnBought?.(this);
  }
}
