export {};

/** The item that was moved; 0 for several at once. */
type ItemId = number;

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_MOVE_ITEM_TO_WAREHOUSE: ItemId;
  }
}
