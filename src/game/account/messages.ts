/**
 * As a module, this adds a message without data to `Messages`.
 */
export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_RECEIVE_SEASON_REWARD: undefined;
  }
}
