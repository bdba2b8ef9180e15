export {};

type Gained = string;
type OrderId = number;

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_EXP_CHANGED: Gained;
    /** The player reached a bed to which a tap had sent them. */
    MSG_FARM_BED_REACHED: undefined;
    MSG_FARM_ORDER_REFRESH: OrderId;
    MSG_REFRESH_FARM_LIST: undefined;
    MSG_REFRESH_FARM_LIST_ACTIVE_CELL: undefined;
  }
}
