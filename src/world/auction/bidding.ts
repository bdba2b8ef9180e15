import { exact } from '@/zvframework/tools/data';
import { random } from '@/zvframework/tools/random';

/** Game seconds that an auction takes of the day. */
export const AUCTION_TIME = 2400;

/** What a bidder has with him, and how greedy he is. */
export interface Greed {
  /** 元: more than that he does not have with him. */
  purse: number;
  /** How likely he bids, 0 to 1, by the bids that have been made. Behind its end he has had enough. */
  ratios: readonly number[];
}

export const wouldBid = ({ purse, ratios }: Greed, bidCount: number, price: number): boolean => price <= purse && random() < (ratios[bidCount] ?? 0);

/** Each bid adds one more step, a part of the first price. */
export const priceAfter = (bidCount: number, basePrice: number, step: number): number => Math.ceil(exact(basePrice * (1 + step * bidCount)));
