/*
 * Lists the shop's offers by tab and shows the player's two kinds of fragments. A tap on a tab
 * sets `wanted`, and `fill` compares it with `shown` to choose between new list data and a redraw
 * of the active cells. The same `fill` runs every second, so amounts and offers follow changes
 * made elsewhere.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { Timer } from '@/zvframework/Timer';
import { dialog } from '@/zvframework/view/view';
import { WARORDER_SHOP_ITEM_TYPE as TAB } from '../mgrWarOrder';
import type { vWarOrderShopItem } from './vWarOrderShopItem';
import type prefab from './vWarorderShopDialog.prefab';

type Tab = (typeof TAB)[keyof typeof TAB];

export class vWarorderShopDialog extends dialog<typeof prefab>() {
  /**
   * Starts as null, which differs from any tab, so the first `fill` loads the list.
   */
  private shown: Tab | null = null;
  private wanted: Tab = TAB.ITEM;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.nodeList.setCells('vWarOrderShopItem', (item: vWarOrderShopItem, shopId: number) => item.fillData(shopId));
    this.fill();
    Timer.callLoop(1, () => this.fill(), this);
  }
  private offers(tab: Tab): number[] {
    return Object.values(cfg.get_the_war_order_shop_db_map()).flatMap(({ id, bShow, type }) => (bShow && type === tab ? [id] : []));
  }
  private fill(): void {
    const { mgrBag } = game;
    this.labelItemCoin.string = String(mgrBag.getItemAmount(ItemConst.ITEM_ID_ITEM_FRAGMENT));
    this.labelSkinCoin.string = String(mgrBag.getItemAmount(ItemConst.ITEM_ID_SKIN_FRAGMENT));
    // On an unchanged tab the data stays, and only the cells are redrawn.
    if (this.shown === this.wanted) {
      this.nodeList.refreshActiveCells();
      return;
    }
    this.shown = this.wanted;
    this.nodeList.setDatas(this.offers(this.shown));
    const bItem = this.shown === TAB.ITEM;
    // Without offers for skins both looks of that tab are hidden.
    const bSkins = this.offers(TAB.SKIN).length > 0;
    this.buttonTagItemActive.node.active = bItem;
    this.buttonTagItemUnactive.node.active = !bItem;
    this.buttonTagSkinActive.node.active = bSkins && !bItem;
    this.buttonTagSkinUnactive.node.active = bSkins && bItem;
  }
  private want(tab: Tab): void {
    this.wanted = tab;
    this.fill();
  }
  onTouchButtonTagItemUnactive(): void {
    this.want(TAB.ITEM);
  }
  onTouchButtonTagSkinUnactive(): void {
    this.want(TAB.SKIN);
  }
}
