import { cfg } from '@/cfg';
import { endWork } from '@/world/work/Wage';
import { E_JOB_ID } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

/** What a shift has come to. The guests have paid already, table by table. */
export interface Served {
  allSeviceOver: number;
  /** 元 */
  allReward: number;
  allExp: number;
}

/** Who has been paid has worked: he has learned, is tired, and hours have passed. Who leaves before that has only looked in. */
export function endShift({ allReward, allExp }: Served, close = () => {}): void {
  const jobId = E_JOB_ID.waiter;
  game.mgrShift.close('mgrPlate');
  if (allReward <= 0) {
    game.mgrJob.abandonJob(jobId);
    close();
    return;
  }
  const { workUseTime: hours, full, health } = cfg.get_plate_titlte_db(game.mgrPlate.level)!;
  const learn = () => game.mgrPlate.setCurExp(game.mgrPlate.getCurExp() + allExp);
  game.mgrJob.setJobUsed(jobId);
  endWork({ jobId, workId: jobId, hours, full, health, learn });
  close();
  // Last: it may end the day, and with it every open view.
  game.mgrShift.passHours();
}
