import { ZVConfig } from '../ZVConfig';
import { CMD } from '../ZVConsts';
import { sdkBus } from '../ZVEventDispatcher';
import type { ZVSdkManager } from '../ZVSdkManager';
import { ZVStorageManager } from '../ZVStorageManager';
import { type HttpOptions, ZVTools } from '../ZVTools';
import { encipher } from './encipher';
import { STATIS_UPLOAD_SINGLE_REQUEST_MAX_COUNT } from './statisConsts';

export interface StatisRecord {
  /** Type of the server and of the record, such as "7-3". */
  typeid: string;
  updata: unknown[];
}
interface StatisSave {
  cacheItems: StatisRecord[];
  postVastlogTestMode: boolean;
  postVastlogTestUserId: string | null;
}

/** Limited because the game's save is in the same storage. */
const MAX_STORED_CHARACTERS = 100_000;
/** Without a connection the oldest records are dropped. */
const MAX_WAITING_RECORDS = 1000;

/** Sends records in batches. Without an address, or switched off, it sends and stores nothing. */
export class ZVStatisQueue {
  cacheItems: StatisRecord[] = [];
  bUploading = false;
  vastlogId = '';
  postVastlogTestMode = false;
  postVastlogTestUserId: string | null = null;

  constructor(protected readonly sdk: ZVSdkManager) {}

  get isOn(): boolean {
    return ZVConfig.getNumber('i_sdk_vastlog_mode') !== 0 && this.address !== '';
  }
  private get address(): string {
    return ZVConfig.getText(this.postVastlogTestMode ? 's_sdk_vastlog_test_url' : 's_sdk_vastlog_url');
  }

  _report(typeid: string, updata: unknown[]): void {
    if (ZVConfig.getList('s_sdk_vastlog_close_table_type_ids').some((type) => `${this.vastlogId}-${type}` === typeid)) return;
    sdkBus.dispatch(CMD.CMD_SDK_ON_REPORT_ZVSDK_EVENT, { parameter: { typeid, updata } });
    if (!this.isOn || updata.length === 0) return;
    this.cacheItems.push({ typeid: this.typeInUse(typeid), updata: updata.map((value) => String(value ?? '')) });
    if (this.cacheItems.length > MAX_WAITING_RECORDS) this.cacheItems.shift();
    if (this.cacheItems.length >= STATIS_UPLOAD_SINGLE_REQUEST_MAX_COUNT) this.tryUploadToServer();
  }

  tryUploadToServer(): void {
    if (this.bUploading || this.cacheItems.length === 0 || !this.isOn) return;
    this.bUploading = true;
    const batch = this.cacheItems.splice(0, STATIS_UPLOAD_SINGLE_REQUEST_MAX_COUNT);
    this.saveRecord();
    this.post(batch, (sent) => {
      if (!sent) {
        this.cacheItems = [...batch, ...this.cacheItems];
        this.saveRecord();
      }
      this.bUploading = false;
    });
  }

  /** Sends a record at once and only once, for events while the page is closing. */
  uploadToServerRightNow(typeid: string, updata: unknown[]): void {
    if (this.isOn) this.post([{ typeid: this.typeInUse(typeid), updata }], () => {});
  }

  private typeInUse(typeid: string): string {
    return this.postVastlogTestMode ? typeid.replace(`${this.vastlogId}-`, '1-') : typeid;
  }

  private post(records: StatisRecord[], done: (sent: boolean) => void): void {
    const text = JSON.stringify(records);
    const options: HttpOptions = {
      url: this.address,
      timeoutMillisecond: ZVConfig.getNumber('i_net_timeout'),
      success: () => done(true),
      fail: (reason) => {
        console.warn('ZVStatisManager.post', reason);
        done(false);
      },
    };
    if (ZVConfig.getNumber('i_sdk_vastlog_encrypt') !== 0) this.httpPostEncryption({ ...options, postString: text });
    else ZVTools.httpPost({ ...options, postData: `updata=${text}` });
  }

  /** Encrypts the text with the key from the settings. Without a key it is sent as it is, over https. */
  httpPostEncryption({ postString, ...options }: HttpOptions & { postString: string }): void {
    const secret = ZVConfig.getText('s_sdk_vastlog_cipher_key');
    if (!secret) ZVTools.httpPost({ ...options, postData: `updata=${postString}` });
    else {
      encipher(postString, secret).then(
        (postData) => ZVTools.httpPost({ ...options, postData }),
        (error: Error) => options.fail(error.message),
      );
    }
  }

  // ——— storage between two starts

  private get recordKey(): string {
    return `ZVStatisManager_record_${ZVConfig.getText('s_sdk_vastlog_game_id')}`;
  }
  protected loadRecord(): void {
    const record = ZVStorageManager.getInstance().getRecord<StatisSave>(this.recordKey);
    this.cacheItems = ZVTools.toArray<StatisRecord>(record.cacheItems);
    this.postVastlogTestMode = record.postVastlogTestMode ?? false;
    this.postVastlogTestUserId = record.postVastlogTestUserId ?? null;
  }
  protected saveRecord(): void {
    let room = MAX_STORED_CHARACTERS;
    const newestFirst = [...this.cacheItems].reverse().filter((record) => {
      const size = JSON.stringify(record).length;
      if (size > room) return false;
      room -= size;
      return true;
    });
    const { postVastlogTestMode, postVastlogTestUserId } = this;
    const record: StatisSave = { cacheItems: newestFirst.reverse(), postVastlogTestMode, postVastlogTestUserId };
    ZVStorageManager.getInstance().setRecord(this.recordKey, record);
  }
}
