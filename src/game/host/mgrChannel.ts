import { cfg } from '@/cfg';
import { COP_DB_ID, ITEM_REASON_DB_ID } from '@/cfgIds';
import { platform } from '@/engine/platform/platform';
import { films } from '@/kit/filmMark';
import { theWorld } from '@/world/actors/theWorld';
import { feastDay } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { Manager } from '@/zvframework/Manager';
import { type Messages, MsgHandler } from '@/zvframework/MsgHandler';
import { mapOf } from '@/zvframework/tools/shape';
import { DialogBase } from '@/zvframework/view/DialogBase';

/** 元 for sharing a video. */
const SHARE_GOLD = 20;
/** 元 for a shortcut on the desktop. */
const SHORTCUT_GOLD = 50;

interface ChannelRecord {
  /** Whether the reward for the shortcut has been paid. */
  bShortCutReward: boolean;
  /** Whether the player has turned off the recording of their days. */
  bNoFilms?: boolean;
  /** The real day of the last subscription, by kind. */
  subscribed: Record<string, number>;
}
/** 1: a reminder for the next day; 2: news of the game. */
type Notice = '1' | '2';
const REMINDER: Notice = '1';
const nothing: ChannelRecord = { bShortCutReward: false, subscribed: mapOf(0) };

/** The channel's abilities, as it reports them, and the rewards for using them. */
export class mgrChannel extends Manager {
  static override readonly RECORD_KEY = 'channel';
  static record = nothing;

  static _channelName = '';
  static copChannelId = '0';
  static cdkChannelId = '0';
  static _isSupportInstallShortcut = false;
  static _isInstallShortcutHasPrompt = false;
  static _isSupportClipboardData = false;
  static _isSupportRecordShare = false;
  static _isSupportSubscribe = false;
  static _isSupportJoinGroup = false;
  static _isSupportSideBar = false;
  static _isJumpLeisureEnabled = false;
  static _is4399Watermark = false;
  private static bShare = false;
  private static bJumpList = false;
  private static bGrids = false;

  static override onLoad(): void {
    super.onLoad();
    mgrChannel.loadRecord();
    MsgHandler.registerListeners(mgrChannel, {
      MSG_SDK_SHARE_VIDEO_RESULT: mgrChannel.onShareVideo,
      MSG_SDK_JUMP_OTHER_GAME_REWARD_RESULT: mgrChannel.onJumpReward,
      MSG_SDK_INSTALL_SHORTCUT_RESULT: ({ bSuccessful }) => (bSuccessful ? mgrChannel.onShortcut() : game.mgrTip.showMsgTip('桌面图标没有添上')),
      // 1 means that the shortcut existed already.
      MSG_SDK_GET_SHORTCUT_STATE_RESULT: ({ code }) => code === 1 && mgrChannel.onShortcut(),
      MSG_SDK_SHARE_RESULT: ({ bSuccessful }) => mgrChannel.onShare(bSuccessful),
      MSG_SDK_APP_SHARE_RESULT: ({ code }) => mgrChannel.onShare(code === 1),
      MSG_SDK_WX_GZH_ENTER: () => game.mgrTip.showMsgTip('从公众号来的？欢迎回永兴！'),
      SDK_ADD_SUBSCRIBE_RESULT: mgrChannel.onSubscribe,
    });
  }
  static override loadRecord(): void {
    mgrChannel.record = mgrChannel.read(nothing);
  }
  static override saveRecord(): void {
    game.mgrRecord.setData('channel', mgrChannel.record);
    game.mgrRecord._requestFlush('channel');
  }

  static onChannelInfo(data: Record<string, unknown>): void {
    // Most channels name themselves only in their first message.
    mgrChannel._channelName = String(data.channelName ?? game.mgrSdk.baseChannelInfo.channelName ?? '');
    // The built-in host has no videos. It shows a question in their place, and only to testers.
    films.bRun = mgrChannel._channelName !== 'davirivuv' || platform.bAsks;
    mgrChannel.copChannelId = String(data.copChannelId ?? '0');
    mgrChannel.cdkChannelId = String(data.cdkChannelId ?? '0');
    mgrChannel._isSupportInstallShortcut = Boolean(data.isSupportInstallShortcut);
    mgrChannel._isInstallShortcutHasPrompt = Boolean(data.isInstallShortcutHasPrompt);
    mgrChannel._isSupportClipboardData = Boolean(data.isSupportClipboardData);
    mgrChannel._isSupportRecordShare = Boolean(data.isSupportRecordShare);
    mgrChannel._isSupportSubscribe = Boolean(data.isSupportSubscribe);
    mgrChannel._isSupportJoinGroup = Number(data.joinGroupNum) > 0;
    mgrChannel._isSupportSideBar = Boolean(data.isSupportSideBar);
    mgrChannel._isJumpLeisureEnabled = Boolean(data.isJumpLeisureEnabled);
    mgrChannel._is4399Watermark = Boolean(data.is4399Watermark);
    mgrChannel.bShare = Boolean(data.isShareEnabled);
    mgrChannel.bJumpList = Boolean(data.isSupportJumpList);
    mgrChannel.bGrids = Boolean(data.isSupportGridAd);
  }

  static isTakedInstallShortCutReward(): boolean {
    return mgrChannel.record.bShortCutReward;
  }
  static canUseVideoRecord(): boolean {
    return mgrChannel.haveVideoRecord() && !mgrChannel.record.bNoFilms;
  }
  static setVideoRecord(on: boolean): void {
    mgrChannel.record.bNoFilms = !on;
    mgrChannel.saveRecord();
  }
  static haveVideoRecord(): boolean {
    return game.mgrVideoRecorder.isCopOpenVideoRecord();
  }
  static canShare(): boolean {
    return mgrChannel.bShare;
  }

  // ——— features of the channel, such as links to other games

  /** Whether other games are shown at a place, which counts from 1 in `jump_other_game_switchs`. */
  static canGameInterPush1(place: number): boolean {
    const switches = String(game.mgrCop.get(COP_DB_ID.kjump_other_game_switchs) ?? '').split('|');
    return mgrChannel.bJumpList && switches[place - 1] === '1';
  }
  /** Whether other games are shown in a strip. */
  static canGameInterPush3(): boolean {
    return mgrChannel.bJumpList && game.mgrCop.getNumberValue(COP_DB_ID.kjump_other_game_banner) === 1;
  }
  /** Whether other games are shown in a box. */
  static canGameInterPush4(): boolean {
    return mgrChannel.bGrids && game.mgrCop.getNumberValue(COP_DB_ID.kb_open_game_box_button) === 1;
  }

  static isChannel4399(): boolean {
    return mgrChannel._channelName === '4399';
  }
  /** The test channel imitates the others, but without a watermark. */
  static isWatermarkWanted(): boolean {
    return mgrChannel._is4399Watermark && mgrChannel._channelName !== 'davirivuv';
  }
  static isChannelQQ(): boolean {
    return mgrChannel._channelName === 'qq';
  }

  /** Offers a shortcut on the desktop, then goes on in any case. */
  static tryShowShortCut(next: () => void): void {
    if (!mgrChannel._isSupportInstallShortcut || mgrChannel.isTakedInstallShortCutReward()) next();
    else if (mgrChannel._isInstallShortcutHasPrompt) {
      game.mgrSdk.installShortcut();
      next();
    } else {
      game.mgrTip.alertPrompt2('添加桌面', '添加桌面快捷方式可以快速的找到游戏哦!', '算了', '添加', next, () => {
        game.mgrSdk.installShortcut();
        next();
      });
    }
  }

  /** Gives the reward for trying another game. The dialog with the list of tasks gives its own. */
  private static onJumpReward({ bSuccessful, rewards }: { bSuccessful: boolean; rewards?: unknown }): void {
    if (!bSuccessful || !Array.isArray(rewards) || DialogBase.CUR_VIEWS.vChanelWelfareDialog) return;
    game.mgrBag.giveAndShow(rewards.filter(isReward));
  }

  /** Pays for the shortcut once. Not on the title screen, where no life is loaded. */
  private static onShortcut(): void {
    if (mgrChannel.isTakedInstallShortCutReward() || !theWorld.current) return;
    mgrChannel.record.bShortCutReward = true;
    mgrChannel.saveRecord();
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, SHORTCUT_GOLD, ITEM_REASON_DB_ID.shortcut);
    game.mgrTip.addGotItemTip(ItemConst.ITEM_ID_GOLD, SHORTCUT_GOLD);
  }

  private static onShare(bSuccessful: boolean): void {
    game.mgrTip.showMsgTip(bSuccessful ? '分享成功' : '没有分享出去');
    // A friend may have joined through an earlier share.
    if (bSuccessful) game.mgrSdk.queryShare();
  }

  /** Whether the player can subscribe: once, or once a day for the reminder. */
  static canSubscribe(kind: Notice): boolean {
    const day = mgrChannel.record.subscribed[kind];
    const bTold = kind === REMINDER ? day === feastDay() : day !== undefined;
    return mgrChannel._isSupportSubscribe && !bTold && game.mgrSdk.getCopNumberValueByKey(`subscribe${kind}`) === 1;
  }
  private static onSubscribe({ code, userData }: Messages['SDK_ADD_SUBSCRIBE_RESULT']): void {
    game.mgrTip.showMsgTip(code === 1 ? '订阅成功' : '没有订阅上');
    if (code !== 1) return;
    mgrChannel.record.subscribed[userData || REMINDER] = feastDay();
    mgrChannel.saveRecord();
  }

  private static onShareVideo({ bSuccessful }: { bSuccessful: boolean }): void {
    if (bSuccessful) {
      const { mgrBag, mgrTip } = game;
      mgrTip.showMsgTip('录屏分享成功');
      if (mgrBag.getItemAmount(ItemConst.ITEM_ID_VIDEO_SHARE_COUNT) >= 1) {
        mgrBag.addItemAmount(ItemConst.ITEM_ID_VIDEO_SHARE_COUNT, -1, ITEM_REASON_DB_ID.videoShared);
        mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, SHARE_GOLD, ITEM_REASON_DB_ID.videoShared);
        mgrTip.addGotItemTip(ItemConst.ITEM_ID_GOLD, SHARE_GOLD);
      }
    } else game.mgrTip.showMsgTip('没有分享出去');
    MsgHandler.sendMsg(bSuccessful ? 'MSG_SHARE_VIDEO_SUCCESS' : 'MSG_SHARE_VIDEO_FAIL');
  }
}

const isReward = (pair: unknown): pair is [itemId: number, amount: number] =>
  Array.isArray(pair) && cfg.get_item_template_db(pair[0]) !== undefined && Number.isInteger(pair[1]) && pair[1] > 0;

declare module '@/zvframework/game' {
  interface Game {
    mgrChannel: typeof mgrChannel;
  }
}
