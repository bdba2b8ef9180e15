import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 while there is work in town that can begin now. */
  WORK: () => Number(game.mgrOptions.workToDo() !== undefined),
};
