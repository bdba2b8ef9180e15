import { listOf, mapOf } from '@/zvframework/tools/shape';
import type { BaseTaskInfo } from './baseTask';
import type { E_TASK_MESSEGE } from './E_TASK_MESSEGE';

export const MAIN_TASK_STATE = { EXECUTING: 1, DELAY: 2 } as const;

export interface MainTaskInfo {
  state: number;
  taskId: number;
  /** Day on which the task was finished; −1 before that. */
  dayIndex: number;
}

export interface TaskRecord {
  /** Tasks under way. Values of 0 are left out. */
  baseTaskInfos: Record<number, Partial<Pick<BaseTaskInfo, 'curProgress' | 'lastDayIndex' | 'seen'>>>;
  finishedBaseTaskIds: number[];
  rewardedBaseTaskIds: number[];
  lastRecordEventDayIndex: number;
  todayOccurEvents: Partial<Record<E_TASK_MESSEGE, true>>;
  /** The earlier main line: its tasks, and the step it has reached. 0: not begun. */
  mainTaskInfos: Record<number, MainTaskInfo>;
  taskProgress: number;
  mainTaskState: number;
  /** The day on which a debt was put off, and for how many days. */
  delayStartDay: number;
  delayDayNum: number;
  /** The evening on which each announced bill is due, by the base task of the bill. */
  bills: Record<number, number>;
  /** Id of the story that follows a payment, until it has been told to its end; 0 for none. */
  untold: number;
  /**
   * `bSpikOldMainTask`: whether the life uses the later main line, which follows the stories of the town. `mainTaskPoltId`: the story task at which
   * that line is.
   */
  bSpikOldMainTask: boolean;
  mainTaskPoltId: number;
  /** The day on which the later main line reached `mainTaskPoltId`. */
  lineSince: number;
}

export const freshTasks = (): TaskRecord => ({
  baseTaskInfos: mapOf({ curProgress: 0, lastDayIndex: 0, seen: listOf('') }),
  finishedBaseTaskIds: listOf(0),
  rewardedBaseTaskIds: listOf(0),
  lastRecordEventDayIndex: 0,
  todayOccurEvents: {},
  mainTaskInfos: mapOf<MainTaskInfo>({ state: 0, taskId: 0, dayIndex: -1 }),
  taskProgress: 0,
  mainTaskState: MAIN_TASK_STATE.EXECUTING,
  delayStartDay: 0,
  delayDayNum: 7,
  bills: mapOf(0),
  untold: 0,
  bSpikOldMainTask: false,
  mainTaskPoltId: 0,
  lineSince: 0,
});
