import { rows } from '@/cfg';

export default rows('supermarket_shop_db', 'common', [
  // What 阮姐 packs into the gift box: a breakfast, a lunch and something sweet.
  {
    id: 25,
    itemIds: [
      [104001101, 2],
      [104001106, 1],
      [104001307, 1],
      [104001501, 2],
    ],
    qualityGuaranteeHours: [4, 30, 3, 5],
    discountQualityGuaranteeHours: [2, 10, 1, 2],
    durability: [0, 0, 0, 0],
  },
]);
