import { crops, ORDERED } from '#content/goods/crops';
import { rows } from '@/cfg';
import type { FarmOrderRow } from '@/game/farm/rows';

/** [farm level, kinds, least, most of each, days it stays, days until the next]. */
const customers: [level: number, kinds: number, least: number, most: number, stays: number, rests: number][] = [
  [1, 1, 4, 8, 3, 1],
  [2, 2, 4, 8, 3, 1],
  [4, 2, 6, 10, 3, 1],
  [7, 2, 8, 14, 3, 2],
  [10, 3, 8, 14, 4, 2],
  [14, 3, 12, 20, 4, 2],
];
/** What a farm of that level has been growing for a while: the last ten levels of it. */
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
      // Twice what it pays in the mean: whoever listens to his customers learns fastest
      finishAddExp: Math.round(2 * orderItemTypeNum * ((least + most) / 2) * price),
      orderItemIds: wanted.map(({ itemId }) => itemId),
      orderItemTypeNum,
      orderItemNum: [least, most],
    };
  }),
);
