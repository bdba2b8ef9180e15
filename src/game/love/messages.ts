export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_RESET_QIYUE_STATE: undefined;
    MSG_RESET_STATE: undefined;
    PLAY_TREAT_DIALOGUE: { npcId: number; dialogueId: number };
  }
}
