import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** Visits to the player's stall in the street so far. */
  STALL: () => game.mgrStall.stallCount,
  /** 1 once the player has rented an online shop. */
  WEBSHOP: () => Number(game.mgrStallOnline.getRentOverTime() > 0),
};
