import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** How many of today's four endings are won. */
  CARDSTODAY: () => game.mgrDouDiZhu.getTodayWinCount(),
  /** How many endings were ever won. */
  CARDSWON: () => game.mgrDouDiZhu.getTotalWinCount(),
};
