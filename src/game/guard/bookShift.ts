import { WORK } from '@/world/work/kinds';
import { tellFestivals } from '@/world/work/tellFestivals';
import { tire, tollOfHours } from '@/world/work/toll';
import { E_JOB_ID } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

/** Hours that count as a shift also when nothing has happened in them. */
const A_SHIFT = 0.5;

/** Books a guard's finished shift: tasks hear of it, unless he has only looked in, festivals reward it unless it was idle, and it tires. */
export function bookShift(hours: number, bIdle = false): void {
  const { mgrJob, mgrTask } = game;
  if (bIdle && hours < A_SHIFT) mgrJob.abandonJob(E_JOB_ID.securityStaff);
  else {
    mgrJob.finishedJob(E_JOB_ID.securityStaff);
    mgrTask.commitData('MSG_SECURITY_GUARD', 1);
  }
  mgrTask.commitData('MSG_WORKING_ACCUMULATED_TIME', 3600 * hours);
  tire(tollOfHours(hours));
  if (bIdle) return;
  tellFestivals({ workId: WORK.guard, bWell: true });
}
