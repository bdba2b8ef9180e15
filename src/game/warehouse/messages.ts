export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_MOVE_ITEM_TO_WAREHOUSE: number;
  }
}
