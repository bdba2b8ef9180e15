/**
 * Declares the message that tells the washing line to refresh, without data.
 */
export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_DOUDIZHU_WARORDER_REFRESH: undefined;
  }
}
