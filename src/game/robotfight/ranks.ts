import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { hall, keep } from './record';
import type { HappyFightRankLevelRow } from './rows';

/** Levels of a tier, and its stars. */
const STARS = 5;

export const getRankLevel = (): number => hall.record.rankLevel;
/** The tier that a level belongs to. */
export const getRankLevelConfig = (level: number): HappyFightRankLevelRow | undefined =>
  Object.values(cfg.get_happy_fight_rank_level_db_map())
    .filter((row) => row.level <= Math.max(1, level))
    .sort((a, b) => b.level - a.level)[0];
export const isMaxRankLevel = (level: number): boolean => level >= game.mgrHappyFight.maxRankLevel;
/** Below the kings one to five; a king counts each one that he has won. */
export const getRankStarNum = (level: number): number =>
  isMaxRankLevel(level) ? level - game.mgrHappyFight.maxRankLevel + 1 : ((Math.max(1, level) - 1) % STARS) + 1;

function move(change: 1 | 2, level: number): void {
  hall.lastLevelChange = change;
  hall.record.rankLevel = Math.max(1, level);
  keep();
}
export const upgradeRankStar = (): void => move(1, getRankLevel() + 1);
export const degradeRankStar = (): void => move(2, getRankLevel() - 1);
export const getLastLevelChangeState = (): number => hall.lastLevelChange;
