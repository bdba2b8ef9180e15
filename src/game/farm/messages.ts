export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_EXP_CHANGED: string;
    MSG_FARM_ORDER_REFRESH: number;
    MSG_REFRESH_FARM_LIST: undefined;
    MSG_REFRESH_FARM_LIST_ACTIVE_CELL: undefined;
  }
}
