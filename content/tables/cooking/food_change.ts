import { crops } from '#content/goods/crops';
import { FLOUR, groceryPrices, RICE } from '#content/goods/groceries';
import { rows } from '@/cfg';

/** Factor on the shop price of the food that 汤婶 exchanges for flour: the flour is worth a little more than the food. */
const GENEROUS = 1.3;
const flourFor = (price: number): number => Math.max(1, Math.round((GENEROUS * price) / groceryPrices.get(FLOUR)!));

export default rows('food_change', 'common', [
  ...crops.map(({ itemId, price }) => ({ id: itemId, changeItemId: FLOUR, changeCount: flourFor(price) })),
  { id: RICE, changeItemId: FLOUR, changeCount: flourFor(groceryPrices.get(RICE)!) },
]);
