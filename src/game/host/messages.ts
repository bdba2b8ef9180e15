export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    /** What a code of the host has brought is the player's. */
    MSG_HOST_CODE_PAID: undefined;
    MSG_SHARE_VIDEO_FAIL: undefined;
    MSG_SHARE_VIDEO_SUCCESS: undefined;
  }
}
