import { ZVConfig } from './ZVConfig';
import { DEFAULT_REFERANCE_BANNER_HEIGHT } from './ZVConsts';
import { ZVWaitTool } from './ZVWaitTool';

export interface JumpEntry {
  index: number | string;
  url: string;
  rewards: unknown[];
  bReceived: boolean;
  appName: string;
}

/** Fields that the game gets, in this order. */
const told = [
  'copInfo',
  'cardType',
  'isThirdExit',
  'isAbout',
  'payInfo',
  'isMoreGame',
  'isZVMoreGame',
  'uuid',
  'sdcardPath',
  'packageVersion',
  'copChannelId',
  'zvsdkVersion',
  'isShowUrlAdIcon',
  'cdkChannelId',
  'isPayEnabled',
  'isShareEnabled',
  'isUseSdkRank',
  'isSupportRecordShare',
  'isSupportInstallShortcut',
  'isSupportClipboardData',
  'isSupportFindMinigames',
  'findMinigamesImageUrl',
  'isSupportRecommendationBtn',
  'isSupportJumpList',
  'is4399Watermark',
  'appName',
  'jumpInfo',
  'channelUserId',
  'referenceBannerHeight',
  'isNewUser',
  'loginDays',
  'isSupportPasterAdv',
  'gameLanguage',
  'isSupportChannelMoreGameBox',
  'isSupportChannelBlockAd',
  'isSupportSubscribe',
  'isSupportGridAd',
  'isSupportVideoRank',
  'isSupportFavoriteGuide',
  'isSupportFollowOfficialAccount',
  'customerServiceInfo',
  'appIdOrPkgName',
  'isSupportContentSecurityCheck',
  'isJumpLeisureEnabled',
  'isSupportVibrate',
  'isSupportOpenUrl',
  'isSupportJumpInfoVideoType',
  'isSupportUserCloudStorage',
  'isSupportSideBar',
  'isInstallShortcutHasPrompt',
  'joinGroupNum',
] as const;

/** Online switches that can turn a feature of the channel off, but never on. */
const switches = {
  isJumpLeisureEnabled: 'i_sdk_moreWonderful_mode',
  isSupportInstallShortcut: 'i_sdk_installShortcut_mode',
  isSupportRecommendationBtn: 'i_sdk_moregame_mode',
  isSupportJumpList: 'i_sdk_jumplist_mode',
  isSupportVibrate: 'i_sdk_phone_vibrate',
  isSupportOpenUrl: 'i_sdk_support_open_url',
  isSupportRecordShare: 'i_sdk_support_record_share',
} as const;

/** What the channel offers, and who the user is. A channel module fills it in, and the game gets it once it is complete. */
export class ZVChannelInfo {
  readonly waits = new ZVWaitTool();

  // ——— the user and the device
  channelName = 'default';
  appName = '';
  gameLanguage = '';
  uuid = '';
  /** Game id, 22 random characters and channel id, joined by "_". */
  _sdkUserId = '';
  isNewUser = true;
  loginDays = 0;
  channelUserId = '';
  copChannelId = '';
  cdkChannelId = '';
  appIdOrPkgName = '';
  packageVersion = '';
  zvsdkVersion = '';
  sdcardPath = '';
  cardType = 0;
  equipmentModel = '';
  platformVersionMessage = '';
  osVersionMessage = '';
  getChannelOpenIdFunc: (() => string) | null = null;

  // ——— online parameters, prices, further games
  copInfo = '{}';
  payInfo: Record<string, { price: number | string }> = {};
  jumpInfo: JumpEntry[] = [];
  referenceBannerHeight = DEFAULT_REFERANCE_BANNER_HEIGHT;
  findMinigamesImageUrl = '';

  // ——— features of the channel
  isPayEnabled = false;
  isShareEnabled = false;
  isUseSdkRank = false;
  isShowUrlAdIcon = false;
  isThirdExit = false;
  isAbout = false;
  isMoreGame = false;
  isZVMoreGame = false;
  is4399Watermark = false;
  isJumpLeisureEnabled = false;
  isSupportRecordShare = false;
  isSupportClipboardData = false;
  isSupportInstallShortcut = false;
  isSupportFindMinigames = false;
  isSupportRecommendationBtn = false;
  isSupportJumpList = false;
  isSupportPasterAdv = false;
  isSupportChannelMoreGameBox = false;
  isSupportChannelBlockAd = false;
  isSupportSubscribe = false;
  isSupportColorSign = false;
  isSupportGridAd = false;
  isSupportVideoRank = false;
  isSupportFavoriteGuide = false;
  isSupportFollowOfficialAccount = false;
  isSupportContentSecurityCheck = false;
  isSupportVibrate = true;
  isSupportOpenUrl = false;
  isSupportJumpInfoVideoType = false;
  /** Whether the host has a side bar from which the game can be started. */
  isSupportSideBar = false;
  /** Whether the host itself asks the player before it puts something on the desktop. */
  isInstallShortcutHasPrompt = false;
  /** Number of fan groups that the player can join. */
  joinGroupNum = 0;

  private bCloud = false;
  /** Whether saves reach other devices: the channel does it, or a service has an address. */
  get isSupportUserCloudStorage(): boolean {
    return this.bCloud || ZVConfig.getText('s_sdk_user_data_save_url') !== '';
  }
  set isSupportUserCloudStorage(bCloud: boolean) {
    this.bCloud = bCloud;
  }

  get customerServiceInfo(): unknown {
    return ZVConfig.get('t_customer_service_info');
  }

  isReady(): boolean {
    return this.waits.ok();
  }
  getPreparationFlags(): string[] {
    return this.waits.getConditionMap();
  }
  addPreparationFlag(name: string): void {
    this.waits.addCondition(name);
  }
  removePreparationFlag(name: string): void {
    this.waits.removeCondition(name);
  }

  toResponseData(): Record<string, unknown> {
    this.referenceBannerHeight = ZVConfig.get<number | undefined>('i_sdk_adv_reference_banner_height') ?? this.referenceBannerHeight;
    for (const [name, key] of Object.entries(switches) as [keyof typeof switches, string][]) this[name] &&= ZVConfig.getNumber(key) !== 0;
    const data: Record<string, unknown> = Object.fromEntries(told.map((name) => [name, this[name]]));
    return { ...data, appName: this.appName.toLowerCase(), jumpInfo: this.completeJumps() };
  }

  toBaseChannelInfoData(): object {
    const ageLevelInfo = ZVConfig.getText('s_sdk_age_level_info');
    return {
      gameName: ZVConfig.get('s_game_name'),
      gameId: '1',
      gameLanguage: this.gameLanguage,
      channelName: this.channelName,
      appName: this.appName,
      isShowLicenceInfo: ZVConfig.getNumber('i_sdk_licence_info_mode') === 1,
      licenceInfo: ZVConfig.getText('s_sdk_licence_info').replaceAll('/n', '\n'),
      isShowAgeLevelInfo: ZVConfig.getNumber('i_sdk_age_level_info_mode') !== 0,
      isStartGameByTouch: ZVConfig.getNumber('i_sdk_start_game_by_touch') === 1,
      isSupportUserCloudStorage: this.isSupportUserCloudStorage,
      ...(ageLevelInfo && { ageLevelInfo }),
    };
  }

  private completeJumps(): JumpEntry[] {
    return this.jumpInfo.flatMap((entry) => {
      const { index, url, rewards = [], bReceived = false, appName = '' } = entry;
      if (index && url) return [{ index, url, rewards, bReceived, appName }];
      console.warn('ZVChannelInfo.toResponseData jump data error!', entry);
      return [];
    });
  }
}
