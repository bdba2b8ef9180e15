import type { Jump } from './world/PigFarmPig';

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    CLOSE_PIG_STORY: undefined;
    MSG_PIG_AGGREGATE: undefined;
    MSG_PIG_BOAR_COMES: number;
    MSG_PIG_CHILD_BORN_ANI: Jump;
    MSG_PIG_DESTROY: number;
    MSG_PIG_DIRVE_AWAY: undefined;
    MSG_PIG_HIDE: number[];
    MSG_PIG_INIT_BORN: { uid: number; childUids: number[] };
    MSG_PIG_NEW: { uid: number; x: number; y: number };
  }
}
