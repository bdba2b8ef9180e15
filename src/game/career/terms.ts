import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** Score of the paper that the player has filled in at the agency since the game was opened; 0 without one. */
  TESTSCORE: () => game.mgrGame.getTestScore(),
};
