import { WORK } from '@/world/work/kinds';
import { tellFestivals } from '@/world/work/tellFestivals';
import type { Toll } from '@/world/work/Wage';
import { E_JOB_ID, E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

/** Effects of one hour of standing. */
const TIRES = { feel: -1, full: -2, health: -0.8 } as const;
/** What so many hours take. */
export const tollOf = (hours: number): Required<Toll> => ({
  hours,
  feel: TIRES.feel * hours,
  full: TIRES.full * hours,
  health: TIRES.health * hours,
});

/** Hours that count as a shift also when nothing has happened in them. */
const A_SHIFT = 0.5;

/** Books a guard's finished shift: tasks hear of it, unless he has only looked in, festivals reward it unless it was idle, and it tires. */
export function bookShift(hours: number, bIdle = false): void {
  const { mgrJob, mgrTask, mgrPlayerState } = game;
  if (bIdle && hours < A_SHIFT) mgrJob.abandonJob(E_JOB_ID.securityStaff);
  else {
    mgrJob.finishedJob(E_JOB_ID.securityStaff);
    mgrTask.commitData('MSG_SECURITY_GUARD', 1);
  }
  mgrTask.commitData('MSG_WORKING_ACCUMULATED_TIME', 3600 * hours);
  const { feel, full, health } = tollOf(hours);
  mgrPlayerState.addStateByType(E_PLAYER_STATE.feel, feel);
  mgrPlayerState.addStateByType(E_PLAYER_STATE.full, full);
  mgrPlayerState.addStateByType(E_PLAYER_STATE.healthy, health);
  if (bIdle) return;
  tellFestivals({ workId: WORK.guard, bWell: true });
}
