/**
 * Adds a message without payload to the shared message types.
 */
export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_FALL_COLLAPSE_OVER: undefined;
  }
}
