/*
 * Adds the pig messages to the `Messages` interface of `MsgHandler` by declaration merging, giving
 * each name its payload type; `undefined` means no payload.
 */
import type { Jump } from './world/PigFarmPig';

type PigUid = number;

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    CLOSE_PIG_STORY: undefined;
    MSG_PIG_AGGREGATE: undefined;
    MSG_PIG_BOAR_COMES: PigUid;
    MSG_PIG_CHILD_BORN_ANI: Jump;
    MSG_PIG_DESTROY: PigUid;
    MSG_PIG_DIRVE_AWAY: undefined;
    MSG_PIG_HIDE: PigUid[];
    MSG_PIG_INIT_BORN: { uid: number; childUids: number[] };
    MSG_PIG_NEW: { uid: number; x: number; y: number };
  }
}
