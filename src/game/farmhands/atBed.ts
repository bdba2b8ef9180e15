import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { game } from '@/zvframework/game';
import { FARM_WORKER_TASK_TYPE as TASK, type TaskType } from './codes';
import { getWorkerTask } from './work';

// How one sees what somebody does on a field.

/** One stands beside what grows, not on it: with even numbers on the left. */
const BESIDE = 44;
const side = (workerId: number): number => (workerId % 2 === 0 ? -1 : 1);
function place(workerId: number): Point | undefined {
  const task = getWorkerTask(workerId);
  const at = task && game.mgrFarm.getGridPos(task.fieldId, task.gridId)?.pos;
  return at && { x: at.x + side(workerId) * BESIDE, y: at.y };
}
/** The way to what he works on: above 0 it lies to the right. */
export const getForward = (workerId: number): number => -side(workerId);

/** Whether he is to do this kind of work now, where he stands for it, and the motion. */
const kind = (type: TaskType, motion: string) =>
  [(workerId: number): boolean => getWorkerTask(workerId)?.type === type, place, (): string => motion] as const;
export const [canPlow, getPlowPos, getPlowAnim] = kind(TASK.PLOW, 'zhongdi_atk');
export const [canSeeding, getSeedingPos, getSeedingAnim] = kind(TASK.SEEDING, 'zhongzi_atk');
export const [canFeeding, getFeedingPos, getFeedingAnim] = kind(TASK.FEEDING, 'fei_atk');
export const [canWatering, getWateringPos, getWateringAnim] = kind(TASK.WATTERING, 'shuihu_atk');
export const [canDisinsection, getDisinsectionPos, getDisinsectionAnim] = kind(TASK.DISINSECTION, 'chachong_atk');
export const [canHarvest, getHarvestPos, getHarvestAnim] = kind(TASK.HARVEST, 'agree');

const motions: Partial<Record<number, () => string>> = {
  [TASK.PLOW]: getPlowAnim,
  [TASK.SEEDING]: getSeedingAnim,
  [TASK.FEEDING]: getFeedingAnim,
  [TASK.WATTERING]: getWateringAnim,
  [TASK.DISINSECTION]: getDisinsectionAnim,
  [TASK.HARVEST]: getHarvestAnim,
};
export const getTaskAnim = (type: number): string => motions[type]?.() ?? 'idle';
/** What he does while he does nothing. */
export const getLazyAnim = (workerId: number): string => cfg.get_farm_worker_db(workerId)?.lazyAnim ?? 'idle';
