import { exact } from '@/zvframework/tools/data';
import { random } from '@/zvframework/tools/random';

/** Game seconds that an auction takes of the day. */
export const AUCTION_TIME = 2400;

/** How much a bidder can pay, and how greedy they are. */
export interface Greed {
  /** 元 that the bidder has at most. */
  purse: number;
  /** Chance of a bid, 0 to 1, by the number of bids so far. Behind the end of the list the bidder gives up. */
  ratios: readonly number[];
}

export const wouldBid = ({ purse, ratios }: Greed, bidCount: number, price: number): boolean => price <= purse && random() < (ratios[bidCount] ?? 0);

/** The price after this many bids, each of which adds the same part of the first price. */
export const priceAfter = (bidCount: number, basePrice: number, step: number): number => Math.ceil(exact(basePrice * (1 + step * bidCount)));
