/**
 * Adds a message without data to `Messages`; the empty export makes this a module, so the
 * declaration merges.
 */
export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_REFRESH_MILLIONAIRE_GRID: undefined;
  }
}
