import { randomFloat } from '@/zvframework/tools/random';
import type { StallItemRow } from './rows';

/** `WHOLESALE`: lowest and highest price on the two pages, as a part of the price in town. `FLASH`: the same in the flash sale. */
export const WHOLESALE = [0.7, 0.8] as const;
export const FLASH = [0.62, 0.7] as const;
/** Price of a blind box, as a multiple of the mean price of its content. */
const BOX_MARKUP = 1.05;

type Priced = Pick<StallItemRow, 'minPrice' | 'maxPrice'>;
const usualPrice = ({ minPrice, maxPrice }: Priced): number => (minPrice + maxPrice) / 2;

export const randomPrice = (item: Priced & Pick<StallItemRow, 'fixedPrice'>): number =>
  item.fixedPrice ?? Math.ceil(usualPrice(item) * randomFloat(...WHOLESALE));
export const randomPriceLimit = (item: Priced): number => Math.ceil(usualPrice(item) * randomFloat(...FLASH));

/** Price that the dealer pays. */
export const dealerPrice = ({ minPrice }: Priced): number => Math.ceil(minPrice / 2);

const meanOf = (items: readonly Priced[]): number => items.reduce((sum, item) => sum + usualPrice(item), 0) / Math.max(1, items.length);

/** Price of a blind box. Of ten boxes five hold simple goods, four good ones and one a luxury. */
export function boxPrice(simple: readonly Priced[], good: readonly Priced[], luxury: readonly Priced[]): number {
  const wholesale = (WHOLESALE[0] + WHOLESALE[1]) / 2;
  return Math.round((0.5 * meanOf(simple) + 0.4 * meanOf(good) + 0.1 * meanOf(luxury)) * wholesale * BOX_MARKUP);
}
