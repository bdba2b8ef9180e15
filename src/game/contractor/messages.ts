export {};

type NpcId = number;
type WorkerId = string;

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_CONTRACTER_JOB_FINISHED: NpcId;
    MSG_SHOW_WORKER_TIP: WorkerId;
    MSG_WORKER_CHAT_CHANGED: undefined;
    MSG_WORKER_FAVORABILITY_CHANGED: undefined;
  }
}
