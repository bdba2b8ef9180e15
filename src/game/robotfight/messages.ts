/**
 * Types two messages without data; the empty export makes this a module.
 */
export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_HAPPY_FIGHT_RESET_SUPPLY: undefined;
    MSG_HAPPY_FIGHT_TASK_RESET: undefined;
  }
}
