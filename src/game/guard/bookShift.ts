import { WORK } from '@/world/work/kinds';
import { tellFestivals } from '@/world/work/tellFestivals';
import { tire, tollOfHours } from '@/world/work/toll';
import { E_JOB_ID } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

/** Game hours from which a shift counts even if nothing happened in it. */
const MIN_IDLE_HOURS = 0.5;

/**
 * Records a guard's shift for jobs, tasks and festivals, and tires the player. `bIdle`: nothing happened in it, so festivals ignore it, and tasks too
 * if it was short.
 */
export function bookShift(hours: number, bIdle = false): void {
  const { mgrJob, mgrTask } = game;
  if (bIdle && hours < MIN_IDLE_HOURS) mgrJob.abandonJob(E_JOB_ID.securityStaff);
  else {
    mgrJob.finishedJob(E_JOB_ID.securityStaff);
    mgrTask.commitData('MSG_SECURITY_GUARD', 1);
  }
  mgrTask.commitData('MSG_WORKING_ACCUMULATED_TIME', 3600 * hours);
  tire(tollOfHours(hours));
  if (bIdle) return;
  tellFestivals({ workId: WORK.guard, bWell: true });
}
