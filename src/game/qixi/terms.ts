/*
 * Gives conditions the term HERTOWN, a 1 or 0 computed at each call.
 */
import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 in the sister's life. */
  HERTOWN: () => Number(game.mgrGameRole.gameRoleId === 2),
};
