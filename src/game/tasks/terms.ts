import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';
import { countPaidDebts } from './debts';

export const terms: Terms = {
  /** State of a base task: 1 not begun, 2 under way, 3 done, 4 paid. */
  BASETASK: (taskId = '0') => game.mgrTask.getBaseTaskState(Number(taskId)),
  /** How many of the sums that the family's story asks for have been paid. */
  DEBTSPAID: () => countPaidDebts(),
};
