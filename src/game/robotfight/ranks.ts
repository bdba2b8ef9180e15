import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { hall, keep } from './record';
import type { HappyFightRankLevelRow } from './rows';

/** Stars of a tier. Each star is a rank level. */
const STARS_IN_TIER = 5;

export const getRankLevel = (): number => hall.record.rankLevel;
/** Returns the tier to which a rank level belongs. */
export const getRankLevelConfig = (level: number): HappyFightRankLevelRow | undefined =>
  Object.values(cfg.get_happy_fight_rank_level_db_map())
    .filter((row) => row.level <= Math.max(1, level))
    .sort((a, b) => b.level - a.level)[0];
export const isMaxRankLevel = (level: number): boolean => level >= game.mgrHappyFight.maxRankLevel;
/** Returns the stars of a rank level: 1 to 5, or any number on the highest tier. */
export const getRankStarNum = (level: number): number =>
  isMaxRankLevel(level) ? level - game.mgrHappyFight.maxRankLevel + 1 : ((Math.max(1, level) - 1) % STARS_IN_TIER) + 1;

function move(change: 1 | 2, level: number): void {
  hall.lastLevelChange = change;
  hall.record.rankLevel = Math.max(1, level);
  keep();
}
export const upgradeRankStar = (): void => move(1, getRankLevel() + 1);
export const degradeRankStar = (): void => move(2, getRankLevel() - 1);
export const getLastLevelChangeState = (): number => hall.lastLevelChange;
