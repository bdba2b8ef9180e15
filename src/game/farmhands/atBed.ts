import type { Point } from '@/engine/geometry';
import { game } from '@/zvframework/game';
import { FARM_WORKER_TASK_TYPE as TASK, type TaskType } from './codes';
import { getWorkerTask } from './work';

/** The motion of each kind of work. */
const motions: Partial<Record<TaskType, string>> = {
  [TASK.PLOW]: 'zhongdi_atk',
  [TASK.SEEDING]: 'zhongzi_atk',
  [TASK.FEEDING]: 'fei_atk',
  [TASK.WATTERING]: 'shuihu_atk',
  [TASK.DISINSECTION]: 'chachong_atk',
  [TASK.HARVEST]: 'agree',
};
export const getTaskAnim = (type: number): string => motions[type as TaskType] ?? 'idle';

/** One stands beside what grows, not on it: with even numbers on the left. */
const BESIDE = 44;
const side = (workerId: number): number => (workerId % 2 === 0 ? -1 : 1);
/** Where he stands for his task. */
export function getTaskPos(workerId: number): Point | undefined {
  const task = getWorkerTask(workerId);
  const at = task && game.mgrFarm.getGridPos(task.fieldId, task.gridId)?.pos;
  return at && { x: at.x + side(workerId) * BESIDE, y: at.y };
}
/** The way to what he works on: above 0 it lies to the right. */
export const getForward = (workerId: number): number => -side(workerId);
