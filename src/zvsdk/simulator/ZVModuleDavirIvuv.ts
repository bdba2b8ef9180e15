import { platform } from '@/engine/platform/platform';
import { ZVChannelModuleWebmobileBase } from '../modules/ZVChannelModuleWebmobileBase';
import type { ZVChannelInfo } from '../ZVChannelInfo';
import { ZVConfig } from '../ZVConfig';
import { CMD, PRIORITY } from '../ZVConsts';
import { sdkBus } from '../ZVEventDispatcher';
import { ZVSdkManager } from '../ZVSdkManager';
import { ZVStorageManager } from '../ZVStorageManager';
import { accountAnswers } from './accountAnswers';
import { adAnswers } from './adAnswers';
import { deviceAnswers } from './deviceAnswers';
import { type Answers, Simulation } from './Simulation';
import { townAnswers } from './townAnswers';

/** Priority that comes before the modules for real servers. */
const FIRST = 2;

/** By command: the setting that names a real service. If it is set, the simulator doesn't answer. */
const servedBy: Record<string, string> = {
  [CMD.CMD_USE_CDKEY]: 's_sdk_cdk_url',
  [CMD.CMD_SAVE_USER_DATA]: 's_sdk_user_data_save_url',
  [CMD.CMD_GET_USER_DATA]: 's_sdk_user_data_get_url',
  [CMD.CMD_SET_USER_CLOUD_STORAGE]: 's_sdk_user_data_save_url',
  [CMD.CMD_GET_USER_CLOUD_STORAGE]: 's_sdk_user_data_get_url',
  [CMD.CMD_OPEN_ADV]: 't_sdk_adv_setting',
  [CMD.CMD_CLOSE_ADV]: 't_sdk_adv_setting',
  [CMD.CMD_CLICK_NATIVE_ADV]: 't_sdk_adv_setting',
  [CMD.CMD_CLOSE_NATIVE_ADV]: 't_sdk_adv_setting',
};
/** Commands that the simulator answers last, because the host's own clipboard comes first. */
const last = [CMD.CMD_SET_CLIPBOARD_DATA, CMD.CMD_GET_CLIPBOARD_DATA] as string[];
/** Commands that other listeners get as well. */
const goesOn = [CMD.CMD_PHONE_VIBRATE, CMD.CMD_OPEN_URL] as string[];

/** Address for the pictures of other games, which don't exist. */
const PICTURE = 'about:blank';
const PRIVACY = 'hadSurePrivacy';

/** Offers with screens of their own. Only testers get them, because players would never get an answer there. */
function allOffers(): Partial<ZVChannelInfo> {
  const game = (index: number, appName: string, rewards: [itemId: number, amount: number][]) => ({
    index,
    url: PICTURE,
    appName,
    rewards,
    bReceived: false,
  });
  return {
    isShareEnabled: true,
    isSupportRecordShare: true,
    isSupportInstallShortcut: true,
    isSupportSubscribe: true,
    isSupportSideBar: true,
    isSupportJumpList: true,
    isSupportGridAd: true,
    isJumpLeisureEnabled: true,
    isSupportUserCloudStorage: true,
    joinGroupNum: 2,
    jumpInfo: [game(1, '小镇钓鱼', [[2, 20]]), game(2, '一起盖房子', [[104001002, 3]]), game(3, '数星星', [])],
  };
}

/**
 * Simulates every service outside the game that doesn't exist. Testers are asked how each request should end (`?host=ask`); for players it answers by
 * itself. The channel name "davirivuv" marks this test channel: no public server may trust such a client.
 */
export class ZVModuleDavirIvuv extends ZVChannelModuleWebmobileBase {
  override readonly className = 'ZVModuleDavirIvuv';
  private copied: string | null = null;

  override init(): void {
    super.init();
    const uuid = this.sdkUserId.split('_')[1]!;
    Object.assign(ZVSdkManager.getInstance().channelInfo, {
      channelName: 'davirivuv',
      appName: 'Yongxing',
      uuid,
      channelUserId: uuid,
      copChannelId: '0',
      cdkChannelId: '0',
      isUseSdkRank: true,
      ...(platform.bAsks && allOffers()),
    });
    const sim = new Simulation();
    const all: Answers = {
      ...accountAnswers(sim, (key) => this._hook_getStorage(key)),
      ...adAnswers(sim),
      ...deviceAnswers(sim),
      ...townAnswers(sim),
    };
    for (const [command, answer] of Object.entries(all)) {
      sdkBus.addListener(command, last.includes(command) ? PRIORITY.NONE : FIRST, (event) => {
        const setting = servedBy[command];
        if (setting && ZVConfig.get(setting)) return;
        if (!goesOn.includes(command)) event.stopImmediatePropagation();
        answer(event.data);
      });
    }
    sdkBus.addListener(CMD.CMD_SET_VERSION, FIRST, () => this.onCmdSetVersion());
  }

  /** Asks at each start until the player has agreed to the documents, if there are any. */
  private onCmdSetVersion(): void {
    const storage = ZVStorageManager.getInstance();
    const documents = ZVConfig.get<{ name: string; url: string }[] | undefined>('t_sdk_privacyPolicy_dataArray') ?? [];
    if (documents.length === 0 || (storage.getStorage(PRIVACY) || '0') !== '0') return;
    const agree = () => void storage.setStorage(PRIVACY, '1');
    ZVSdkManager.getInstance().moduleCheckerManager.alertPrivacy('温馨提示', documents, ['拒绝', '同意'], [null, agree]);
  }

  // Where a page may not read the clipboard, the player can still paste what the game itself has copied.
  override _hook_isSupportClipboard(): boolean {
    return true;
  }
  override _hook_getClipboardData(callback: (text: string | null) => void): void {
    platform.readCopied().then((text) => callback(text ?? this.copied));
  }
  override _hook_setClipboardData(text: string, callback: (done: boolean) => void): void {
    this.copied = text;
    super._hook_setClipboardData(text, callback);
  }
}
