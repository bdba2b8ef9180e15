import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** Endings of today's four that are won. */
  CARDSTODAY: () => game.mgrDouDiZhu.getTodayWinCount(),
  /** All that were ever won. */
  CARDSWON: () => game.mgrDouDiZhu.getTotalWinCount(),
};
