/**
 * The empty export makes this a module, so that the block below adds to `Messages`.
 */
export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_CHANGE_NPC_BEHAVIOR: { id: number };
    MSG_ENTER_MEMORY_CHESS: { id: number };
    MSG_PEDESTRAIN_WARN_FIRST_FAIL: undefined;
    MSG_RESET_NPC_BEHAVIOR: { id: number };
  }
}
