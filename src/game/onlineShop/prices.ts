import { randomFloat } from '@/zvframework/tools/random';
import type { StallItemRow } from './rows';

/** Parts of the price in town: on the two pages, and in the flash sale. */
export const WHOLESALE = [0.7, 0.8] as const;
export const FLASH = [0.62, 0.7] as const;
/** A box costs a little more than what is in it, in the mean: hope is not free. */
const HOPE = 1.05;

type Priced = Pick<StallItemRow, 'minPrice' | 'maxPrice'>;
const usualPrice = ({ minPrice, maxPrice }: Priced): number => (minPrice + maxPrice) / 2;

export const randomPrice = (item: Priced): number => Math.ceil(usualPrice(item) * randomFloat(...WHOLESALE));
export const randomPriceLimit = (item: Priced): number => Math.ceil(usualPrice(item) * randomFloat(...FLASH));

/** What a dealer gives for it. */
export const dealerPrice = ({ minPrice }: Priced): number => Math.ceil(minPrice / 2);

const meanOf = (items: readonly Priced[]): number => items.reduce((sum, item) => sum + usualPrice(item), 0) / Math.max(1, items.length);

/** Of ten boxes five hold something simple, four something good and one a luxury. */
export function boxPrice(simple: readonly Priced[], good: readonly Priced[], luxury: readonly Priced[]): number {
  const wholesale = (WHOLESALE[0] + WHOLESALE[1]) / 2;
  return Math.round((0.5 * meanOf(simple) + 0.4 * meanOf(good) + 0.1 * meanOf(luxury)) * wholesale * HOPE);
}
