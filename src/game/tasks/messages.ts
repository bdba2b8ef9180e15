/**
 * Types the finished-task message; being a module makes its declaration merge, not replace.
 */
export {};

type BaseTaskId = number;

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_BASE_TASK_FINISHED: BaseTaskId;
  }
}
