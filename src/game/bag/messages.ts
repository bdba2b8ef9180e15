export {};

type ItemId = number;

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_FEED_PET: { petId: number; itemId?: number };
    MSG_FEED_STRAY_CAT: ItemId | undefined;
    /** `bMoved`: the items only changed between bag and warehouse. */
    MSG_ITEM_AMOUNT_CHANGED: { itemId: number; amount: number; bMoved?: true };
    MSG_ITEM_INFO_CHANGED: { itemId: number };
    MSG_QUICK_POCKET_CHANGE: undefined;
  }
}
