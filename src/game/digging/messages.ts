/**
 * Adds the detector's pulse, which carries no data, to the known messages. The empty export makes
 * this a module, so the declaration merges.
 */
export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_EXPOSE_TREASURE: undefined;
  }
}
