/**
 * Adds a message without data; the empty export lets the declaration extend `Messages`.
 */
export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_WARDEN_CHANGED: undefined;
  }
}
