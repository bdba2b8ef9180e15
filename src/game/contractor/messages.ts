export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_CONTRACTER_JOB_FINISHED: number;
    MSG_SHOW_WORKER_TIP: string;
    MSG_WORKER_CHAT_CHANGED: undefined;
    MSG_WORKER_FAVORABILITY_CHANGED: undefined;
  }
}
