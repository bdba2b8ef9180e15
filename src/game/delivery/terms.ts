import type { Terms } from '@/world/condition/EXPRESSION';
import { E_JOB_ID } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** The player's level as a rider, 1 to 6, by the stars that customers have given; 0 before the test is passed. */
  RIDER: () => (game.mgrJob.isJobUnlocked(E_JOB_ID.delivery) ? game.mgrDelivery.calcLevel() : 0),
};
