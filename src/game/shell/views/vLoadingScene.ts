import { ASSET } from '@/engine/assets';
import { ease } from '@/engine/easing';
import { platform } from '@/engine/platform/platform';
import { tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { PreloadAllResource } from '@/zvframework/loading/PreloadAllResource';
import { UpdaterScript } from '@/zvframework/loading/UpdaterScript';
import { Manager } from '@/zvframework/Manager';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { Preload } from '@/zvframework/mgrDirector';
import { RecordKeyDict } from '@/zvframework/record/RecordKeyDict';
import { Timer } from '@/zvframework/Timer';
import { CLIP_CLOSE, CLIP_OPEN } from '@/zvframework/view/dialogClips';
import { scene } from '@/zvframework/view/view';
import { playHere } from '../otherWindow';
import { showEdition } from '../showEdition';
import type prefab from './vLoadingScene.prefab';

/** End of each stage as a part of the whole; a stage begins where the one before it ends. */
const stages = { loadDialogAnim: 0.05, waitSdkStart: 0.15, loadCfg: 0.45, waitCloudStorage: 0.55, writeRecord: 0.6, loadOther: 1 } as const;
type Stage = keyof typeof stages;

/** Seconds that the host may delay the start in all. Then the game starts with what it has. */
const HOST_TIMEOUT = 10;
const WAITING = 'vloadingScene';

/** Services that live for the whole run, in the order in which they begin. */
const commonManagers = [
  'mgrGameRole',
  'mgrDirector',
  'mgrPool',
  'mgrTip',
  'mgrVideoRecorder',
  'mgrCop',
  'mgrDebug',
  'mgrPlayer',
  'mgrShop',
  'mgrSound',
  'mgrAd',
  'mgrNativeAdSdk',
  'mgrAdNative',
  'mgrBannerInt',
  'mgrUpdateNotice',
  'mgrChannel',
  'mgrReview',
  'mgrGreyArea',
  'mgrGameTimer',
];

/** Assets that stay in memory for the whole run. */
const lasting: Preload[] = [
  { path: CLIP_OPEN, assetType: ASSET.clip },
  { path: CLIP_CLOSE, assetType: ASSET.clip },
  ...[
    'scene/vHubScene',
    'dialog/vGameRoleSelectDialog',
    'dialog/vGameRoleLoadDialog',
    'node/vWriteCurRecordTip',
    'node/vMsgTip',
    'dialog/vPromptDialog',
  ].map((name) => ({ path: `view/${name}`, assetType: ASSET.prefab })),
  // One picture holds its whole sheet in memory, so that the interface and the icons are there when a dialog opens.
  { path: '2d/ui/_common/singleColor', assetType: ASSET.spriteFrame },
  { path: 'icon/coin', assetType: ASSET.spriteFrame },
  { path: 'spine/person', assetType: ASSET.skeleton },
];

/** Starts all services one after the other, and goes on to the title screen. */
export class vLoadingScene extends scene<typeof prefab>() {
  private _curProgress = 0;
  private _progressMax = 0;
  private _bProgressOver = false;
  _state: Stage = 'loadDialogAnim';
  /** Whether another window plays. Asked at once, so that the answer is there in time. */
  private readonly bPlaysElsewhere = platform.seat.isTaken();
  private waiting = new Map<string, () => void>();
  private beginTime = 0;
  private timeForHost = HOST_TIMEOUT;

  override onResourceLoaded(): void {
    MsgHandler.registerListeners(this, {
      MSG_SDK_BASE_CHANNEL_INFO_CHANGED: this.onMsgSdkBaseChannelInfoChanged,
      MSG_SDK_GET_USER_CLOUD_STORAGE_REAULT: this.onMsgGetUserCloudStorageResult,
    });
    this.progressBar.progress = 0;
    this.labelProgress.string = '0%';
    this.labelTip.string = '小面包车正在进城……';
    Timer.callLoop(0.1, () => this.showProgress(), this);
    this.initUiByBaseChannelInfo();
    PreloadAllResource.init();
    const updater = new UpdaterScript((message) => message === 'UPDATER_UI_MSG_ENTER_NEXT_SCENE' && this.beginLoading());
    updater.startUpdate();
  }

  onTouchButtonAge(): void {
    game.mgrDirector.openDialog('vAgeTipDialog');
  }

  setProgressMax(stage: Stage, done = 1, total = 1): void {
    const names = Object.keys(stages) as Stage[];
    const before = names[names.indexOf(stage) - 1];
    const start = before ? stages[before] : 0;
    this._progressMax = start + (done / total) * (stages[stage] - start);
    this._state = stage;
  }

  override update(): void {
    if (!this.isResourceLoaded()) return;
    // If everything is loaded, the bar is full at once.
    const arrived = this._progressMax === 1 || this._progressMax - this._curProgress < 0.01;
    const next = arrived ? this._progressMax : 0.9 * this._curProgress + 0.1 * this._progressMax;
    this._curProgress = Math.min(this._progressMax, Math.max(0.01, next));
    this.progressBar.progress = this._curProgress;
    if (this._curProgress < 1 || this._bProgressOver) return;
    this._bProgressOver = true;
    this.tryBegin();
  }

  private showProgress(): void {
    this.labelProgress.string = `${Math.floor(100 * this._curProgress)}%`;
  }

  /** Shows name, age rating and licence of this edition. */
  private initUiByBaseChannelInfo(): void {
    const { isShowLicenceInfo, licenceInfo } = game.mgrSdk.baseChannelInfo;
    showEdition(this);
    this.labelLicence.node.active = Boolean(isShowLicenceInfo);
    this.labelLicence.string = licenceInfo ?? '';
  }
  private onMsgSdkBaseChannelInfoChanged(): void {
    if (!this.waiting.has('channel')) return;
    this.initUiByBaseChannelInfo();
    const { y } = this.nodeLogo;
    this.nodeLogo.y = y + game.mgrDirector.fullHeight;
    tween(this.nodeLogo).to(0.3, { y }, ease.backOut).start();
    this.goOn('channel');
  }

  // ——— steps of loading, each begun when the last is done

  private beginLoading(): void {
    console.log('开始加载游戏');
    this.beginTime = platform.now();
    // The lasting assets load while the host is asked.
    game.mgrDirector.preloadRess(lasting, () => {}, true);
    const clips = lasting.slice(0, 2);
    game.mgrDirector.preloadRess(
      clips,
      () => this.startHost(),
      false,
      (done, total) => this.setProgressMax('loadDialogAnim', done, total),
    );
  }

  private startHost(): void {
    game.mgrSdk.init();
    game.mgrNative.init();
    Timer.callLoop(
      0.05,
      (timer) => {
        const waited = timer.count * timer.span;
        if (!game.mgrNative.isAllowStartGame() && waited < this.timeForHost) return;
        timer.stop();
        this.timeForHost -= waited;
        this.logTime('wait waitSdkStart');
        this.setProgressMax('waitSdkStart');
        this.wait('channel', () => this.loadGameConfig());
        game.mgrSdk.getBaseChannelInfo();
      },
      this,
    );
  }

  private logTime(step: string): void {
    console.log(`loading ${step}, 用时 ${platform.now() - this.beginTime} ms`);
  }

  /** Calls `next` when the answer comes, or without it when the time for the host is over. */
  private wait(name: string, next: () => void): void {
    const since = platform.ticks();
    this.waiting.set(name, () => {
      this.waiting.delete(name);
      this.timeForHost -= (platform.ticks() - since) / 1000;
      next();
    });
    Timer.callLater(Math.max(0.1, this.timeForHost), () => this.goOn(name), this);
  }
  private goOn(name: string): void {
    this.waiting.get(name)?.();
  }

  private loadGameConfig(): void {
    const loaded = () => {
      this.logTime('cfg');
      game.mgrGameRole.loadTitleTables();
      this.initAllManager();
    };
    const tables: Preload[] = [{ path: 'cfg/title', assetType: ASSET.text }];
    game.mgrDirector.preloadRess(tables, loaded, false, (done, total) => this.setProgressMax('loadCfg', done, total));
  }

  private initAllManager(): void {
    for (const name of commonManagers) (Reflect.get(game, name) as { init?(): void } | undefined)?.init?.();
    RecordKeyDict.init();
    if (RecordKeyDict.tryShowErrorKeys()) return;
    void this.bPlaysElsewhere.then((bTaken) => playHere(bTaken, () => this.readRecord()));
  }

  private readRecord(): void {
    game.mgrRecord.init();
    this.wait('cloud', () => this.loadGame());
    game.mgrSdk.getUserCloudStorage();
  }

  private onMsgGetUserCloudStorageResult({ bSuccess, storage }: { bSuccess: boolean; storage: string }): void {
    this.setProgressMax('writeRecord', 0, 1);
    const next = this.waiting.get('cloud');
    if (!next) return;
    // The host has answered. A question to the player may take as long as they like.
    this.waiting.delete('cloud');
    if (bSuccess) game.mgrRecord.receiveCloudRecord(storage, next);
    else {
      game.mgrSdk.statisCommonEvent(99998, '1');
      next();
    }
  }

  private loadGame(): void {
    this.logTime('wait cloudStorage');
    this.setProgressMax('writeRecord');
    game.mgrRecord.beginRecordWriteTimer();
    Manager.loadFirstManagers();
    // Online parameters are read with the tables, so the host is told only now that the game is ready.
    game.mgrSdk.setVersion();
    game.mgrDirector.preloadRess(
      lasting,
      () => PreloadAllResource.preLoadRes(() => this.setProgressMax('loadOther')),
      true,
      (done, total) => this.setProgressMax('loadOther', done, total),
    );
    if (this._progressMax < 1) game.mgrTip.showLoadingTip(WAITING, undefined, 0);
  }

  private tryBegin(): void {
    game.mgrTip.hideLoadingTip(WAITING);
    game.mgrDirector.warpSceneWithEffect('vHubScene');
  }
}
