/**
 * Merges two messages without a payload into `Messages`; the empty export makes this an
 * augmentation.
 */
export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_CLOSE_PHONE: undefined;
    MSG_PHONE_THEME_CHANGED: undefined;
  }
}
