export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_SET_UP_STAFF_CHANGE: undefined;
  }
}
