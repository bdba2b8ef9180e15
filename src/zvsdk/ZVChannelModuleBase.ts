/*
 * Connects the storage and clipboard commands of the SDK bus to hooks that a subclass implements
 * for its host, and gives the user a lasting id. `init` registers the listeners, then reads or
 * creates the id and copies it with the new-user flag into the shared channel info.
 */
import { platform } from '@/engine/platform/platform';
import { ZVConfig } from './ZVConfig';
import { CMD, PRIORITY } from './ZVConsts';
import { sdkBus } from './ZVEventDispatcher';
import { ZVModuleBase } from './ZVModuleBase';
import { ZVSdkManager } from './ZVSdkManager';
import { ZVStorageManager } from './ZVStorageManager';

const letters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';
/** Only letters and digits: servers take no other sign in a user id. */
export const createRandomUserId = (): string => Array.from({ length: 22 }, () => letters[Math.floor(platform.random() * letters.length)]).join('');

/** Lends the SDK what only the host has: storage, clipboard and a lasting user id. */
export abstract class ZVChannelModuleBase extends ZVModuleBase {
  sdkUserId = '';
  isNewUser = false;

  override init(): void {
    super.init();
    // Storage answers at once through the event's return value, while the clipboard commands hand
    // their callback to the hook, which may answer later.
    sdkBus.addListener(CMD.CMD_SDK_GET_STORAGE, PRIORITY.NONE, (event) => event.setReturnValue(this._hook_getStorage(event.data.key as string)));
    sdkBus.addListener(CMD.CMD_SDK_SET_STORAGE, PRIORITY.NONE, (event) => {
      event.stopImmediatePropagation();
      this._hook_setStorage(event.data.key as string, event.data.data as string | null);
    });
    sdkBus.addListener(CMD.CMD_SDK_GET_CLIPBOARD_DATA, PRIORITY.NONE, (event) => {
      event.stopImmediatePropagation();
      this._hook_getClipboardData(event.data.finishCallback);
    });
    sdkBus.addListener(CMD.CMD_SDK_SET_CLIPBOARD_DATA, PRIORITY.NONE, (event) => {
      event.stopImmediatePropagation();
      this._hook_setClipboardData(event.data.data as string, event.data.finishCallback);
    });
    sdkBus.addListener(CMD.CMD_SDK_IS_SUPPORT_CLIPBOARD, PRIORITY.NONE, (event) => event.setReturnValue(this._hook_isSupportClipboard()));
    this.genSdkUserId();
    const info = ZVSdkManager.getInstance().channelInfo;
    // `genSdkUserId` has to run before this, or the empty initial id would be copied.
    info._sdkUserId = this.sdkUserId;
    info.result.isNewUser = this.isNewUser;
  }

  genSdkUserId(): void {
    const storage = ZVStorageManager.getInstance();
    // The game id in the key keeps the ids of several games apart if they share one storage.
    const key = `mUserId_${ZVConfig.get('s_sdk_vastlog_game_id')}`;
    this.sdkUserId = storage.getStorage(key) ?? '';
    // A missing id and an empty one both count as a new user.
    this.isNewUser = !this.sdkUserId;
    if (!this.isNewUser) return;
    this.sdkUserId = `${ZVConfig.get('s_sdk_cop_game_id')}_${createRandomUserId()}_${ZVConfig.get('s_sdk_cop_channel_id')}`;
    // Stored right away, so that the next start finds the same id and no longer reports a new
    // user.
    storage.setStorage(key, this.sdkUserId);
  }

  abstract _hook_getStorage(key: string): string | null;
  abstract _hook_setStorage(key: string, value: string | null): void;
  abstract _hook_isSupportClipboard(): boolean;
  abstract _hook_getClipboardData(callback: (text: string | null) => void): void;
  abstract _hook_setClipboardData(text: string, callback: (done: boolean) => void): void;
}
