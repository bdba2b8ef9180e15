import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { shownPrice, spendOn } from '../catalogue';
import { SITE, type Site } from '../mgrStall';
import type prefab from './vTaobaoNormalItem.prefab';

/** A place on the normal or the senior page. */
export interface Place {
  index: number;
  site: Site;
}

/** Parcels waiting at the station above which nothing more can be bought. */
const MOST_PARCELS = 20;
const BOUGHT_EVENT = 60_002;
/** Names of the qualities, from 1 to 4. */
const QUALITIES = ['普通', '不错', '上等', '稀罕'] as const;

/** The offer at a place, kept up to date. */
export class vTaobaoNormalItem extends view<typeof prefab>() {
  private place: Place | null = null;
  /** Item whose pictures are shown. */
  private shownId = 0;

  @requireResourceLoaded
  fillData(place: Place): void {
    this.place = place;
    this.refresh();
  }
  override update(): void {
    if (this.isResourceLoaded()) this.refresh();
  }
  private get goods() {
    const { site, index = -1 } = this.place ?? {};
    return (site === SITE.senior ? game.mgrStall.getSeniorGoods() : game.mgrStall.getNormalGoods())[index];
  }
  private refresh(): void {
    const { goods } = this;
    const item = goods && cfg.get_stall_item_db(goods.itemId);
    if (!item) return;
    if (this.shownId !== item.id) {
      this.shownId = item.id;
      this.spriteIcon.loadSpriteFrameAdaptDouble(item.icon);
      show(this.spriteItemLevel, `2d/ui/phoneDialog/stall/item_level${item.quality}`);
      this.labelItemLevel.string = QUALITIES[item.quality - 1] ?? '';
    }
    this.labelItemName.string = item.name;
    this.labelPriceRange.string = `市场价:${formatNumToStr(item.minPrice)}-${formatNumToStr(item.maxPrice)}`;
    this.labelPrice.string = `价格:${formatNumToStr(shownPrice(goods))}`;
    const bCheaper = goods.discount !== 1;
    this.nodeDiscount.active = bCheaper;
    this.labelDiscount.string = `${goods.discount * 10}折`;
    this.spriteItemLevel.node.active = !bCheaper;
    this.labelItemLevel.node.active = !bCheaper;
    this.labelLeft.string = goods.amount > 0 ? `剩${goods.amount}件` : '';
    this.nodeBuyed.active = goods.amount === 0;
    this.buttonBuy.node.active = goods.amount !== 0;
  }

  onTouchButtonBuy(): void {
    if (!this.place) return;
    const { mgrStall, mgrTip } = game;
    if (mgrStall.getCanGetedDistrabuteCount() > MOST_PARCELS) {
      mgrTip.alertPrompt('提示', '快递站有超过20个你的快递,请先前往领取', '确定');
      return;
    }
    const { site, index } = this.place;
    const goods = this.goods;
    // The offer may have changed while the question was open.
    if (goods) spendOn(goods, () => this.goods === goods && this.buy(site, index));
  }
  private buy(site: Site, index: number): void {
    const { mgrStall, mgrSound, mgrSdk, mgrDirector } = game;
    if (!mgrStall.buyGoods(site, index)) return;
    mgrSound.play(SOUND.coins);
    mgrSdk.statisCommonEvent(BOUGHT_EVENT, String(this.shownId));
    if (mgrStall.getNormalGoods().every(({ amount }) => amount <= 0)) {
      mgrStall.refreshAllNormalGoods();
      mgrStall.addStallBuyExp(1);
    }
    mgrDirector.openDialog('vBuySuccessfulDialog');
  }
}
