/*
 * Merges the guard's messages into the shared `Messages` interface, which ties each name to the
 * type of its payload.
 */
import type { Collision } from './views/vSecurityParkingDialog';

type DoorId = number;
type Outcome = string;
type ThiefTriggerId = number;

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_EXPOSE_THIEF: undefined;
    MSG_RECEIVE_THEFT_TASK: undefined;
    /**
     * `mgrSecurityGuard` keeps this id only while a patrol is running.
     */
    MSG_THEFT_HAPPENING: ThiefTriggerId;
    PARKING_ACCIDENT_COMPAINT: Outcome;
    PARKING_ACCIDENT_FAILED: Outcome;
    PARKING_ACCIDENT_SUCCESSFUL: Outcome;
    SECURITY_CAR_COLLISION: Collision;
    /**
     * Handlers must cope with `undefined` in place of an id.
     */
    SECURITY_CLOSE_DOOR: DoorId | undefined;
    SECURITY_OPEN_DOOR: DoorId | undefined;
  }
}
