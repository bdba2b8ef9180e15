import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { game } from '@/zvframework/game';
import { FARM_WORKER_TASK_TYPE as TASK, type TaskType } from './codes';
import { getWorkerTask } from './work';

// Where and how farm workers are seen at work.

/** Map units between a worker and the middle of the bed. Workers with even ids stand at its left. */
const BESIDE = 44;
const side = (workerId: number): number => (workerId % 2 === 0 ? -1 : 1);
function place(workerId: number): Point | undefined {
  const task = getWorkerTask(workerId);
  const at = task && game.mgrFarm.getGridPos(task.fieldId, task.gridId)?.pos;
  return at && { x: at.x + side(workerId) * BESIDE, y: at.y };
}
/** Returns the direction from a worker to the bed: above 0 for the right. */
export const getForward = (workerId: number): number => -side(workerId);

/** Returns three functions for a kind of work: whether the worker has to do it now, where they stand for it, and the animation. */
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
/** Returns the animation of a worker who is lazy. */
export const getLazyAnim = (workerId: number): string => cfg.get_farm_worker_db(workerId)?.lazyAnim ?? 'idle';
