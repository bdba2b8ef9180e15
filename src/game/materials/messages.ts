export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    STEEL_PIPE_CHANGE: undefined;
  }
}
