export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_FAVORABILITY_CHANGED: undefined;
    MSG_PLOT_CHAT_CHANGED: undefined;
    MSG_RELY_CHANGED: undefined;
    MSG_TRUST_CHANGED: undefined;
    PLOT_TASK_UNLOCK: { firstTaskId: number; taskId: number };
    SIDE_QUEST_REWARD: { firstTaskId?: number; taskId: number };
  }
}
