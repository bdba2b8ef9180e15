import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 when the player can live in a house of that type. */
  OWNHOUSE: (type) => Number(game.mgrHouseBuy.isHaveHouseType(Number(type), true)),
};
