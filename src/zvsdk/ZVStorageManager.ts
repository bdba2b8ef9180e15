import { CMD } from './ZVConsts';
import { sdkBus } from './ZVEventDispatcher';

/** Texts that outlive the run, kept by whichever channel module answers; what this run wrote is known in any case. */
export class ZVStorageManager {
  private static instance: ZVStorageManager | null = null;
  private readonly cacheStorage = new Map<string, string | null>();

  static getInstance(): ZVStorageManager {
    ZVStorageManager.instance ??= new ZVStorageManager();
    return ZVStorageManager.instance;
  }

  getStorage(key: string): string | null {
    const value = sdkBus.dispatchWithReturn(CMD.CMD_SDK_GET_STORAGE, { key }) as string | null;
    if (value === null) return this.cacheStorage.get(key) ?? null;
    this.cacheStorage.set(key, value);
    return value;
  }
  /** `null` clears the key. */
  setStorage(key: string, value: string | null): void {
    this.cacheStorage.set(key, value);
    if (!sdkBus.dispatch(CMD.CMD_SDK_SET_STORAGE, { key, data: value })) console.warn('ZVStorageManager.setStorage 未找到实现！');
  }
}
