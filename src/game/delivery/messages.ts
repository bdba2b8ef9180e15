export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_DELIVERY_ADD_NEW_ORDER: number;
    MSG_DELIVERY_ORDER_CHANGED: number;
    MSG_DELIVERY_REJECT_ORDER: number;
    MSG_DELIVERY_REMOVE_ORDER: number;
    /** The title to which a rider has risen. */
    MSG_DELIVERY_RISES: string;
  }
}
