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

/** Switches that can turn a feature of the channel off, never on. */
const switches = {
  isJumpLeisureEnabled: 'i_sdk_moreWonderful_mode',
  isSupportInstallShortcut: 'i_sdk_installShortcut_mode',
  isSupportRecommendationBtn: 'i_sdk_moregame_mode',
  isSupportJumpList: 'i_sdk_jumplist_mode',
  isSupportVibrate: 'i_sdk_phone_vibrate',
  isSupportOpenUrl: 'i_sdk_support_open_url',
  isSupportRecordShare: 'i_sdk_support_record_share',
} as const;

/** What the channel offers and who the user is. The fields go to the game under their names, in this order. */
export class ZVChannelInfo {
  readonly waits = new ZVWaitTool();
  channelName = 'default';
  _sdkUserId = '';
  isSupportColorSign = false;

  readonly result = {
    copInfo: '{}',
    cardType: 0,
    isThirdExit: false,
    isAbout: false,
    payInfo: {} as Record<string, { price: number }>,
    isMoreGame: false,
    isZVMoreGame: false,
    uuid: '',
    sdcardPath: '',
    packageVersion: '',
    copChannelId: '',
    zvsdkVersion: '',
    isShowUrlAdIcon: false,
    cdkChannelId: '',
    isPayEnabled: false,
    isShareEnabled: false,
    isUseSdkRank: false,
    isSupportRecordShare: false,
    isSupportInstallShortcut: false,
    isSupportClipboardData: false,
    isSupportFindMinigames: false,
    findMinigamesImageUrl: '',
    isSupportRecommendationBtn: false,
    isSupportJumpList: false,
    is4399Watermark: false,
    appName: '',
    jumpInfo: [] as JumpEntry[],
    channelUserId: '',
    referenceBannerHeight: DEFAULT_REFERANCE_BANNER_HEIGHT,
    isNewUser: true,
    loginDays: 0,
    isSupportPasterAdv: false,
    gameLanguage: '',
    isSupportChannelMoreGameBox: false,
    isSupportChannelBlockAd: false,
    isSupportSubscribe: false,
    isSupportGridAd: false,
    isSupportVideoRank: false,
    isSupportFavoriteGuide: false,
    isSupportFollowOfficialAccount: false,
    customerServiceInfo: undefined as unknown,
    appIdOrPkgName: '',
    isSupportContentSecurityCheck: false,
    isJumpLeisureEnabled: false,
    isSupportVibrate: true,
    isSupportOpenUrl: false,
    isSupportJumpInfoVideoType: false,
    isSupportUserCloudStorage: false,
  };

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

  toResponseData(): object {
    const { result } = this;
    result.referenceBannerHeight = ZVConfig.get<number | undefined>('i_sdk_adv_reference_banner_height') ?? result.referenceBannerHeight;
    for (const [field, key] of Object.entries(switches)) {
      const name = field as keyof typeof switches;
      result[name] = result[name] && ZVConfig.getNumber(key) !== 0;
    }
    const jumpInfo = result.jumpInfo.flatMap((entry) => {
      if (entry.index && entry.url)
        return [
          { index: entry.index, url: entry.url, rewards: entry.rewards ?? [], bReceived: entry.bReceived ?? false, appName: entry.appName ?? '' },
        ];
      console.warn('ZVChannelInfo.toResponseData jump data error!', entry);
      return [];
    });
    return { ...result, appName: result.appName.toLowerCase(), jumpInfo, customerServiceInfo: ZVConfig.get('t_customer_service_info') };
  }

  toBaseChannelInfoData(): object {
    const age = ZVConfig.get<string>('s_sdk_age_level_info');
    return {
      gameName: ZVConfig.get('s_game_name'),
      gameId: '1',
      gameLanguage: this.result.gameLanguage,
      channelName: this.channelName,
      appName: this.result.appName,
      isShowLicenceInfo: ZVConfig.getNumber('i_sdk_licence_info_mode') === 1,
      licenceInfo: (ZVConfig.get<string | undefined>('s_sdk_licence_info') ?? '').replaceAll('/n', '\n'),
      isShowAgeLevelInfo: ZVConfig.getNumber('i_sdk_age_level_info_mode') !== 0,
      isStartGameByTouch: ZVConfig.getNumber('i_sdk_start_game_by_touch') === 1,
      isSupportUserCloudStorage: this.result.isSupportUserCloudStorage,
      ...(age && { ageLevelInfo: age }),
    };
  }
}
