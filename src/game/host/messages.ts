export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    /** The items for a code of the host are in the player's bag. */
    MSG_HOST_CODE_PAID: undefined;
    MSG_SHARE_VIDEO_FAIL: undefined;
    MSG_SHARE_VIDEO_SUCCESS: undefined;
  }
}
