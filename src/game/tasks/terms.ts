import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** State of a base task: 1 not begun, 2 under way, 3 done, 4 paid. */
  BASETASK: (taskId = '0') => game.mgrTask.getBaseTaskState(Number(taskId)),
};
