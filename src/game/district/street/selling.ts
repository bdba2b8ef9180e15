import { cfg } from '@/cfg';
import type { BuildInfo, GoodsInfo } from '../record';
import { calcBuildAllAdd, getGoodsSellSpace } from './adds';
import { allBuilds, isOpen, now } from './street';

/** Whatever time has passed, one piece of each kind at most: a night is worth one guest, not ten hours of them. */
function sellOne(info: BuildInfo, goods: GoodsInfo): number {
  const space = 60 * getGoodsSellSpace(info.uid, goods.itemId);
  const elapsed = Math.max(0, now() - goods.lastUpdateTime);
  goods.lastUpdateTime = now();
  goods.sellProgress += elapsed / space;
  if (goods.sellProgress < 1) return 0;
  goods.sellProgress = 0;
  goods.countStock--;
  goods.countSelled++;
  const [, , price] = calcBuildAllAdd(info.uid, goods.itemId);
  const earned = Math.max(0, Math.ceil((cfg.get_build_map_commodity_db(goods.itemId)!.income * (100 + price)) / 100));
  info.income += earned;
  return earned;
}
/** Answers what came into all tills. */
export function sellGoods(): number {
  let total = 0;
  for (const info of allBuilds())
    if (isOpen(info)) for (const goods of [...info.goods].reverse()) if (goods.countStock > 0) total += sellOne(info, goods);
  return total;
}
