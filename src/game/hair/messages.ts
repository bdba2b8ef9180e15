/**
 * Adds the hair messages to `Messages`; the empty export makes the block an augmentation.
 */
export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_HAIR_CUT_OVER: undefined;
    MSG_HAIR_STYLE_CHANGE: { styleId: number } | undefined | undefined;
    MSG_HAIR_STYLE_NEW: { itemId: number };
  }
}
