import { platform } from '@/engine/platform/platform';
import { game } from '@/zvframework/game';
import { type Message, MsgHandler } from '@/zvframework/MsgHandler';
import { PATIENCE } from '@/zvframework/slot';
import { Timer } from '@/zvframework/Timer';
import { ZVConfig } from '@/zvsdk/ZVConfig';
import { CMD } from '@/zvsdk/ZVConsts';
import type { Answer } from './mgrNative';
import { RECORD_STATUS } from './mgrVideoRecorder';
import * as olderHost from './olderHost';

type Fields = Record<string, unknown>;
export interface BaseChannelInfo {
  gameName: string;
  channelName?: string;
  ageLevelInfo?: string;
  /** "18" shows the 18 badge, anything else the 16 one. */
  ageLevelMin?: string;
  isShowAgeLevelInfo?: boolean;
  isShowLicenceInfo?: boolean;
  licenceInfo?: string;
}
/** An entry of a rank board: found by `uid`, ordered by `score`. */
export interface RankUser extends Fields {
  uid: string;
  score: string;
  rank?: string;
}
export interface Mail {
  userIds: string[];
  content: string;
  title?: string;
  bOfficial?: boolean;
}

/** The recorder's new state after each answer of the host; null leaves it unchanged. */
const recorded: Record<number, RECORD_STATUS | null> = {
  1: RECORD_STATUS.RECORDING,
  2: null,
  3: RECORD_STATUS.RECORDING,
  4: RECORD_STATUS.RECORD_FINISH,
};
/** Whether the host uses the commands of an earlier version. */
const isOlderHost = (): boolean => ZVConfig.getNumber('i_sdk_older_commands') === 1;
const ok = (data: Fields): boolean => data.code === 1;

/** Turns codes into numbers, and fields of rank boards into texts, because some services write them the other way round. */
function asWritten(data: Fields): void {
  if (typeof data.code === 'string') data.code = Number(data.code);
  const { userInfo, userInfoList } = data;
  for (const entry of [userInfo, ...Object.values(userInfoList ?? {})] as (Fields | null | undefined)[])
    for (const field of ['uid', 'score', 'rank']) if (typeof entry?.[field] === 'number') entry[field] = String(entry[field]);
}

/** Answers that are passed on as messages. The payload is the answer's data, or what the function makes of it. */
const forwarded: Record<string, [message: Message, payload?: (data: Fields) => object]> = {
  [CMD.CMD_OPEN_ADV_RESULT]: ['MSG_SDK_OPEN_ADV_RESULT'],
  [CMD.CMD_OPEN_NATIVE_ADV_RESULT]: ['MSG_SDK_OPEN_NATIVE_ADV_RESULT'],
  [CMD.CMD_CLICK_NATIVE_ADV_RESULT]: ['MSG_SDK_CLICK_NATIVE_ADV_RESULT'],
  [CMD.CMD_CLOSE_NATIVE_ADV_RESULT]: ['MSG_SDK_CLOSE_NATIVE_ADV_RESULT'],
  [CMD.CMD_ADV_VALID_COUNT]: ['MSG_SDK_ADV_VALID_COUNT'],
  [CMD.CMD_PAY_RESULT]: ['MSG_SDK_PAY_RESULT', (data) => ({ bSuccessful: ok(data), payId: data.payId })],
  [CMD.CMD_PRE_PAY_RESULT]: ['MSG_SDK_PRE_PAY_RESULT', (data) => ({ bSuccessful: ok(data), payId: data.payId })],
  [CMD.CMD_SHARE_GAME_VIDEO_RESULT]: ['MSG_SDK_SHARE_VIDEO_RESULT', (data) => ({ bSuccessful: ok(data) })],
  [CMD.CMD_SHARE_RESULT]: ['MSG_SDK_SHARE_RESULT', (data) => ({ ...data, bSuccessful: ok(data) })],
  [CMD.CMD_INSTALL_SHORTCUT_RESULT]: ['MSG_SDK_INSTALL_SHORTCUT_RESULT', (data) => ({ ...data, bSuccessful: ok(data) })],
  [CMD.CMD_GET_SHORTCUT_STATE_RESULT]: ['MSG_SDK_GET_SHORTCUT_STATE_RESULT'],
  [CMD.CMD_APP_SHARE_RESULT]: ['MSG_SDK_APP_SHARE_RESULT'],
  [CMD.CMD_WX_GZH_ENTER]: ['MSG_SDK_WX_GZH_ENTER'],
  [CMD.CMD_ADD_SUBSCRIBE_RESULT]: ['SDK_ADD_SUBSCRIBE_RESULT'],
  [CMD.CMD_JUMP_OTHER_GAME_REWARD_RESULT]: ['MSG_SDK_JUMP_OTHER_GAME_REWARD_RESULT', (data) => ({ bSuccessful: ok(data), rewards: data.rewards })],
  [CMD.CMD_OPEN_JUMP_RESULT]: ['MSG_SDK_OPEN_JUMP_RESULT'],
  [CMD.CMD_GET_CLIPBOARD_DATA_RESULT]: [
    'MSG_SDK_GET_CLIPBOARD_DATA_RESULT',
    (data) => ({ bSuccessful: ok(data), clipboardData: data.clipboardData }),
  ],
  [CMD.CMD_CHECK_TIME_CHANGE_RESULT]: ['SDK_CHECK_TIME_CHANGE_RESULT'],
  [CMD.CMD_LAUNCH_REWARD_RESULT]: ['SDK_LAUNCH_REWARD_RESULT'],
  [CMD.CMD_QUERY_SHARE_RESULT]: ['SDK_QUERY_SHARE_RESULT'],
  [CMD.CMD_RANKLIST_GET_USER_INFO_BY_ID_RESULT]: ['SDK_GET_RANK_USER_INFO_RESULT'],
  [CMD.CMD_RANKLIST_GET_USER_INFO_BY_LIST_RESULT]: ['SDK_GET_RANK_USER_INFO_LIST_RESULT'],
  [CMD.CMD_RANKLIST_GET_USER_NUM_RESULT]: ['SDK_GET_RANK_USER_NUM'],
  [CMD.CMD_RANKLIST_REPORT_USER_INFO_RESULT]: ['SDK_REPORT_USER_INFO_IN_RANK_RESULT'],
  [CMD.CMD_RANKLIST_MODIFY_SCORE_BY_ARRAY_RESULT]: ['MSG_SDK_MODIFY_SCORE_RANK'],
  [CMD.CMD_RANKLIST_UPDATE_USER_DATA_RESULT]: ['SDK_UPDATE_RANK_USER_DATA_RESULT'],
  [CMD.CMD_RANKLIST_GET_USER_INFO_BY_ID_LIST_RESULT]: ['SDK_GET_USER_INFO_BY_ID_LIST_IN_RANK_RESULT'],
  [CMD.CMD_RANKLIST_GET_BASE_INFO_RESULT]: ['MSG_SDK_GET_RANK_INFO_RESULT'],
  [CMD.CMD_GET_CHANNEL_USERID_RESULT]: ['SDK_GET_CHANNEL_USERID_RESULT'],
  [CMD.CMD_SEND_EMAIL_TO_USER_RESULT]: ['SDK_SEND_EMAIL_TO_USER_RESULT'],
  [CMD.CMD_GET_USER_EMAIL_RESULT]: ['SDK_GET_USER_EMAIL_RESULT'],
  // Listeners know these two by their misspelt names.
  [CMD.CMD_GET_USER_CLOUD_STORAGE_RESULT]: ['MSG_SDK_GET_USER_CLOUD_STORAGE_REAULT', (data) => ({ bSuccess: ok(data), storage: data.data ?? '' })],
  [CMD.CMD_SET_USER_CLOUD_STORAGE_RESULT]: [
    'MSG_SDK_SET_USER_CLOUD_STORAGE_REAULT',
    (data) => ({ bSuccess: ok(data), msg: data.msg, userData: data.userData }),
  ],
  [CMD.CMD_COVER_LOCAL_STORAGE]: ['MSG_SDK_COVER_LOCAL_STORAGE'],
};

/** The game's only access to its host: calls become commands, and answers become messages. */
export class mgrSdk {
  /** "0" while the player is unknown. */
  static uuid = '0';
  static nickName = '';
  static openId: string | undefined;
  static bUserIsLogin = false;
  static bWhiteUser = false;
  static baseChannelInfo: BaseChannelInfo = { gameName: '' };
  static tiktokGroupNum = 0;
  static bShowStatisticsInfo = false;
  static DEBUG = false;
  private static bCloudStorage = false;
  /** Gift codes whose answer can still come in time. */
  private static codesAwaited = 0;
  /** Gift codes whose answer is overdue: it hadn't come when another code was sent. */
  private static codesOverdue = 0;
  /** Answers to gift codes so far, as texts. */
  private static readonly codeAnswers = new Set<string>();
  private static codeWaits: Timer | null = null;

  static readonly parseRequestToZvsdk5 = olderHost.parseRequestToZvsdk5;
  static readonly parseResponseToZvsdk6 = olderHost.parseResponseToZvsdk6;
  static readonly getZvsdk5CmdByZvsdk6CmdForRequest = olderHost.getZvsdk5CmdByZvsdk6CmdForRequest;
  static readonly getZvsdk6CmdByZvsdk5CmdForResponse = olderHost.getZvsdk6CmdByZvsdk5CmdForResponse;
  static readonly getZvsdk5TypeStrByZvsdk6AdvId = olderHost.getZvsdk5TypeStrByZvsdk6AdvId;

  /** Called before the connection to the host opens: otherwise the first answer would have no listener. */
  static init(): void {
    MsgHandler.registerListeners(mgrSdk, { MSG_NATIVE_CALLBACK: mgrSdk.onAnswer });
  }

  /** Sends a command. Returns whether the host has accepted it: only then can an answer come. */
  static sendMsgToSdk(request: { cmd: string; data?: object }): boolean {
    const said = isOlderHost() ? mgrSdk.parseRequestToZvsdk5(request) : request;
    return (game.mgrNative.callNative('sendMsgToSdk', said) as { ret?: boolean } | undefined)?.ret === true;
  }
  private static send(cmd: string, data: object = {}): boolean {
    return mgrSdk.sendMsgToSdk({ cmd, data });
  }

  private static onAnswer({ responseData }: { responseData: Answer }): void {
    const answer = isOlderHost() ? mgrSdk.parseResponseToZvsdk6(responseData) : responseData;
    const { cmd = '' } = answer;
    const data = answer.data ?? {};
    asWritten(data);
    const own = mgrSdk.reactions[cmd];
    if (own) own(data);
    const forward = forwarded[cmd];
    if (forward) MsgHandler.sendMsg(forward[0], (forward[1]?.(data) ?? data) as never);
  }

  /** Functions of this class that handle answers, before these are passed on as messages. */
  private static readonly reactions: Record<string, (data: Fields) => void> = {
    [CMD.CMD_CHANNEL_INFO_RESULT]: (data) => {
      mgrSdk.uuid = String(data.uuid || '0');
      mgrSdk.openId = data.channelUserId ? String(data.channelUserId) : undefined;
      // A player without a name gets one with the last digits of their number.
      mgrSdk.nickName = String(data.nickName || `打工人${mgrSdk.uuid.slice(-4)}`);
      mgrSdk.bCloudStorage = Boolean(data.isSupportUserCloudStorage);
      mgrSdk.tiktokGroupNum = Number(data.joinGroupNum) || 0;
      game.mgrCop.onReceiveSdkCop(data.copInfo as string | undefined);
      game.mgrChannel.onChannelInfo(data);
      MsgHandler.sendMsg('MSG_SDK_CHANNEL_INFO_RESULT');
    },
    [CMD.CMD_COP_INFO_RESULT]: (data) => game.mgrCop.onReceiveSdkCop(data.copInfo as string | undefined),
    [CMD.CMD_GET_BASE_CHANNEL_INFO_RESULT]: (data) => {
      mgrSdk.baseChannelInfo = data as unknown as BaseChannelInfo;
      MsgHandler.sendMsg('MSG_SDK_BASE_CHANNEL_INFO_CHANGED', { baseChannelInfo: mgrSdk.baseChannelInfo });
    },
    [CMD.CMD_CHANGE_PATCH_INFO]: (data) => mgrSdk.onChangePatchInfo(data),
    [CMD.CMD_USE_CDKEY_RESULT]: (data) => mgrSdk.sdkback_useCdkey(data),
    [CMD.CMD_RECORDER_GAME_VIDEO_RESULT]: (data) => mgrSdk.sdkback_recorderGameVideoResult(data),
    [CMD.CMD_CHECKDEBUG_WHITEUSER_RESULT]: (data) => {
      mgrSdk.bWhiteUser = Boolean(data.isWhiteUser);
    },
    [CMD.CMD_USER_LOGIN_RESULT]: (data) => {
      if (ok(data)) mgrSdk.bUserIsLogin = true;
      MsgHandler.sendMsg('MSG_SDK_USER_LOGIN_RESULT', { bSuccessful: ok(data) });
    },
    [CMD.CMD_USER_IS_LOGIN_RESULT]: (data) => {
      mgrSdk.bUserIsLogin = ok(data);
      MsgHandler.sendMsg('MSG_SDK_USER_IS_LOGIN_RESULT');
    },
  };

  static sdkback_useCdkey(data: Fields): void {
    mgrSdk.codeWaits?.stop();
    game.mgrTip.closeWaitingDialog();
    if (data.message) game.mgrTip.showMsgTip(String(data.message));
    const answer = JSON.stringify(data);
    // Hosts repeat their answers, but a code pays only once. So an overdue code accepts only an answer that hasn't come before.
    if (mgrSdk.codesAwaited > 0) mgrSdk.codesAwaited--;
    else if (mgrSdk.codesOverdue > 0 && !mgrSdk.codeAnswers.has(answer)) mgrSdk.codesOverdue--;
    else return;
    mgrSdk.codeAnswers.add(answer);
    if (Number(data.code) !== 1) return;
    const goods = [data.data ?? []].flat() as ({ goodsid?: unknown; count?: unknown } | null)[];
    MsgHandler.sendMsg('MSG_SDK_USE_CDK_SUCCESSFUL', {
      items: goods.map((one) => ({ itemId: Number(one?.goodsid), amount: Number(one?.count) })),
    });
  }

  /** Called with the answer to a recording command. Code 2, a pause, leaves the recorder's state unchanged. */
  static sdkback_recorderGameVideoResult({ code, msg, action }: Fields): void {
    const bSuccessful = Number(code) in recorded;
    const status = bSuccessful ? recorded[Number(code)] : RECORD_STATUS.PRE_RECORD;
    if (status) game.mgrVideoRecorder.setRecordStatus(status);
    console.log(bSuccessful ? '视频录制动作成功:' : '视频录制动作失败:', action);
    MsgHandler.sendMsg('MSG_SDK_RECORD_GAME_VIDEO_RESULT', { bSuccessful, msg, action });
  }

  /** Sets which list of updates the host reads at the next start: the testers' or everybody's. */
  static onChangePatchInfo({ bTest }: Fields): void {
    platform.storage.set('patch_file_name', bTest === true ? 'patch_info_test.json' : '');
    mgrSdk.send(CMD.CMD_CHANGE_PATCH_INFO_RESULT, { code: 1 });
  }

  // ——— start
  static setVersion(): void {
    mgrSdk.send(CMD.CMD_SET_VERSION);
  }
  static getBaseChannelInfo(): void {
    mgrSdk.send(CMD.CMD_GET_BASE_CHANNEL_INFO);
  }
  static checkTimeChange(): void {
    mgrSdk.send(CMD.CMD_CHECK_TIME_CHANGE);
  }

  // ——— ads and features of the channel
  static openAdv(advId: string, userData: string, tag?: string): boolean {
    return mgrSdk.send(CMD.CMD_OPEN_ADV, { advId, userData, tag });
  }
  static closeAdv(advId: string): void {
    mgrSdk.send(CMD.CMD_CLOSE_ADV, { advId });
  }
  static clickNativeAdv(advId: string, userData: string, tag?: string): void {
    mgrSdk.send(CMD.CMD_CLICK_NATIVE_ADV, { advId, userData, tag });
  }
  static closeNativeAdv(advId: string, userData: string): void {
    mgrSdk.send(CMD.CMD_CLOSE_NATIVE_ADV, { advId, userData });
  }
  static openPay(payId: string): void {
    mgrSdk.send(CMD.CMD_OPEN_PAY, { payId, userData: '' });
  }
  static useCdk(code: string): void {
    game.mgrTip.showLoadingTip('useCdk');
    if (!mgrSdk.codeWaits?.isRunning()) {
      mgrSdk.codesOverdue += mgrSdk.codesAwaited;
      mgrSdk.codesAwaited = 0;
    }
    mgrSdk.codesAwaited++;
    mgrSdk.codeWaits?.stop();
    // Uncovers the screen if no answer comes in time. A late answer still brings its items.
    mgrSdk.codeWaits = Timer.callLater(PATIENCE, () => {
      game.mgrTip.closeWaitingDialog();
      game.mgrTip.showMsgTip('兑换码还没有回音，到了会给你');
    });
    mgrSdk.send(CMD.CMD_USE_CDKEY, { userId: mgrSdk.uuid, cdkStr: code, channelId: game.mgrChannel.cdkChannelId });
  }
  static openShare(): void {
    mgrSdk.send(CMD.CMD_OPEN_SHARE);
  }
  static queryShare(): void {
    mgrSdk.send(CMD.CMD_QUERY_SHARE);
  }
  static shareGameVideo(): void {
    mgrSdk.send(CMD.CMD_SHARE_GAME_VIDEO);
  }
  /** `number`: from 1 to `tiktokGroupNum`. */
  static joinGroup(number: number): void {
    mgrSdk.send(CMD.CMD_JOIN_GROUP, { number });
  }
  /** Opens the host's side bar. Starting the game from there brings a reward. */
  static navigateLaunchRewardScene(): void {
    mgrSdk.send(CMD.CMD_LAUNCH_REWARD);
  }
  static openReview(): void {
    mgrSdk.send(CMD.CMD_OPEN_REVIEW);
  }
  static addSubscribe(kind: string): void {
    mgrSdk.send(CMD.CMD_ADD_SUBSCRIBE, { kind, userData: kind });
  }
  /** Asks the channel for its list of other games, or opens one of them. */
  static openJump(gameId: string, type: 'reward' | 'list'): void {
    mgrSdk.send(CMD.CMD_OPEN_JUMP, { gameIndex: gameId, type });
  }
  static jumpOtherGame(index: number | string, type: 'reward'): void {
    mgrSdk.send(CMD.CMD_JUMP_OTHER_GAME, { gameIndex: index, type });
  }
  /** Shows a block of other games that the host draws itself. `x`, `y`: its position on the screen, from 0 to 1. */
  static openGrid(x: number, y: number, name: string, type: string): void {
    mgrSdk.send(CMD.CMD_OPEN_GRID_AD, { style: { x, y }, type, userData: name });
  }
  static closeGrid(name: string, type: string): void {
    mgrSdk.send(CMD.CMD_CLOSE_GRID_AD, { type, userData: name });
  }
  static followOfficialAccount(): void {
    mgrSdk.send(CMD.CMD_FOLLOW_OFFICIAL_ACCOUNT);
  }
  static openMoreWonderful(): void {
    mgrSdk.send(CMD.CMD_JUMP_LEISURE_SUBJECT);
  }
  static openAdvancedSetting(): void {
    mgrSdk.send(CMD.CMD_OPEN_ADVANCED_SETTING);
  }
  static recordGameVideo(action: string, isRecordVideo?: true, durationTime?: number): void {
    mgrSdk.send(CMD.CMD_RECORDER_GAME_VIDEO, { action, isRecordVideo, durationTime });
  }
  static installShortcut(): void {
    mgrSdk.send(CMD.CMD_INSTALL_SHORTCUT);
  }

  // ——— the user
  static userLogin(): void {
    mgrSdk.send(CMD.CMD_USER_LOGIN);
  }
  static userIsLogin(): void {
    mgrSdk.send(CMD.CMD_USER_IS_LOGIN);
  }
  static getClipboardData(): void {
    mgrSdk.send(CMD.CMD_GET_CLIPBOARD_DATA);
  }
  static setClipboardData(clipboardData: string): void {
    mgrSdk.send(CMD.CMD_SET_CLIPBOARD_DATA, { clipboardData });
  }
  static isSupportCloudStorage(): boolean {
    return mgrSdk.bCloudStorage;
  }
  static getUserCloudStorage(): void {
    mgrSdk.send(CMD.CMD_GET_USER_CLOUD_STORAGE);
  }
  static setUserCloudStorage(data: string, userData: string): void {
    mgrSdk.send(CMD.CMD_SET_USER_CLOUD_STORAGE, { data, userData });
  }

  // ——— rank boards and mail
  static getUserInfoByIdInRank(rankId: string, uid: string, userData = ''): void {
    mgrSdk.send(CMD.CMD_RANKLIST_GET_USER_INFO_BY_ID, { rankId, uid, userData });
  }
  static getUserInfoListByRankId(rankId: string, rangeIds: string[], userData = ''): void {
    mgrSdk.send(CMD.CMD_RANKLIST_GET_USER_INFO_BY_LIST, { rankId, rangeIds, userData });
  }
  static getUserInfoByIdListInRank(rankId: string, uids: string[], userData = ''): void {
    mgrSdk.send(CMD.CMD_RANKLIST_GET_USER_INFO_BY_ID_LIST, { rankId, uids, userData });
  }
  static getUserNumInRank(rankIds: string[], userData = ''): void {
    mgrSdk.send(CMD.CMD_RANKLIST_GET_USER_NUM, { rankIds, userData });
  }
  static reportUserInfoInRank(rankId: string, userInfo: RankUser, userData = ''): void {
    mgrSdk.send(CMD.CMD_RANKLIST_REPORT_USER_INFO, { rankId, userInfo, userData });
  }
  static requireAddUserScore(rankid: string, uid: string, delta: number): void {
    mgrSdk.send(CMD.CMD_RANKLIST_MODIFY_SCORE_BY_ARRAY, { info: { rankid, uids: [uid], scores: [delta] } });
  }
  static updateRankUserData(rankId: string, uids: string[], userInfos: RankUser[], userData = ''): void {
    mgrSdk.send(CMD.CMD_RANKLIST_UPDATE_USER_DATA, { rankId, uids, userInfos, userData });
  }
  static getRankBaseInfo(): void {
    mgrSdk.send(CMD.CMD_RANKLIST_GET_BASE_INFO);
  }
  static getChannelUserId(): void {
    mgrSdk.send(CMD.CMD_GET_CHANNEL_USERID);
  }
  static sendEmailToUser(mail: Mail, userData: string): void {
    mgrSdk.send(CMD.CMD_SEND_EMAIL_TO_USER, { mail, userData });
  }
  static getUserEmail(userId: string, userData: string): void {
    mgrSdk.send(CMD.CMD_GET_USER_EMAIL, { userId, userData });
  }

  static getCopNumberValueByKey(key: string): number {
    return game.mgrCop.getNumberValue(key);
  }

  // ——— statistics: lists whose first element names the kind
  static postVastlog(record: readonly (string | number)[]): void {
    mgrSdk.send(CMD.CMD_VASTLOG_SERVER, record);
  }
  static statisOnStageStart(name: string, reason = ''): void {
    const record = ['gameLevelStart', name, reason];
    mgrSdk.postVastlog(record);
    MsgHandler.sendMsg('MSG_STATIS_STAGE_START', record);
  }
  static statisOnStageEnd(name: string, pass: number, reason = ''): void {
    const record = ['gameLevelComplete', name, pass, reason];
    mgrSdk.postVastlog(record);
    MsgHandler.sendMsg('MSG_STATIS_STAGE_END', record);
  }
  static statisOnItemBought(shopId: number, amount: number, place = ''): void {
    mgrSdk.postVastlog(['itemBuy', shopId, amount, place]);
  }
  static statisOnBuyAction(name: string, shopId: string, stage: number): void {
    mgrSdk.postVastlog(['buyAction', name, shopId, stage]);
  }
  static statisCommonEvent(id: number, ...texts: (string | number)[]): void {
    mgrSdk.postVastlog(['commonEvent', id, ...texts]);
  }
  static statisVideoPointEvent(id: string | number, stage: 1 | 2): void {
    mgrSdk.postVastlog(['videoPoint', id, stage]);
  }
  /** Returns the guide that a new player follows, and its step; '' for none. */
  static getGuideParam(): string {
    const { activeGuideId, activeGuideStep } = game.mgrGuide;
    return activeGuideId ? `${activeGuideId}_${activeGuideStep}` : '';
  }
  static statisOnAddItemAmount(itemId: number, delta: number, reason: string): void {
    if (mgrSdk.getCopNumberValueByKey('b_open_statics_item') === 0) return;
    const record = ['coinChange', String(itemId), delta > 0 ? '1' : '0', String(Math.abs(delta)), reason, mgrSdk.getGuideParam()];
    if (mgrSdk.DEBUG) console.log('mgrSdk:statisOnAddItemAmount(itemId)', itemId, ' amountDelta: ', delta, 'reason: ', reason);
    mgrSdk.postVastlog(record);
    MsgHandler.sendMsg('MSG_STATIS_ITEM', record);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrSdk: typeof mgrSdk;
  }
}
