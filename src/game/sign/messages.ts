export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_OBTAINED_SIGN_REWARD_SUCCESS: undefined;
  }
}
