import { random } from '@/zvframework/tools/random';
import type { StallCustomerRow, StallTitleLevelRow } from './rows';

/** The state of a talk about a price. */
export interface Talk {
  /** Title of the vendor. */
  title: StallTitleLevelRow;
  who: StallCustomerRow;
  itemId: number;
  /** 元 that the good has cost the vendor, as its cardboard tells. */
  cost: number;
  firstPrice: number;
  price: number;
  /** Number of prices that the customer has named. */
  round: number;
  /** Whether this is the vendor's first visit. Then a customer who is called back always buys at the last price. */
  bNew: boolean;
}

/** Number of prices that a customer names at most. */
export const LAST_ROUND = 3;
/** Share that rich customers pay above the highest usual price. */
const richPercent = 0.2;
const LEAST_RAISE = 3;

/** A missing factor counts as 1. */
const orOne = (factor: number | undefined): number => factor || 1;
const forGoods = (pairs: StallCustomerRow['raisePricesInfo'], itemId: number): number => orOne(pairs.findLast(([id]) => id === itemId)?.[1]);

export const firstOffer = ({ minPrice, maxPrice }: { minPrice: number; maxPrice: number }, bRich: boolean): number =>
  bRich ? Math.ceil(maxPrice * (1 + richPercent)) : random(minPrice, maxPrice);
export const raiseOf = ({ title, firstPrice }: Talk): number => Math.max(Math.floor((firstPrice * title.raisePricePersent) / 100), LEAST_RAISE);

/**
 * Returns the basic chance of a higher price: one half if the offer covers just the cost, more below that, and 0 if half of the first price is
 * profit.
 */
function baseChance({ price, firstPrice, cost }: Talk): number {
  return price > cost ? 0.5 * (1 - (2 * (price - cost)) / firstPrice) : 0.5 * (1 + (2 * (cost - price)) / cost);
}
/** Returns the chance that the customer names a higher price. */
export const raiseChance = (talk: Talk): number =>
  baseChance(talk) *
  orOne(talk.title.raisePricesExtraRatio) *
  orOne(talk.who.raisePricesExtraCurrencyRatio) *
  forGoods(talk.who.raisePricesInfo, talk.itemId);
/** Returns the chance that a customer who has refused still buys at the last price. */
export const stayChance = ({ title, who, itemId, bNew }: Talk): number =>
  bNew
    ? 1
    : (title.detainmentRatio * orOne(title.detainmentExtraRatio) * orOne(who.detainmentExtraCurrencyRatio) * forGoods(who.detainmentInfo, itemId)) /
      100;

/** Returns advice on asking for more. It doesn't know the customer's habits. */
export function whisper(talk: Talk): string {
  if (talk.round >= LAST_ROUND) return '第三口价，见好就收';
  const chance = baseChance(talk) * orOne(talk.title.raisePricesExtraRatio);
  if (chance >= 0.7) return '还没怎么赚，往上要';
  if (chance >= 0.45) return '刚过本钱，多半还肯加';
  return chance >= 0.2 ? '有赚头了，再问就是赌' : '赚得够多，再问人就走了';
}

/** Returns advice on calling back a customer who is leaving. */
export function whisperStay(talk: Talk): string {
  const chance = stayChance(talk);
  if (chance >= 0.7) return '人要走了，喊一声多半回头';
  return chance >= 0.4 ? '人要走了，留不留得住，对半开' : '人要走了，喊了也多半不回头';
}
