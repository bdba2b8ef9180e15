import type { Terms } from '@/world/condition/EXPRESSION';
import type { JobId } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 after any work in this town. */
  WORKED: () => Number(game.mgrJob.hasWorked()),
  /** 1 after that work today, or any work when none is named. */
  WORKEDTODAY: (jobId) => Number(game.mgrJob.hasWorkedToday(jobId ? (Number(jobId) as JobId) : undefined)),
};
