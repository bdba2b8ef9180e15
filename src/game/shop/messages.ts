export {};

type NpcShopId = number;

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_BUY_GENERAL_SHOP_ITEM: NpcShopId;
    MSG_SHOP_BUY_SUCCESSED: { shopId: number };
  }
}
