import { cfg } from '@/cfg';
import type { BuildInfo, GoodsInfo } from '../record';
import { type Adds, calcBuildAllAdd, sellSpaceWith } from './adds';
import { allBuilds, isOpen, now } from './street';

/** Sells at most one piece, however much time has passed, so that a skipped night isn't worth ten hours of sales. Returns 元 earned. */
function sellOne(info: BuildInfo, goods: GoodsInfo, adds: Adds): number {
  const space = 60 * sellSpaceWith(adds, goods.itemId);
  const elapsed = Math.max(0, now() - goods.lastUpdateTime);
  goods.lastUpdateTime = now();
  goods.sellProgress += elapsed / space;
  if (goods.sellProgress < 1) return 0;
  goods.sellProgress = 0;
  goods.countStock--;
  goods.countSelled++;
  const [, , price] = adds;
  const earned = Math.max(0, Math.ceil((cfg.get_build_map_commodity_db(goods.itemId)!.income * (100 + price)) / 100));
  info.income += earned;
  return earned;
}
/** Lets all open shops sell. Returns 元 earned together. */
export function sellGoods(): number {
  let total = 0;
  for (const info of allBuilds()) {
    const stocked = info.goods.filter(({ countStock }) => countStock > 0);
    if (!isOpen(info) || stocked.length === 0) continue;
    // The bonuses are the same for all goods of a shop, so they are calculated once.
    const adds = calcBuildAllAdd(info.uid, 0);
    for (const goods of stocked.reverse()) total += sellOne(info, goods, adds);
  }
  return total;
}
