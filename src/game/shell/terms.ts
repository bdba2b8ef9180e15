import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 in the son's life, 2 in the sister's. */
  LIFE: () => game.mgrGameRole.gameRoleId,
};
