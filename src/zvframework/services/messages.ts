/*
 * Adds the messages that carry the host's answers to the `Messages` interface of `MsgHandler`,
 * giving each name the type of its data. Nothing here runs: these are only types, which tell what
 * to expect but don't check what a host really sends. The import makes this a module, so that
 * `declare module` extends `MsgHandler` instead of declaring it anew.
 */
import type { BaseChannelInfo, RankUser } from './mgrSdk';

/** The answer to a request about a rank board. `code`: 1 for success. */
interface RankAnswer {
  code: number;
  rankId: string;
  uid: string;
  /** The caller's own text, which comes back unchanged. */
  userData: string;
}
interface AnotherGame {
  index: number;
  url: string;
  appName: string;
  /**
   * Pairs of item and amount: [[12, 3]] means three of item 12.
   */
  rewards?: [itemId: number, amount: number][];
  bReceived?: boolean;
}
/**
 * Shared by the messages for a payment and a pre-payment, so a change here affects both.
 */
interface Payment {
  bSuccessful: boolean;
  payId: string;
}

/** Messages with the answers of the host. */
declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_SDK_ADV_VALID_COUNT: { video: number };
    /**
     * `undefined` marks a message without data, so a listener learns only that it was sent.
     */
    MSG_SDK_ADV_VALID_COUNT_REFRESH: undefined;
    MSG_SDK_APP_SHARE_RESULT: { code?: number };
    MSG_SDK_BASE_CHANNEL_INFO_CHANGED: { baseChannelInfo: BaseChannelInfo };
    MSG_SDK_CHANNEL_INFO_RESULT: undefined;
    MSG_SDK_CLICK_NATIVE_ADV_RESULT: object;
    MSG_SDK_CLOSE_NATIVE_ADV_RESULT: object;
    MSG_SDK_COVER_LOCAL_STORAGE: { data: string };
    MSG_SDK_GET_CLIPBOARD_DATA_RESULT: { bSuccessful: boolean; clipboardData: string };
    MSG_SDK_GET_RANK_INFO_RESULT: { seasonIndex?: number };
    MSG_SDK_GET_SHORTCUT_STATE_RESULT: { code?: number };
    MSG_SDK_GET_USER_CLOUD_STORAGE_REAULT: { bSuccess: boolean; storage: string };
    MSG_SDK_INSTALL_SHORTCUT_RESULT: { bSuccessful: boolean };
    /**
     * `rewards` is unknown here, so its shape must be checked before use, unlike the typed pairs
     * in `AnotherGame`.
     */
    MSG_SDK_JUMP_OTHER_GAME_REWARD_RESULT: { bSuccessful: boolean; rewards?: unknown };
    MSG_SDK_MODIFY_SCORE_RANK: { code: number; info?: { rankid?: string; uids?: string[] } };
    MSG_SDK_OPEN_ADV_RESULT: { code: number; msg?: string; userData?: string };
    MSG_SDK_OPEN_JUMP_RESULT: { code: number; type?: string; jumpInfo?: AnotherGame[] };
    MSG_SDK_OPEN_NATIVE_ADV_RESULT: { code?: number; advId?: string; nativeData?: object; userData?: string };
    MSG_SDK_PAY_RESULT: Payment;
    MSG_SDK_PRE_PAY_RESULT: Payment;
    MSG_SDK_RECORD_GAME_VIDEO_RESULT: { bSuccessful: boolean; msg: unknown; action: unknown };
    MSG_SDK_SET_USER_CLOUD_STORAGE_REAULT: { bSuccess: boolean; msg?: string; userData?: string };
    MSG_SDK_SHARE_RESULT: { bSuccessful: boolean };
    MSG_SDK_SHARE_VIDEO_RESULT: { bSuccessful: boolean };
    MSG_SDK_USER_IS_LOGIN_RESULT: undefined;
    MSG_SDK_USER_LOGIN_RESULT: { bSuccessful: boolean };
    MSG_SDK_USE_CDK_SUCCESSFUL: { items: { itemId: number; amount: number }[] };
    MSG_SDK_WX_GZH_ENTER: object;
    SDK_ADD_SUBSCRIBE_RESULT: { code?: number; userData?: string };
    SDK_CHECK_TIME_CHANGE_RESULT: { serverTime: number };
    SDK_GET_CHANNEL_USERID_RESULT: { channelUserId?: string };
    /**
     * The list may be missing whatever `code` says, so it must be tested before it is read.
     */
    SDK_GET_RANK_USER_INFO_LIST_RESULT: RankAnswer & { userInfoList?: Record<string, RankUser> };
    SDK_GET_RANK_USER_INFO_RESULT: RankAnswer & { userInfo?: RankUser };
    /**
     * The values of `info` are texts. Convert them before adding, since '9' + 1 gives '91'.
     */
    SDK_GET_RANK_USER_NUM: RankAnswer & { rankIds?: string[]; info?: Record<string, string> };
    SDK_GET_USER_EMAIL_RESULT: { code: number; userData: string; msg?: string; emailData?: unknown };
    SDK_GET_USER_INFO_BY_ID_LIST_IN_RANK_RESULT: RankAnswer & { userInfoList?: Record<string, RankUser> };
    SDK_LAUNCH_REWARD_RESULT: { code?: number };
    SDK_QUERY_SHARE_RESULT: { code: number; count?: number };
    SDK_REPORT_USER_INFO_IN_RANK_RESULT: RankAnswer & { userInfo?: RankUser };
    SDK_SEND_EMAIL_TO_USER_RESULT: { code: number; userData: string; msg?: string };
    SDK_UPDATE_RANK_USER_DATA_RESULT: RankAnswer;
  }
}
