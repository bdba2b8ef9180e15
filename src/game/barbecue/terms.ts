import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 if the player has opened the grill before, else 0. */
  BARBECUE: () => Number(game.mgrNightBBQ.isOpenExplain()),
};
