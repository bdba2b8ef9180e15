import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 while there is work in town that can begin now. */
  WORK: () => Number(game.mgrOptions.workToDo() !== undefined),
  /** Days since the player last took an offer that exists once a day; infinite if they never have. */
  SINCEOFFER: (optionId = '0') => game.mgrOptions.daysSince(Number(optionId)),
};
