/*
 * Builds the shed levels for each animal type from a list of capacities, with prices that depend
 * on the level alone.
 */
import { rows } from '@/cfg';
import { RANCH_ANIM_TYPE, type RanchAnimType } from '@/game/ranch/codes';
import type { RanchCowshedRow } from '@/game/ranch/rows';
import { ItemConst } from '@/zvframework/ItemConst';

const GOLD = ItemConst.ITEM_ID_GOLD;
const [LOG, GOOD_LOG] = [10_200, 10_201];
/**
 * The id is the type times ten plus the level: type 2 at level 3 gives 23. The first level costs
 * nothing. Materials exist for three levels, so a fourth capacity would have no material behind
 * the `!`.
 */
const shed = (animType: RanchAnimType, name: string, capacities: number[]): RanchCowshedRow[] =>
  capacities.map((capacity, i) => ({
    id: animType * 10 + i + 1,
    animType,
    lv: i + 1,
    capacity,
    name,
    material: (
      [
        [],
        [
          [GOLD, 4000],
          [LOG, 20],
        ],
        [
          [GOLD, 12_000],
          [LOG, 30],
          [GOOD_LOG, 20],
        ],
      ] as RanchCowshedRow['material'][]
    )[i]!,
  }));

const { cattle, sheep, chicken } = RANCH_ANIM_TYPE;
/**
 * Chickens have one level, so they get the full capacity of 10 at once and there is nothing to pay
 * for.
 */
export default rows('ranch_cowshed_db', 'common', [
  ...shed(cattle, '牛棚', [4, 7, 10]),
  ...shed(sheep, '羊圈', [4, 7, 10]),
  ...shed(chicken, '鸡窝', [10]),
]);
