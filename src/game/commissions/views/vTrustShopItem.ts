import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vTrustShopItem.prefab';

const GREY = 0xa6a6a6;
const NORMAL = 0xffffff;

export class vTrustShopItem extends view<typeof prefab>() {
  fOnClick: (shopId: number, index: number) => void = () => {};
  private shopId = 0;
  private index = 0;

  @requireResourceLoaded
  fillData(shopId: number, index: number): void {
    this.shopId = shopId;
    this.index = index;
    const row = cfg.get_trust_shop_db(shopId);
    this.nodeHave.active = row !== undefined;
    this.nodeNull.active = !row;
    this.spriteCoin.node.active = row !== undefined;
    this.nodeSpecial.active = Boolean(row?.ownItems[0]);
    const soldOut = row !== undefined && game.mgrTrustShop.isSoldOut(shopId, index);
    this.nodeOver.active = soldOut;
    for (const node of [this.nodeBg, this.nodeHave, this.spriteCoin.node]) node.color = soldOut ? GREY : NORMAL;
    this.labelAmount.string = row ? String(row.price[1]) : '上架中';
    if (!row) return;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelName.string = row.name;
  }
  onTouchButtonItem(): void {
    this.fOnClick(this.shopId, this.index);
  }
}
