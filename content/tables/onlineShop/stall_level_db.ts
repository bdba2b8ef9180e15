import { rows } from '@/cfg';
import type { StallLevelRow } from '@/game/onlineShop/rows';

// With each level there are better goods, more discounts and fewer fakes. Each page that the player changes counts as one experience.
const LEVELS = 10;
const between = (first: number, last: number, level: number): number => Math.round(first + ((last - first) * (level - 1)) / (LEVELS - 1));

export default rows(
  'stall_level_db',
  'common',
  Array.from({ length: LEVELS }, (_, i): StallLevelRow => {
    const at = (first: number, last: number) => between(first, last, i + 1);
    return {
      id: i + 1,
      needExp: 3 + 2 * i,
      ratioLevel1: at(62, 30),
      ratioLevel2: at(32, 40),
      ratioLevel3: at(6, 25),
      ratioLevel4: at(0, 5),
      ratioLevel21: 0,
      ratioLevel22: at(50, 25),
      ratioLevel23: at(42, 50),
      ratioLevel24: at(8, 25),
      discountRatio: at(15, 30),
      discount: i < 5 ? 9 : 8.5,
      fakesRatio: at(25, 5),
      limitOpentTime: i < 4 ? [12, 18] : [10, 14, 18],
      limitDiscountRatio: at(10, 25),
      limitDiscount: 9,
    };
  }),
);
