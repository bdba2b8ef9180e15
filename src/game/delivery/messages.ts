export {};

/** Id of an order; 0 for all. */
type OrderId = number;

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_DELIVERY_ADD_NEW_ORDER: OrderId;
    MSG_DELIVERY_ORDER_CHANGED: OrderId;
    MSG_DELIVERY_REJECT_ORDER: OrderId;
    MSG_DELIVERY_REMOVE_ORDER: OrderId;
    /** The player's new title as a rider. */
    MSG_DELIVERY_RISES: string;
  }
}
