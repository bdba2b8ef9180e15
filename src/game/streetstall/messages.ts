export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_FINISH_STALL: undefined;
    MSG_GENERATE_STALL_NPC: undefined;
    MSG_STALL_ONLINE_RENT_OVER: undefined;
    MSG_STALL_ONLINE_SELL: undefined;
  }
}
