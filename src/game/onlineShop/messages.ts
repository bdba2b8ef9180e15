export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_REFRESH_EXPRESS_INFO: undefined;
  }
}
