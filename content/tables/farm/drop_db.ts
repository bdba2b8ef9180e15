/*
 * Fills the three pools that the recipes in seed_synthesis_db.ts draw from, sharing their numbers
 * through POOLS.
 */
import { cropOf, goldenCrops } from '#content/goods/crops';
import { pool } from '#content/goods/drops';
import { rows } from '@/cfg';
import { POOLS } from './seed_synthesis_db';

/**
 * Gives [seed, least, most, weight]. In the late pool the weights 40, 40 and 20 make 100, so 独头蒜
 * holds a fifth.
 */
const seeds = (name: string, most: number, weight: number): [number, number, number, number] => [cropOf(name).seedId, 1, most, weight];

/** Golden crops and rare seeds that mixing crops can give. */
export default rows('drop_db', 'common', [
  pool(711_001_001, POOLS.gold, [
    [goldenCrops.bush.itemId, 1, 1, 50],
    [goldenCrops.vine.itemId, 1, 1, 50],
  ]),
  pool(711_001_002, POOLS.late, [seeds('紫甘蓝', 2, 40), seeds('心里美', 2, 40), seeds('独头蒜', 1, 20)]),
  pool(711_001_003, POOLS.fruit, [seeds('西瓜', 3, 40), seeds('菠萝', 3, 40), seeds('哈密瓜', 2, 20)]),
]);
