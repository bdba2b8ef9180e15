export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_DRAGON_BOAT_TAKE_REWARD: undefined;
  }
}
