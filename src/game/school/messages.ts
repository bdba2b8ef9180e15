/**
 * Adds a message without data to the shared `Messages` interface.
 */
export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_REFRESH_LEARN: undefined;
  }
}
