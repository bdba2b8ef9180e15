import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vTrustShopDialog.prefab';
import type { vTrustShopItem } from './vTrustShopItem';

/** The shop in which the player pays with coins for favours. */
export class vTrustShopDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    this.nodeList.setTouchScrollEnabled(false).setCells('vTrustShopItem', (item: vTrustShopItem, [shopId, index]: [number, number]) => {
      item.fOnClick = (chosen, place) => this.ask(chosen, place);
      item.fillData(shopId, index);
    });
    this.fill();
  }
  private fill(): void {
    const { mgrTrustShop, mgrBag } = game;
    this.labelChange.string = `再过 ${mgrTrustShop.getDaysLeft()} 天换货`;
    this.labelCoins.string = formatNumToStr(mgrBag.getItemAmount(ItemConst.ITEM_ID_TRUST_COIN));
    this.nodeList.setDatas(mgrTrustShop.getShopIds().map((shopId, index) => [shopId, index]));
  }
  private ask(shopId: number, index: number): void {
    if (!cfg.get_trust_shop_db(shopId)) return;
    game.mgrDirector.openDialog('vTrustShopConfirmDialog', { shopId, index, fOnExchange: () => this.fill() });
  }
}
