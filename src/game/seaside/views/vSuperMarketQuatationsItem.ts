/*
 * Fills one card of the price board from the fish table and from the prices that `mgrFishing`
 * gives for this shop and fish.
 */
import { cfg } from '@/cfg';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vSuperMarketQuatationsItem.prefab';

/** A fish with today's price for a kilogram, and how it compares with the usual one. */
export class vSuperMarketQuatationsItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(shopId: number, fishId: number): void {
    const row = cfg.get_fish_db(fishId);
    const { todayPrice, usualPrice } = game.mgrFishing.getPurchaseFishInfo(shopId, fishId);
    if (row) this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelName.string = row?.name ?? '';
    this.labelPrice.string = `${formatNumToStr(todayPrice)}元/kg`;
    // Today 12 against the usual 10 gives 20, shown as 涨20%; 9 against 10 gives -10, shown as
    // 跌10%. A change that rounds to 0 counts as level.
    const percent = Math.round(100 * (todayPrice / usualPrice - 1));
    this.labelTrend.string = percent === 0 ? '平' : `${percent > 0 ? '涨' : '跌'}${Math.abs(percent)}%`;
    // Only a rise is red; a level price shares the green of a fall.
    this.labelTrend.node.color = percent > 0 ? color.tomatoDark : color.leafDark;
  }
}
