export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    /** The host has accepted a gift code, and its items are in the bag. */
    MSG_HOST_CODE_PAID: undefined;
    MSG_SHARE_VIDEO_FAIL: undefined;
    MSG_SHARE_VIDEO_SUCCESS: undefined;
  }
}
