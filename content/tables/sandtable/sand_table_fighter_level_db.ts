import { fighters } from '#content/goods/sandtable/fighters';
import { rows } from '@/cfg';

const TOP = 10;
/** Soldiers a second of a castle, with a fighter of level 1. */
const SPEED = 1.6;
/** Soldiers a second that each further level adds. */
const MORE = 0.15;
/** Belief points for the next level, for each level that the fighter has. A win brings 40, and the first win of a battle 140. */
const COST = 60;

export default rows(
  'sand_table_fighter_level_db',
  'common',
  fighters.flatMap(({ id: fighterId, skill: skillId, strength: [first, last], does }, i) =>
    Array.from({ length: TOP }, (_, l) => {
      const value = Math.round(10_000 * (first + ((last - first) * l) / (TOP - 1))) / 10_000;
      return {
        ...{ id: 100 * (i + 1) + l + 1, fighterId, level: l + 1, skillId, value },
        baseSpeed: Math.round(100 * (SPEED + MORE * l)) / 100,
        upgradeNeedPointNum: COST * (l + 1),
        desc: does(Math.round((value < 0.01 ? 1000 : 100) * value)),
      };
    }),
  ),
);
