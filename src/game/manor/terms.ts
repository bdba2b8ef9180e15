import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 when the player can go to the land in the country. */
  MANOR: () => Number(game.mgrHouseManor.isOpenManor()),
};
