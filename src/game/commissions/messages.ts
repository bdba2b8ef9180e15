export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_REFRESH_CHARACTERBOOK: undefined;
    MSG_TRUST_REFRESH_ALL: undefined;
  }
}
