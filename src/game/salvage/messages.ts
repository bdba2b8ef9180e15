export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    BEGIN_SALVAGE: number;
    CLOSE_SALVAGE: undefined;
  }
}
