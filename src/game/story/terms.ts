import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** State of a story's step: 1 not begun, 2 under way, 3 done, 4 paid. */
  PLOTTASK: (taskId = '0') => game.mgrPlot.getTaskState(Number(taskId)),
};
