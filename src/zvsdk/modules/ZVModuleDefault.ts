import { platform } from '@/engine/platform/platform';
import { ZVConfig } from '../ZVConfig';
import { CMD } from '../ZVConsts';
import { sdkBus } from '../ZVEventDispatcher';
import { ZVLog } from '../ZVLog';
import { ZVSdkManager } from '../ZVSdkManager';
import { ZVTools } from '../ZVTools';
import { ZVModuleBase } from './ZVModuleBase';

/** Compares the device's clock with a time server's. `bChange`: whether they differ too much; null if the server can't be reached. */
export function compareClocks(answer: (bChange: boolean | null, serverTime: number, limit: number) => void): void {
  const limit = ZVConfig.getNumber('i_sdk_common_checktime_deferenceLimit', 300_000);
  ZVTools.httpGet({
    url: ZVConfig.getText('s_sdk_common_checktime_url'),
    timeoutMillisecond: ZVConfig.getNumber('i_net_timeout'),
    success: (text) => {
      const [now, serverTime] = [platform.now(), Number(text) || 0];
      const difference = Math.abs(serverTime - now);
      ZVLog.console.log('now:', now, 'serviceTime:', serverTime, 'difference:', difference);
      answer(difference > limit, serverTime, limit);
    },
    fail: () => answer(null, 0, limit),
  });
}

/** Answers the game's question about the time, on a host without the simulator. */
export class ZVModuleDefault extends ZVModuleBase {
  readonly className = 'ZVModuleDefault';

  override init(): void {
    super.init();
    sdkBus.addListener(CMD.CMD_CHECK_TIME_CHANGE, 1, () => {
      this.checkTimeChange((bChange, serverTime, timeDeferenceLimit) => {
        ZVSdkManager.getInstance().response(CMD.CMD_CHECK_TIME_CHANGE_RESULT, { bChange, serverTime, timeDeferenceLimit }, true);
      });
    });
  }

  /** A check that fails counts as a wrong clock. */
  checkTimeChange(callback: (bChange: boolean, serverTime: number, limit: number) => void): void {
    compareClocks((bChange, serverTime, limit) => callback(bChange ?? true, serverTime, limit));
  }
}
