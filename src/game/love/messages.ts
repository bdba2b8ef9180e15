export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    /** The player would like to know whether his guest eats there. */
    MSG_ASK_GUEST: { interactiveName: string };
    MSG_RESET_QIYUE_STATE: undefined;
    MSG_RESET_STATE: undefined;
    PLAY_TREAT_DIALOGUE: { npcId: number; dialogueId: number };
  }
}
