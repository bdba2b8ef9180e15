import type { Terms } from '@/world/condition/EXPRESSION';
import type { JobId } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 after the player has done any job. */
  WORKED: () => Number(game.mgrJob.hasWorked()),
  /** 1 after the player has done this job today, or any job if none is named. */
  WORKEDTODAY: (jobId) => Number(game.mgrJob.hasWorkedToday(jobId ? (Number(jobId) as JobId) : undefined)),
};
