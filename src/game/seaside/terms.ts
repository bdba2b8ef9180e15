import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 when the tide has been out for the player today. */
  GOSEATODAY: () => Number(game.mgrGoSea.isWentToday()),
};
