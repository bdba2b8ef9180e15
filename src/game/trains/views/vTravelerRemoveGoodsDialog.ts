import { purseText } from '@/kit/purse';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vTravelerRemoveGoodsDialog.prefab';
import type { vTravelerRemoveGoodsItem } from './vTravelerRemoveGoodsItem';

/** Sells the goods wagon by wagon, to the buyers of this place. */
export class vTravelerRemoveGoodsDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    this.nodeList.setCells('vTravelerRemoveGoodsItem', (cell: vTravelerRemoveGoodsItem, id: number) => cell.fillData(id, () => this.sell(id)));
    this.fill();
  }
  private fill(): void {
    const { mgrTraveler } = game;
    const loaded = Object.values(mgrTraveler.getAllCarriageInfo()).filter(
      ({ goodsType, goodsArr }) => goodsArr.length > 0 && mgrTraveler.isCarriageUnlocked(goodsType),
    );
    this.nodeList.setDatas(loaded.map(({ goodsType }) => goodsType));
    this.nodeEmpty.active = loaded.length === 0;
    this.labelMoney.string = purseText();
  }
  private sell(id: number): void {
    game.mgrTip.alertPrompt2('提 示', '是否出售当前车厢的物品', '取消', '确定', null, () => {
      if (game.mgrTraveler.doSellCarriageGoods(id)) game.mgrSound.play(SOUND.coins);
      this.fill();
    });
  }
}
