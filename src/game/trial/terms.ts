import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** How many things can be tried these days. */
  TRIALS: () => game.mgrZevEduRovAdido.getOpenTimeIds().length,
  /** How many of them have a reward waiting. */
  TRIALGIFTS: () => game.mgrZevEduRovAdido.getRedPointCount(),
  /** How many he has tried in this life. */
  TRIED: () => game.mgrZevEduRovAdido.getTriedCount(),
  /** 1 while the player only tries. */
  ONTRIAL: () => Number(game.mgrZevEduRovAdido.isOnTrial()),
};
