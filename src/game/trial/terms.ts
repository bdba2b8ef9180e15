import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** Trials that are open these days. */
  TRIALS: () => game.mgrZevEduRovAdido.getOpenTimeIds().length,
  /** Open trials with a reward to fetch. */
  TRIALGIFTS: () => game.mgrZevEduRovAdido.getRedPointCount(),
  /** Trials that the player has passed in this life. */
  TRIED: () => game.mgrZevEduRovAdido.getTriedCount(),
  /** 1 during a trial. */
  ONTRIAL: () => Number(game.mgrZevEduRovAdido.isOnTrial()),
};
