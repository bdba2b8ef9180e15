import { BRAN, CORN, GOLDEN, MUSH, PLAIN, SILAGE, TASTY } from '#content/goods/pigs';
import { rows } from '@/cfg';

// The game never tells the best recipe: five parts, three parts, two.
export default rows('pig_cook_db', 'common', [
  {
    id: 1,
    items: [CORN, SILAGE, BRAN],
    idealRatios: [50, 30, 20],
    targetIds: [GOLDEN, TASTY, PLAIN, MUSH],
    scores: [100, 88, 60, 10, -100],
  },
]);
