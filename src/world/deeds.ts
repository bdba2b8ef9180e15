import type { E_TASK_MESSEGE } from '@/game/tasks/E_TASK_MESSEGE';
import { MsgHandler } from '@/zvframework/MsgHandler';

/** A thing that the player did. `value`: how much. `param`: to what. */
export interface Deed {
  event: E_TASK_MESSEGE;
  value: number;
  param: string;
}

/**
 * Tells tasks that the player has done something: `tellDeed('MSG_MOVE_BRICK_A_CAR', 1)`. Features call `mgrTask.commitData` instead.
 * @piece stories
 */
export const tellDeed = (event: E_TASK_MESSEGE, value: number, param = ''): void =>
  MsgHandler.sendMsg('MSG_DEED', { event, value, param } satisfies Deed);
