/*
 * Tells the processing machine which materials make which product. Each row's `id` is the item
 * that comes out, so it has to match a product in `items.ts`, and `needFragmenteNum` is the number
 * of notebook pages that unlock the recipe. The ladder needs 3 pages, just what the story's
 * `PLANT` step gives.
 */
import { rows } from '@/cfg';

/**
 * Paired by position; the ids start at 104003302, so an entry left out would shift all names after
 * it.
 */
const [PLANKS, STONES, PAINT, GLASS, LOCK, PIPE, CEMENT, TILES] = [
  104003302, 104003303, 104003304, 104003305, 104003306, 104003307, 104003308, 104003309,
];
const [STEEL, GOOD_STEEL, BEST_STEEL] = [10002118, 10002119, 10002120];

/** Recipes of four pieces at most. Products sell for less than their materials cost, also to trains, because they are made to be used. */
export default rows('processing_plant_merge_db', 'common', [
  {
    id: 120_006_011,
    recipe: [
      [PLANKS, 3],
      [STEEL, 1],
    ],
    needFragmenteNum: 3,
  },
  { id: 120_006_012, recipe: [[STEEL, 3]], needFragmenteNum: 3 },
  {
    id: 120_006_013,
    recipe: [
      [GLASS, 1],
      [PLANKS, 1],
    ],
    needFragmenteNum: 4,
  },
  {
    id: 120_006_014,
    recipe: [
      [CEMENT, 1],
      [STONES, 2],
    ],
    needFragmenteNum: 4,
  },
  {
    id: 120_006_015,
    recipe: [
      [PLANKS, 2],
      [PAINT, 1],
      [GOOD_STEEL, 1],
    ],
    needFragmenteNum: 5,
  },
  {
    id: 120_006_016,
    recipe: [
      [BEST_STEEL, 2],
      [LOCK, 1],
      [PAINT, 1],
    ],
    needFragmenteNum: 6,
  },
  {
    id: 120_006_017,
    recipe: [
      [CEMENT, 1],
      [TILES, 2],
      [PIPE, 1],
    ],
    needFragmenteNum: 7,
  },
  {
    id: 120_006_018,
    recipe: [
      [GOOD_STEEL, 2],
      [LOCK, 1],
    ],
    needFragmenteNum: 8,
  },
]);
