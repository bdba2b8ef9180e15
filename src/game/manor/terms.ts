import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 since the lane to the land in the country is free. */
  MANOR: () => Number(game.mgrHouseManor.isOpenManor()),
};
