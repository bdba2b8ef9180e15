/**
 * Adds the end-of-stream message, which carries no data; without this export, the declaration
 * would replace the module's types, not extend them.
 */
export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_LIVE_STREAMING_OVER: undefined;
  }
}
