export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_BUY_GENERAL_SHOP_ITEM: number;
    MSG_SHOP_BUY_SUCCESSED: { shopId: number };
  }
}
