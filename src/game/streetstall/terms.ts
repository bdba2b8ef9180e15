import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** Visits to the own stall in the street so far. */
  STALL: () => game.mgrStall.stallCount,
  /** 1 for who has ever had a lease of a shop in the network. */
  WEBSHOP: () => Number(game.mgrStallOnline.getRentOverTime() > 0),
};
