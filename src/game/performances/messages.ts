export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    /** The scene is over, and the player can act again. */
    MSG_PERFORM_OVER: undefined;
  }
}
