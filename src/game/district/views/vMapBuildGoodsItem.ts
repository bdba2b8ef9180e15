import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { perPiece } from '../amounts';
import type prefab from './vMapBuildGoodsItem.prefab';

/** Stock at which the goods are marked as running low. */
const LOW_STOCK = 5;

export class vMapBuildGoodsItem extends view<typeof prefab, { fOnClick?(goodsId: number): void }>() {
  private goodsId = 0;

  @requireResourceLoaded
  fillData(goodsId: number, uid: number): void {
    this.goodsId = goodsId;
    const { mgrMapBuild } = game;
    const row = cfg.get_build_map_commodity_db(goodsId)!;
    if (row.icon) this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelName.string = row.name;
    this.labelDesc.string = row.des;
    this.labelPrice.string = formatNumToStr(row.income);
    this.labelSellSpeed.string = perPiece(mgrMapBuild.getGoodsSellSpace(uid, goodsId));
    const stock = mgrMapBuild.getBuildGoodsCount(uid, goodsId);
    this.labelStock.string = `${stock}个`;
    this.nodeTagHot.active = false;
    this.nodeTagGoodsLess.active = stock >= 1 && stock <= LOW_STOCK;
    this.nodeTagSellOver.active = stock === 0 && mgrMapBuild.isBuildGoodsOnSell(uid, goodsId);
    const bLocked = !mgrMapBuild.canSell(uid, goodsId);
    this.nodeLock.active = bLocked;
    this.buttonSupply.node.active = !bLocked;
    this.labelLock.string = `需要${mgrMapBuild.getBuildDbData(row.buildId)!.name}到达Lv.${row.level}解锁`;
  }
  onTouchButtonSupply(): void {
    this.context.fOnClick?.(this.goodsId);
  }
}
