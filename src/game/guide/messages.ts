export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_END_GUIDE: number;
    MSG_GUIDE_END: { id: number };
    MSG_GUIDE_POINT: { id: string };
  }
}
