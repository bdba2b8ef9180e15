import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 to 6, by the stars that customers have given. */
  RIDER: () => game.mgrDelivery.calcLevel(),
};
