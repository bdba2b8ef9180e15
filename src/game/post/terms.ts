import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 as soon as letters can be written and come. */
  POST: () => Number(game.mgrPostbox.isOpen()),
};
