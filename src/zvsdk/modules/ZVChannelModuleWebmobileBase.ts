import { platform } from '@/engine/platform/platform';
import { ZVChannelModuleBase } from './ZVChannelModuleBase';

/** The channel module for a plain web page. */
export class ZVChannelModuleWebmobileBase extends ZVChannelModuleBase {
  readonly className: string = 'ZVChannelModuleWebmobileBase';

  _hook_getStorage(key: string): string | null {
    return platform.storage.get(key);
  }
  _hook_setStorage(key: string, value: string | null): void {
    if (value === null) platform.storage.remove(key);
    else platform.storage.set(key, value);
  }
  _hook_isSupportClipboard(): boolean {
    return false;
  }
  _hook_getClipboardData(callback: (text: string | null) => void): void {
    callback(null);
  }
  _hook_setClipboardData(text: string, callback: (done: boolean) => void): void {
    platform.copyText(text).then(callback, () => callback(false));
  }
}
