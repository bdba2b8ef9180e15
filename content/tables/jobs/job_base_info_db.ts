/*
 * Gives each job its title, its unlock cost and the task that must come before it.
 */
import { FIRST as BY_XIAOFEI } from '#content/tables/delivery/rider.story';
import { rows } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { JobBaseInfoRow } from '@/game/jobs/rows';
import { E_JOB_ID } from '@/zvframework/Const';

/**
 * Zero stands for no cost and no earlier task, so plain jobs pass only an id and a title.
 */
const job = (id: number, title: string, unlockConsume = 0, preMainTaskId = 0): JobBaseInfoRow => ({
  id,
  title,
  unlockConsume,
  testItemStatisId: ITEM_REASON_DB_ID.purchase,
  preMainTaskId,
});

/**
 * The three jobs with a cost are the ones that `job_db.ts` marks with `exam`, so change both
 * together.
 */
export default rows('job_base_info_db', 'common', [
  job(E_JOB_ID.garbage, '捡废品'),
  job(E_JOB_ID.moveBrick, '搬砖工'),
  job(E_JOB_ID.securityStaff, '保安', 50),
  job(E_JOB_ID.bathReception, '看澡堂'),
  job(E_JOB_ID.netManager, '看网吧'),
  job(E_JOB_ID.disFlyer, '发传单'),
  job(E_JOB_ID.disDrink, '发饮料'),
  job(E_JOB_ID.diversion, '快递分拣员', 30),
  job(E_JOB_ID.delivery, '外卖骑手', 50, BY_XIAOFEI),
  job(E_JOB_ID.waiter, '餐厅跑堂'),
]);
