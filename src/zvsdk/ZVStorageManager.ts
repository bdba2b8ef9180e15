import { perRun } from './perRun';
import { CMD } from './ZVConsts';
import { sdkBus } from './ZVEventDispatcher';
import { ZVLog } from './ZVLog';

/** Texts that outlive the run. A channel module stores them; what this run wrote can be read even without one. */
export class ZVStorageManager {
  static readonly getInstance = perRun(() => new ZVStorageManager());
  private readonly cacheStorage = new Map<string, string | null>();

  getStorage(key: string): string | null {
    const value = sdkBus.dispatchWithReturn(CMD.CMD_SDK_GET_STORAGE, { key }) as string | null;
    ZVLog.inner('ZVStorageManager.getStorage', key, value?.length);
    if (value === null) return this.cacheStorage.get(key) ?? null;
    this.cacheStorage.set(key, value);
    return value;
  }
  /** `null` deletes the key. Returns false if the text won't outlive the run, because the storage is full or missing. */
  setStorage(key: string, value: string | null): boolean {
    ZVLog.inner('ZVStorageManager.setStorage', key, value?.length);
    this.cacheStorage.set(key, value);
    const kept = sdkBus.dispatch(CMD.CMD_SDK_SET_STORAGE, { key, data: value });
    if (!kept) console.warn('ZVStorageManager.setStorage 未找到实现！', key);
    return kept;
  }

  /** Reads an object that was stored as a text. It is empty if there is none, or if it can't be read. */
  getRecord<T extends object>(key: string): Partial<T> {
    try {
      return (JSON.parse(this.getStorage(key) ?? '{}') as Partial<T> | null) ?? {};
    } catch (error) {
      console.warn('ZVStorageManager.getRecord', key, error);
      return {};
    }
  }
  setRecord(key: string, record: object): boolean {
    return this.setStorage(key, JSON.stringify(record));
  }
}
