export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_SHARE_VIDEO_FAIL: undefined;
    MSG_SHARE_VIDEO_SUCCESS: undefined;
  }
}
