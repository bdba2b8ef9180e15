export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_HOUSE_MOVING_IN_CODE_RIGHT: undefined;
    MSG_HOUSE_MOVING_IN_CODE_WRONG: undefined;
    MSG_HOUSE_MOVING_IN_CORRIDOR: undefined;
    MSG_HOUSE_MOVING_IN_HOUSE: undefined;
    MSG_HOUSE_MOVING_IN_HOUSE_FROM_CORRIDOR: { floor: number };
    MSG_HOUSE_MOVING_IN_OUT_FROM_LIFT: undefined;
  }
}
