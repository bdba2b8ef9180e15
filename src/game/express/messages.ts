/*
 * Adds the station's messages, with the type of their data, to the shared `Messages` interface; it
 * holds types only and does nothing at run time.
 */
import type { Point } from '@/engine/geometry';

/**
 * This merges with the existing module only because the import above makes the file a module
 * itself.
 */
declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_EXPERSS_AREA_SIGN: undefined;
    MSG_EXPERSS_LV_UP: undefined;
    MSG_EXPERSS_MACHINE_UP: undefined;
    MSG_EXPERSS_REFRESH_GOLD: undefined;
    MSG_EXPERSS_REFRESH_RED_P: undefined;
    MSG_EXPERSS_SHELVES_UP: undefined;
    MSG_EXPRESS_COCKROACH_DESTROY: undefined;
    MSG_EXPRESS_COCKROACH_SHOW: undefined;
    MSG_EXPRESS_NPC_CHANGE_TO_NPC: { npcId: number };
    MSG_EXPRESS_NPC_SERVICE_OVER: { npcId: number };
    MSG_EXPRESS_STAFF_FIRE: { staffId: number };
    MSG_EXPRESS_STAFF_HIRE: { staffId: number };
    MSG_EXPRESS_STAFF_SHOW_MANAGE: undefined;
    MSG_EXPRESS_STAFF_TRAIN_FAIL: { staffId: number };
    MSG_EXPRESS_STAFF_TRAIN_REDP: undefined;
    MSG_EXPRESS_STAFF_TRAIN_SUC: { staffId: number };
    MSG_EXPRESS_STAFF_UPGRADE: { staffId: number };
    MSG_EXPRESS_SUPER_STAFF_HIRE: undefined;
    MSG_EXPRESS_THIEF_LEAVE: undefined;
    /**
     * The point itself is the data here, not an object around it.
     */
    MSG_ROLE_MOVE: Point;
    MSG_ROLE_MOVE_END: undefined;
  }
}
