import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 while somebody in town has work for the player. */
  WORK: () => Number(game.mgrOptions.nearestWork() !== undefined),
};
