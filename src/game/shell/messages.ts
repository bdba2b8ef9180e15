export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_FLY_TO_SAVE_POINT: undefined;
    MSG_RECORD_MOVE_CDK_EXCHANGE: undefined;
    MSG_RECORD_MOVE_REQUEST: undefined;
    MSG_RECORD_MOVE_TAKED: undefined;
    MSG_RECORD_MOVE_VERIFY: undefined;
  }
}
