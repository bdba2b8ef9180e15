/**
 * Adds two messages with their payloads to `Messages`; the empty export makes this a module, so
 * the declaration extends the existing one.
 */
export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_BASE_ATTRI_EXP_CHANGED: { attriId: number };
    MSG_DIAMOND_FLY_END: undefined;
  }
}
