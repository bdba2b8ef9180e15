import { WORK } from '@/world/work/kinds';
import { tellFestivals } from '@/world/work/tellFestivals';
import { E_JOB_ID, E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

/** Effects of one hour of standing. */
const TIRES = { feel: -1, full: -2, healthy: -0.8 } as const;

/** Books a guard's finished shift: tasks hear of it, festivals reward it unless it was idle, and it tires. */
export function bookShift(hours: number, bIdle = false): void {
  const { mgrJob, mgrTask, mgrPlayerState } = game;
  mgrJob.finishedJob(E_JOB_ID.securityStaff);
  mgrTask.commitData('MSG_SECURITY_GUARD', 1);
  mgrTask.commitData('MSG_WORKING_ACCUMULATED_TIME', 3600 * hours);
  for (const state of ['feel', 'full', 'healthy'] as const) mgrPlayerState.addStateByType(E_PLAYER_STATE[state], TIRES[state] * hours);
  if (bIdle) return;
  tellFestivals({ workId: WORK.guard, bWell: true });
}
