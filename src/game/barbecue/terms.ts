import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 for who has stood behind the grill at night. */
  BARBECUE: () => Number(game.mgrNightBBQ.isOpenExplain()),
};
