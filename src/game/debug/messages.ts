export {};

/** The name of a key with its modifiers, such as `q` or `ctrl_q`. */
type Pressed = string;

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_CHANGE_RANDOMNORMAL: undefined;
    MSG_NETWORK_RESPONSE: undefined;
    MSG_ON_KEY_DOWN: Pressed;
    MSG_ON_KEY_HELD: Pressed;
    MSG_ON_KEY_UP: Pressed;
    MSG_SHOW_POINT_DEBUG_INFO: { state: unknown };
  }
}
