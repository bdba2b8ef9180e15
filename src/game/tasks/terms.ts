import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';
import { countPaidDebts } from './debts/sums';

export const terms: Terms = {
  /** State of a base task: 1 not begun, 2 under way, 3 done, 4 paid. */
  BASETASK: (taskId = '0') => game.mgrTask.getBaseTaskState(Number(taskId)),
  /** Days until the evening of a bill that was announced, by its base task: 0 tonight, 999 when it is paid or not known. */
  BILLDAYS: (taskId = '0') => game.mgrTask.daysUntilBill(Number(taskId)),
  /** 1 on the day on which 小满, the sister's little brother, comes back from the trip that this bill has paid for. */
  TRIPBACK: (taskId = '0') => {
    const trip = game.mgrTask.tripNow();
    return Number(trip?.baseTaskId === Number(taskId) && trip.day > trip.nights);
  },
  /** 1 while the purse lacks some of today's part of the first debt of this life. */
  SHORTTODAY: () => Number(game.mgrTask.fallsShort()),
  /** How many debts of the family's story have been paid. */
  DEBTSPAID: () => countPaidDebts(),
};
