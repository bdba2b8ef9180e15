export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_CHANGE_RANDOMNORMAL: undefined;
    MSG_NETWORK_RESPONSE: undefined;
    MSG_ON_KEY_DOWN: string;
    MSG_ON_KEY_HELD: string;
    MSG_ON_KEY_UP: string;
    MSG_SHOW_POINT_DEBUG_INFO: { state: unknown };
  }
}
