import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 when 阿澈 has heard the player sing well. */
  CHORUSHEARD: () => Number(game.mgrChorus.bHeard),
};
