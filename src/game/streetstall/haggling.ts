import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { random } from '@/zvframework/tools/random';
import type { StallCustomerRow, StallTitleLevelRow } from './rows';

/** Nobody names a fourth price. */
export const LAST_ROUND = 3;
/** What the rich pay above the highest price in town. */
const richPercent = 0.2;
const LEAST_RAISE = 3;

const titleRow = (): StallTitleLevelRow => cfg.get_stall_title_level_db(game.mgrStall.stallTitleLevel)!;
/** A factor that is missing counts as 1. */
const orOne = (factor: number | undefined): number => factor || 1;
const forGoods = (pairs: StallCustomerRow['raisePricesInfo'], itemId: number): number => orOne(pairs.findLast(([id]) => id === itemId)?.[1]);

/** What the next piece to be sold has cost, as its cardboard tells; 0 for a gift. */
export const costOf = (itemId: number): number => game.mgrBag.getItems(itemId).at(-1)?.param?.price ?? 0;

export function firstOffer(itemId: number, bRich: boolean): number {
  const { minPrice, maxPrice } = cfg.get_stall_item_db(itemId)!;
  return bRich ? Math.ceil(maxPrice * (1 + richPercent)) : random(minPrice, maxPrice);
}
export const raiseOf = (firstPrice: number): number => Math.max(Math.floor((firstPrice * titleRow().raisePricePersent) / 100), LEAST_RAISE);

/** One half where somebody offers what the thing has cost: more below that, and nothing where half of his first price is profit. */
export function baseChance(price: number, firstPrice: number, cost: number): number {
  return price > cost ? 0.5 * (1 - (2 * (price - cost)) / firstPrice) : 0.5 * (1 + (2 * (cost - price)) / cost);
}
export function raiseChance(who: StallCustomerRow, itemId: number, price: number, firstPrice: number): number {
  return (
    baseChance(price, firstPrice, costOf(itemId)) *
    orOne(titleRow().raisePricesExtraRatio) *
    orOne(who.raisePricesExtraCurrencyRatio) *
    forGoods(who.raisePricesInfo, itemId)
  );
}
/** That somebody who has said no takes it for his last price after all. */
export function stayChance(who: StallCustomerRow, itemId: number): number {
  const { detainmentRatio, detainmentExtraRatio } = titleRow();
  return (detainmentRatio * orOne(detainmentExtraRatio) * orOne(who.detainmentExtraCurrencyRatio) * forGoods(who.detainmentInfo, itemId)) / 100;
}

/** What an old hand would whisper who reads the cardboard and does not know the customer. */
export function whisper(price: number, firstPrice: number, cost: number, round: number): string {
  if (round >= LAST_ROUND) return '第三口价，见好就收';
  const chance = baseChance(price, firstPrice, cost) * titleRow().raisePricesExtraRatio;
  if (chance >= 0.7) return '还没怎么赚，往上要';
  if (chance >= 0.45) return '刚过本钱，多半还肯加';
  return chance >= 0.2 ? '有赚头了，再问就是赌' : '赚得够多，他不会再加了';
}
