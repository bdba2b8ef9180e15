export {};

type RiverId = number;

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    BEGIN_SALVAGE: RiverId;
    CLOSE_SALVAGE: undefined;
  }
}
