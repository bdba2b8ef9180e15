export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    /** Sent when the player asks the guest whether she would eat at this place. */
    MSG_ASK_GUEST: { interactiveName: string };
    MSG_RESET_QIYUE_STATE: undefined;
    MSG_RESET_STATE: undefined;
    PLAY_TREAT_DIALOGUE: { npcId: number; dialogueId: number };
  }
}
