import { ZVConfig } from '../ZVConfig';
import { CMD, PRIORITY } from '../ZVConsts';
import { sdkBus } from '../ZVEventDispatcher';
import { ZVSdkManager } from '../ZVSdkManager';
import { ZVStorageManager } from '../ZVStorageManager';
import { ZVTools } from '../ZVTools';
import { ZVModuleBase } from './ZVModuleBase';

/** Gives the SDK what only the host has: storage, clipboard and a lasting user id. */
export abstract class ZVChannelModuleBase extends ZVModuleBase {
  sdkUserId = '';
  isNewUser = false;

  override init(): void {
    super.init();
    sdkBus.addListener(CMD.CMD_SDK_GET_STORAGE, PRIORITY.NONE, (event) => event.setReturnValue(this._hook_getStorage(event.data.key)));
    sdkBus.addListener(CMD.CMD_SDK_SET_STORAGE, PRIORITY.NONE, (event) => {
      event.stopImmediatePropagation();
      this._hook_setStorage(event.data.key, event.data.data);
    });
    sdkBus.addListener(CMD.CMD_SDK_GET_CLIPBOARD_DATA, PRIORITY.NONE, (event) => {
      event.stopImmediatePropagation();
      this._hook_getClipboardData(event.data.finishCallback);
    });
    sdkBus.addListener(CMD.CMD_SDK_SET_CLIPBOARD_DATA, PRIORITY.NONE, (event) => {
      event.stopImmediatePropagation();
      this._hook_setClipboardData(event.data.data, event.data.finishCallback);
    });
    sdkBus.addListener(CMD.CMD_SDK_IS_SUPPORT_CLIPBOARD, PRIORITY.NONE, (event) => event.setReturnValue(this._hook_isSupportClipboard()));
    this.genSdkUserId();
    const { channelInfo } = ZVSdkManager.getInstance();
    channelInfo._sdkUserId = this.sdkUserId;
    channelInfo.isNewUser = this.isNewUser;
  }

  genSdkUserId(): void {
    const storage = ZVStorageManager.getInstance();
    const key = `mUserId_${ZVConfig.getText('s_sdk_vastlog_game_id')}`;
    this.sdkUserId = storage.getStorage(key) ?? '';
    this.isNewUser = !this.sdkUserId;
    if (!this.isNewUser) return;
    this.sdkUserId = [ZVConfig.getText('s_sdk_cop_game_id'), ZVTools.createRandomUserId(), ZVConfig.getText('s_sdk_cop_channel_id')].join('_');
    storage.setStorage(key, this.sdkUserId);
  }

  abstract _hook_getStorage(key: string): string | null;
  /** `null` deletes the key. Throws an error if the storage is full. */
  abstract _hook_setStorage(key: string, value: string | null): void;
  abstract _hook_isSupportClipboard(): boolean;
  abstract _hook_getClipboardData(callback: (text: string | null) => void): void;
  abstract _hook_setClipboardData(text: string, callback: (done: boolean) => void): void;
}
