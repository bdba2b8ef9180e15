import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { exact } from '@/zvframework/tools/data';
import type { GoodsInfo } from '../record';
import { allBuilds, getBuildInfo, now, rowOf } from './street';

const goodsOf = (uid: number, goodsId: number): GoodsInfo | undefined => getBuildInfo(uid)?.goods.find(({ itemId }) => itemId === goodsId);

export function getBuildAllGoodsCount(uid: number): [units: number, capacity: number] {
  const info = getBuildInfo(uid);
  return info ? [info.goods.reduce((sum, { countStock }) => sum + countStock, 0), rowOf(info).shelf] : [0, 0];
}
export const getBuildGoodsCount = (uid: number, goodsId: number): number => goodsOf(uid, goodsId)?.countStock ?? 0;
export const isBuildGoodsOnSell = (uid: number, goodsId: number): boolean => goodsOf(uid, goodsId) !== undefined;
export const isHaveOneTypeGoods = (type: number): boolean =>
  allBuilds().some(({ goods }) => goods.some(({ itemId, countStock }) => countStock > 0 && cfg.get_build_map_commodity_db(itemId)?.type === type));

/** Returns 元 for which 小兰 delivers the missing materials. */
export function getMissingCost(goodsId: number, count: number): number {
  const missing = missingFor(goodsId, count).reduce((sum, [itemId, amount]) => sum + amount * (cfg.get_build_map_supply_db(itemId)?.price ?? 0), 0);
  return Math.ceil(exact(10 * missing)) / 10;
}
const missingFor = (goodsId: number, count: number): [itemId: number, amount: number][] =>
  (cfg.get_build_map_commodity_db(goodsId)?.materialItems ?? []).map(([itemId, each]) => [
    itemId,
    Math.max(0, Math.ceil(exact(count * each - game.mgrBag.getItemAmount(itemId)))),
  ]);
/** Buys missing materials and puts the goods on the shelf, if there is room for them. */
export function supplyWithMissing(uid: number, goodsId: number, count: number): boolean {
  const [units, capacity] = getBuildAllGoodsCount(uid);
  if (capacity - units < count) return game.mgrTip.refuse('货品太多，摆不下了', true);
  if (!canSell(uid, goodsId) || !(count > 0)) return false;
  const cost = getMissingCost(goodsId, count);
  if (!game.mgrBag.pay(cost)) return game.mgrTip.refuse('金钱不足', true);
  for (const [itemId, amount] of missingFor(goodsId, count)) if (amount > 0) game.mgrBag.addItemAmount(itemId, amount, '');
  return tryDoSupplyBuildGoods(uid, goodsId, count);
}
/** Whether this shop exists and its level is high enough for these goods. */
export function canSell(uid: number, goodsId: number): boolean {
  const info = getBuildInfo(uid);
  const row = cfg.get_build_map_commodity_db(goodsId);
  return info !== undefined && row?.buildId === info.buildId && info.lv >= row.level;
}

export function tryDoSupplyBuildGoods(uid: number, goodsId: number, count: number): boolean {
  const info = getBuildInfo(uid);
  const row = cfg.get_build_map_commodity_db(goodsId);
  if (!info || !row || !canSell(uid, goodsId) || !(count > 0)) return false;
  const [units, capacity] = getBuildAllGoodsCount(uid);
  if (capacity - units < count) return game.mgrTip.refuse('货品太多，摆不下了', true);
  const { mgrBag, mgrTip, mgrTask, mgrMapBuild } = game;
  if (row.materialItems.some(([itemId, amount]) => mgrBag.getItemAmount(itemId) < count * amount))
    return game.mgrTip.refuse('材料不足，无法补充这批货', true);
  for (const [itemId, amount] of row.materialItems) mgrBag.addItemAmount(itemId, -count * amount, '');
  let entry = goodsOf(uid, goodsId);
  if (!entry) {
    entry = { itemId: goodsId, countStock: 0, countSelled: 0, sellProgress: 0, lastUpdateTime: now() };
    info.goods.push(entry);
  } else if (entry.countStock <= 0) Object.assign(entry, { sellProgress: 0, lastUpdateTime: now() });
  entry.countStock += count;
  mgrTip.showMsgTip(`已上架${count}个${row.name}`);
  mgrTask.commitData('MSG_MAP_BUILD_SUPPLY_GOODS', count);
  mgrMapBuild.saveRecord();
  return true;
}
