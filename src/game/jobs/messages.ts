export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_JOB_FINISHED: number;
    MSG_WORK_SETTLEMENT: number;
  }
}
