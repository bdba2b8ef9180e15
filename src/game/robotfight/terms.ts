import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** Id of the player's robot; 0 for none. */
  ROBOT: () => game.mgrHappyFight.getRobotId(),
  /** Rank level of the player's robot. */
  ROBOTRANK: () => game.mgrHappyFight.getRankLevel(),
};
