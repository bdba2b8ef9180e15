import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 once the player has worked a night at the grill. */
  BARBECUE: () => Number(game.mgrNightBBQ.isOpenExplain()),
};
