import type { E_TASK_MESSEGE } from '@/game/tasks/E_TASK_MESSEGE';
import { MsgHandler } from '@/zvframework/MsgHandler';

/** What a deed says to those who count it: `value` says how much was done, `param` to what. */
export interface Deed {
  event: E_TASK_MESSEGE;
  value: number;
  param: string;
}

/**
 * How the world tells tasks that something was done: `tellDeed('MSG_MOVE_BRICK_A_CAR', 1)`. Features ask `mgrTask.commitData`.
 * @piece stories
 */
export const tellDeed = (event: E_TASK_MESSEGE, value: number, param = ''): void =>
  MsgHandler.sendMsg('MSG_DEED', { event, value, param } satisfies Deed);
