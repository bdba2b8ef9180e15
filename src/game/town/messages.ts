/**
 * The empty export makes this a module, so the declaration below extends `Messages`.
 */
export {};

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_CLOTH_CHANGE: undefined;
    MSG_DOUYIN_SIDE_STATE_REFRESH: undefined;
    MSG_HIDE_GAME_UI: undefined;
    MSG_ROLE_EMOTE_CHANGE: undefined;
    MSG_SHOW_GAME_UI: undefined;
  }
}
