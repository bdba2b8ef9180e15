import { platform } from '@/engine/platform/platform';
import { game } from '../game';
import { MsgHandler } from '../MsgHandler';
import { TimeVersion } from '../TimeVersion';
import { random } from '../tools/random';
import { inShape } from '../tools/shape';
import { time } from '../tools/texts';
import { roleKey } from './recordKeys';
import { type GameRecord, type Part, readJson } from './recordLayouts';
import { isFromNewer, wholeText } from './recordText';
import { replaceRecord } from './replaceRecord';

/** Most characters of JSON that the cloud accepts. */
const MAX_CHARACTERS = 8_000_000;
/** Seconds until the player can upload again, after a success and after a failure. */
const UPLOAD_INTERVALS = { success: 300, fail: 10 } as const;

/**
 * Storage key that is set until the host knows of the player's last decision, such as to begin anew. Until then the cloud's copy doesn't replace this
 * save, even if it got further.
 */
const DECIDED = 'DECIDED_HERE';

interface CloudState {
  _automaticLastTime: number;
  _automaticCd: number;
}

/** The copy of the save that the host keeps for the player. */
export class cloudRecord {
  static bCanWriteCloudRecord = true;
  /** Whether the cloud's copy was compared with this save. Before that, a game that had to begin anew must not replace the copy. */
  static bCompared = false;
  static lastUploadState: keyof typeof UPLOAD_INTERVALS = 'success';
  static lastUploadCloudTime = 0;
  static _automaticLastTime = 0;
  static _automaticCd = 0;
  static _bAutomaticUploadMoringTip = false;
  /** Whether an upload is under way that tells the host of the player's last decision. */
  private static bTells = false;

  static init(): void {
    MsgHandler.registerListeners(cloudRecord, {
      MSG_SDK_COVER_LOCAL_STORAGE: cloudRecord.onSdkCoverLocalStorage,
      MSG_SDK_SET_USER_CLOUD_STORAGE_REAULT: cloudRecord.setUserCloudStorageResult,
    });
    cloudRecord.loadRecordCloudStorage();
  }
  static loadRecordCloudStorage(): void {
    Object.assign(cloudRecord, inShape<CloudState>(game.mgrRecord.getData('cloudRecord'), { _automaticLastTime: 0, _automaticCd: 0 }));
  }
  static setRecordCloudStorage(): void {
    const { _automaticLastTime, _automaticCd } = cloudRecord;
    game.mgrRecord.setData('cloudRecord', { _automaticLastTime, _automaticCd } satisfies CloudState);
    game.mgrRecord._requestFlush('');
  }

  /** Whether the local save got at least as far as the cloud's. Slot 1 decides, and slot 2 if that is a tie. */
  static isLocalRecordLater(cloud: GameRecord, local: GameRecord): boolean {
    for (const [part, role] of [['ROLE1', 1] as const, ['ROLE2', 2] as const]) {
      for (const key of ['day', 'time']) {
        const there = Number(cloud[part][roleKey(key, role)]) || 0;
        const here = Number(local[part][roleKey(key, role)]) || 0;
        if (there !== here) return here > there;
      }
    }
    return true;
  }

  /** Called at the start with the cloud's copy. Keeps the save that got further, and calls `done` once in any case. */
  static receiveCloudRecord(text: string, done: () => void): void {
    cloudRecord.bCanWriteCloudRecord = true;
    if (!text) {
      console.log('云存档没东西');
      cloudRecord.bCompared = true;
      done();
      return;
    }
    try {
      const stored = readJson(text) as Part;
      const cloud = game.mgrRecord.transferRecord2CurrentVersion(stored);
      cloudRecord.bCompared = true;
      if (isFromNewer(stored)) {
        cloudRecord.bCanWriteCloudRecord = false;
        game.mgrTip.alertPrompt(
          '请注意',
          '当前您的游戏版本低于云存档版本,您的存档将不会上传至云存档，请更新游戏版本，更多问题，请咨询官方游戏群',
          '确定',
          done,
        );
      } else if (game.mgrRecord.offerLostLives(cloud)) {
        console.log('有一份存档读不出来，由玩家选择');
        done();
      } else if (platform.storage.get(DECIDED) !== null || cloudRecord.isLocalRecordLater(cloud, game.mgrRecord.sRecord)) {
        console.log('使用本地存档');
        done();
      } else {
        console.log('云存档进行覆盖');
        game.mgrRecord.setWholeSingleRecordDivideKey(cloud, done);
      }
    } catch (error) {
      console.error(error);
      game.mgrSdk.statisCommonEvent(99998, '2');
      done();
    }
  }

  /** Called when the host offers another copy during the game. The player chooses one. */
  static onSdkCoverLocalStorage({ data }: { data: string }): void {
    let cloud: GameRecord;
    try {
      cloud = game.mgrRecord.transferRecord2CurrentVersion(readJson(data) as Part);
    } catch (error) {
      console.error(error);
      game.mgrTip.showMsgTip('覆盖本地存档失败');
      return;
    }
    game.mgrDirector.openDialog('vCloudStorageSelectDialog', {
      cloud,
      local: game.mgrRecord.sRecord,
      fCloud: () => replaceRecord('sdkCoverLocalStorage', cloud, '载入云存档完成'),
      fLocal: () => {
        cloudRecord.decide();
        cloudRecord.upload({ bManual: false });
        game.mgrTip.showMsgTip('选择本地存档');
      },
    });
  }

  /** Remembers that the player wants this save, even if the host's copy got further. The copy counts again once the host knows of this decision. */
  static decide(): void {
    if (!game.mgrSdk.isSupportCloudStorage() || !game.mgrSdk.bUserIsLogin) return;
    cloudRecord.bTells = false;
    try {
      platform.storage.set(DECIDED, '1');
    } catch (error) {
      console.error('there is no room for a decision', error);
    }
  }
  private static upload(userData: object, text = wholeText(game.mgrRecord.sRecord)): void {
    cloudRecord.bTells = true;
    game.mgrSdk.setUserCloudStorage(text, JSON.stringify(userData));
  }

  static manualUpload(): false {
    if (!cloudRecord.bCanWriteCloudRecord) {
      game.mgrTip.alertPrompt('提示', '当前游戏版本低于云存档版本，不可进行上传，请更新游戏版本后，再尝试上传', '确定');
      return false;
    }
    if (!cloudRecord.isCanManualUpload()) return false;
    cloudRecord.lastUploadCloudTime = time();
    const text = wholeText(game.mgrRecord.sRecord);
    if (text.length > MAX_CHARACTERS) {
      cloudRecord.reportUpload('存档过大提交失败');
      game.mgrTip.showMsgTip('当前存档过大,上传云存档失败!');
      cloudRecord.lastUploadState = 'fail';
      return false;
    }
    cloudRecord.lastUploadState = 'success';
    cloudRecord.upload({ bManual: true }, text);
    game.mgrRecord.tryWriteCurRecord();
    return false;
  }

  static isCanManualUpload(): boolean {
    if (game.mgrSdk.isSupportCloudStorage() && !game.mgrSdk.bUserIsLogin) {
      game.mgrTip.alertPrompt2('提示', '检测到您还没有登录,登录后可使用云存档手动上传', '暂不登录', '登录', null, () => game.mgrSdk.userLogin());
      return false;
    }
    const left = UPLOAD_INTERVALS[cloudRecord.lastUploadState] - (time() - cloudRecord.lastUploadCloudTime);
    if (left < 0) return true;
    return game.mgrTip.refuse(
      cloudRecord.lastUploadState === 'success'
        ? `上传成功后需等待5分钟才可再次提交云存档,还需等待${Math.ceil(left / 60)}分钟,等会儿再试试吧!`
        : `上传失败后需等待10秒才可再次提交云存档,还需等待${Math.ceil(left)}秒,等会儿再试试吧!`,
    );
  }

  /** Uploads the save from time to time, and each morning. Returns whether an upload was started, because the new day waits for its result. */
  static automaticUpload(morning = false): boolean {
    if (!morning) cloudRecord.decide();
    if (!cloudRecord.bCanWriteCloudRecord) return false;
    // A game that had to begin anew must not replace a cloud copy that wasn't compared with it.
    if (game.mgrRecord.readState !== 'read' && !cloudRecord.bCompared) return false;
    // A clock that was set back must not hold uploads off for ever.
    const since = time() - cloudRecord._automaticLastTime;
    if (since >= 0 && since <= cloudRecord._automaticCd) return false;
    if (!game.mgrSdk.isSupportCloudStorage() || !game.mgrSdk.bUserIsLogin) return false;
    const text = wholeText(game.mgrRecord.sRecord);
    if (text.length > MAX_CHARACTERS) return false;
    cloudRecord._bAutomaticUploadMoringTip = morning;
    cloudRecord._automaticLastTime = time();
    cloudRecord._automaticCd = random(120, 240);
    cloudRecord.setRecordCloudStorage();
    cloudRecord.upload({ bMoringTip: morning }, text);
    return true;
  }

  static setUserCloudStorageResult({ bSuccess, msg = '', userData }: { bSuccess: boolean; msg?: string; userData?: string }): void {
    if (bSuccess && cloudRecord.bTells) platform.storage.remove(DECIDED);
    const { bManual } = JSON.parse(userData || '{}') as { bManual?: boolean };
    if (!bManual) return;
    if (bSuccess) {
      game.mgrTip.showMsgTip('上传云存档成功!我们将为您保存30天');
      return;
    }
    game.mgrTip.showMsgTip('上传云存档失败!');
    cloudRecord.lastUploadState = 'fail';
    cloudRecord.reportUpload(`sdk返回失败消息原因:${msg}`);
  }
  private static reportUpload(reason: string): void {
    game.mgrSdk.statisCommonEvent(99999, '', '', `${TimeVersion.time}玩家主动上传存档`, reason, game.mgrGameTimer.outputCurRecord());
  }
}
