export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_BASE_TASK_FINISHED: number;
  }
}
