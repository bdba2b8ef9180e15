import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { drawByWeight, random } from '@/zvframework/tools/random';
import { disaster } from '../disaster';
import { isAterCataclysm } from '../flood/stage';
import type { BarterGoodsRow } from '../rows';

/** Number of goods on the stall. */
const barterCanBuyAmount = 6;
/** Weights by which goods of each rarity level are drawn. */
const ratios: readonly (readonly [level: number, weight: number])[] = [
  [1, 60],
  [2, 28],
  [3, 10],
  [4, 2],
];

export const getBarterGoodsRatio = (): readonly (readonly [level: number, weight: number])[] => ratios;
const goodsOf = (level: number): BarterGoodsRow[] => Object.values(cfg.get_barter_goods_db_map()).filter((row) => row.level === level);
const goodAt = (place: number): BarterGoodsRow | undefined =>
  Object.values(cfg.get_barter_goods_db_map()).find(({ shopId }) => shopId === disaster.flood.todayBarterGoodsIds[place]);

export function tryGenerateTodayBarterGoods(): void {
  const there = ratios.filter(([level]) => goodsOf(level).length > 0);
  const draw = (): number => {
    const goods = goodsOf(drawByWeight(there)!);
    return goods[random(0, goods.length - 1)]!.shopId;
  };
  disaster.flood.todayBarterGoodsIds = there.length > 0 ? Array.from({ length: barterCanBuyAmount }, draw) : [];
  disaster.flood.buyedBarterGoodsIdxs = [];
  game.mgrCataclysm2.saveRecord();
}
/** Called each morning. The stall opens on the first day after the flood. */
export function openStall(): void {
  if (!isAterCataclysm()) return;
  disaster.flood.refreshBarterCount = cfg.get_cataclysm2_base_config_db(1)!.dailyRefreshCount;
  tryGenerateTodayBarterGoods();
}

/** Returns today's goods. Draws them first if that didn't happen in the morning. */
export function getTodayBarterGoodsIds(): readonly number[] {
  if (disaster.flood.todayBarterGoodsIds.length === 0) tryGenerateTodayBarterGoods();
  return disaster.flood.todayBarterGoodsIds;
}
export const isBuyedBarterGoods = (place: number): boolean => disaster.flood.buyedBarterGoodsIdxs.includes(place);
/** Returns the first good that isn't sold yet; −1 if all are sold. */
export const getCanBuyBarterGoodsIdx = (): number =>
  getTodayBarterGoodsIds().findIndex((_, place) => goodAt(place) !== undefined && !isBuyedBarterGoods(place));
export const isBuyedAllBarterGoods = (): boolean => getCanBuyBarterGoodsIdx() < 0;

export function buyBarterGoods(place: number, pay: number): boolean {
  const good = goodAt(place);
  const price = good?.changeItems[pay];
  if (!good || !price || isBuyedBarterGoods(place)) return false;
  if (!game.mgrBag.payAll([price])) return game.mgrTip.refuse('交换所需物品不足！');
  disaster.flood.buyedBarterGoodsIdxs.push(place);
  game.mgrBag.giveAndShow([good.item]);
  game.mgrTask.commitData('MSG_FINISH_BARTER', 1);
  game.mgrCataclysm2.saveRecord();
  return true;
}

export const getRefreshbarterCount = (): number => disaster.flood.refreshBarterCount;
export function tryUseRefreshBarterCount(): boolean {
  if (disaster.flood.refreshBarterCount <= 0) return false;
  disaster.flood.refreshBarterCount--;
  game.mgrCataclysm2.saveRecord();
  return true;
}
/** Called after a video: gives all refreshes of the day again. */
export function resetRefreshBarterCount(): void {
  disaster.flood.refreshBarterCount = cfg.get_cataclysm2_base_config_db(1)!.dailyRefreshCount;
  game.mgrCataclysm2.saveRecord();
}
