import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** Which robot the player has; 0 is none. */
  ROBOT: () => game.mgrHappyFight.getRobotId(),
  /** Its place on the ladder. */
  ROBOTRANK: () => game.mgrHappyFight.getRankLevel(),
};
