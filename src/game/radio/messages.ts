export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_CRAZY_CATTLE: number;
    MSG_NEW_INFOR_REFRESH: undefined;
  }
}
