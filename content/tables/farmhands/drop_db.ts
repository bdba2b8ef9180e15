/*
 * Builds the `drop_db` rows behind the draw of workers, favours, tools and seeds. The three pools
 * of people are derived from the shared `farmhands` list, so they follow it when it changes.
 * `DRAWS` gives each pool's drop id a name for other tables, and every pool repeats the same
 * number as its first argument.
 */
import { cropOf } from '#content/goods/crops';
import { pool } from '#content/goods/drops';
import { cardOf, farmhands, fragmentOf } from '#content/goods/farmhands';
import { toolOf } from '#content/goods/farmTools';
import { rows } from '@/cfg';
import type { DropItem } from '@/game/bag/rows';

export const DRAWS = { someone: 711_020_001, newcomer: 711_020_002, favour: 711_020_003, tools: 711_020_004, seeds: 711_020_005 } as const;

/**
 * The spread stays 4 whatever the least amount: `seeds('草莓', 12)` gives `[seedId, 12, 16, 1]`.
 */
const seeds = (name: string, least: number): DropItem => [cropOf(name).seedId, least, least + 4, 1];

export default rows('drop_db', 'common', [
  pool(
    711_020_001,
    DRAWS.someone,
    farmhands.map((hand) => [cardOf(hand), 1, 1, 1]),
  ),
  // Only workers who haven't joined yet
  pool(
    711_020_002,
    DRAWS.newcomer,
    farmhands.map((hand) => [cardOf(hand), 1, 1, 1, `FARMHAND(${hand.id})==0`]),
  ),
  pool(
    711_020_003,
    DRAWS.favour,
    farmhands.map((hand) => [fragmentOf(hand), 3, 6, 1]),
  ),
  pool(711_020_004, DRAWS.tools, [
    [toolOf('好锄头'), 2, 3, 3],
    [toolOf('大水壶'), 2, 3, 3],
    [toolOf('除虫喷壶'), 4, 6, 3],
    [toolOf('超级肥'), 1, 2, 2],
  ]),
  pool(711_020_005, DRAWS.seeds, [
    seeds('草莓', 12),
    seeds('洋葱', 16),
    seeds('小青菜', 20),
    seeds('南瓜', 12),
    seeds('番茄', 20),
    seeds('郁金香', 10),
  ]),
]);
