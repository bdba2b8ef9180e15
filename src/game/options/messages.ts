export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_GUIDE_BEGIN: { id: number; step?: number };
    MSG_SELECT_OPTION: number;
  }
}
