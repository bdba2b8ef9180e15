export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_JOB_FINISHED: number;
  }
}
