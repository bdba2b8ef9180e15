import { crops, ORDERED } from '#content/goods/crops';
import { rows } from '@/cfg';
import type { FarmOrderRow } from '@/game/farm/rows';

/** `least`, `most`: amount of each kind of crop. `stays`: days that an order is open. `rests`: days until the next one. */
const customers: [level: number, kinds: number, least: number, most: number, stays: number, rests: number][] = [
  [1, 1, 4, 8, 3, 1],
  [2, 2, 4, 8, 3, 1],
  [4, 2, 6, 10, 3, 1],
  [7, 2, 8, 14, 3, 2],
  [10, 3, 8, 14, 4, 2],
  [14, 3, 12, 20, 4, 2],
];
/** Crops that a farm of this level can grow, but only those of its last ten levels. */
const grownAt = (level: number) => crops.filter((crop) => crop.level <= level && crop.level > level - 10);

export default rows(
  'farm_order_db',
  'common',
  customers.map(([unlockLevel, orderItemTypeNum, least, most, orderDuration, orderCd], i): FarmOrderRow => {
    const wanted = grownAt(unlockLevel);
    const price = (ORDERED * wanted.reduce((sum, crop) => sum + crop.price, 0)) / wanted.length;
    return {
      id: i + 1,
      unlockLevel,
      orderCd,
      orderDuration,
      // Twice the average price, so that orders are the fastest way to the next level.
      finishAddExp: Math.round(2 * orderItemTypeNum * ((least + most) / 2) * price),
      orderItemIds: wanted.map(({ itemId }) => itemId),
      orderItemTypeNum,
      orderItemNum: [least, most],
    };
  }),
);
