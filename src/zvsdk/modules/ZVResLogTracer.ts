import { assets } from '@/engine/assets';
import { platform } from '@/engine/platform/platform';
import { button, type ItemRecord, label, newLine } from '../checker/MCItem';
import { atEndOfRun } from '../perRun';
import { ZVConfig } from '../ZVConfig';
import { ZVSdkManager } from '../ZVSdkManager';
import { ZVStorageManager } from '../ZVStorageManager';
import { ZVTools } from '../ZVTools';
import { ZVModuleBase } from './ZVModuleBase';

/** Logs which assets a game loads, in the order of their first use. It isn't among the modules of a release: add it to `sdkModules` to use it. */
export class ZVResLogTracer extends ZVModuleBase {
  readonly className = 'ZVResLogTracer';
  /** Whether to log. A change counts from the next start on. */
  bEnabled = false;
  /** Paths in the order of their first load; null if this run isn't logged. */
  resLoadLog: Set<string> | null = null;

  private get recordKey(): string {
    return `ZVResLogTracer_record_${ZVConfig.getText('s_sdk_vastlog_game_id')}`;
  }
  override init(): void {
    super.init();
    this.bEnabled = ZVStorageManager.getInstance().getRecord<{ bEnabled: boolean }>(this.recordKey).bEnabled ?? false;
    if (this.bEnabled) this.startRecordResLoadLog();
  }
  override getCollectionModuleCheckerPriority(): number {
    return 100;
  }

  /** Wraps `assets.fetch`, because every load goes through it. */
  startRecordResLoadLog(): void {
    console.log('开始记录资源加载日志');
    const log = new Set<string>();
    this.resLoadLog = log;
    const { fetch } = assets;
    assets.fetch = (path, kind) => {
      log.add(path);
      return fetch.call(assets, path, kind);
    };
    atEndOfRun(() => {
      assets.fetch = fetch;
    });
    ZVSdkManager.getInstance().moduleCheckerManager.addDebugInfo(this.className, '资源加载日志跟踪中...');
  }

  reportResLoadLog(): void {
    if (!this.resLoadLog) {
      console.log('尚未开始记录加载日志，请在金手指界面开启日志');
      return;
    }
    const log = { res_log: [...this.resLoadLog], export_time: Math.floor(ZVTools.time()), export_date: ZVTools.now() };
    const text = JSON.stringify(log, null, 2);
    console.log(`资源日志 begin\n${text}\n资源日志 end`);
    platform.offerFile('res_log.json', text);
  }

  override loadModuleCheckerConfig(): ItemRecord[] {
    const state = () => ZVTools.format('当前状态：%s', this.bEnabled ? '开启' : '关闭');
    const action = () => (this.bEnabled ? '关闭日志' : '开启日志');
    const checker = ZVSdkManager.getInstance().moduleCheckerManager;
    const toggle = () => {
      this.bEnabled = !this.bEnabled;
      ZVStorageManager.getInstance().setRecord(this.recordKey, { bEnabled: this.bEnabled });
      if (this.bEnabled) {
        const steps =
          '1. 请先重置游戏存档\n2. 开始游戏后按照新手引导进行游戏\n3. 新手引导结束后，将所有功能开启一遍\n4. 进入金手指界面点击“下载日志”\n';
        checker.alertPrompt('提示', '已开启资源加载日志，请使用浏览器F5重启游戏。\n', 'ok', () =>
          checker.alertPrompt('注意事项', steps, '好的', null),
        );
      } else checker.showMsgTip('资源加载日志已关闭，重启游戏生效');
      checker.setItemText('buttonResLogEnabled', action());
      checker.setItemText('labelResLogEnabled', state());
    };
    const download = () => {
      if (!this.bEnabled) {
        checker.showMsgTip('资源加载日志未开启，请先开启');
        return;
      }
      this.reportResLoadLog();
      const ways =
        '日志已生成，有两种方法配置reslog：\n1. 将下载的res_log文件保存到client/settings/res_log.json\n2. 手动将console的输出，拷贝到res_log.json中';
      checker.alertPrompt('提示', ways, '好的', null);
    };
    return [
      newLine,
      label('资源加载日志：'),
      newLine,
      label(state(), 'labelResLogEnabled'),
      newLine,
      button(action(), toggle, 'buttonResLogEnabled'),
      button('下载日志', download),
    ];
  }
}
