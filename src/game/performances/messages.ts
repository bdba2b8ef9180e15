export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    /** The street belongs to the player again. */
    MSG_PERFORM_OVER: undefined;
  }
}
