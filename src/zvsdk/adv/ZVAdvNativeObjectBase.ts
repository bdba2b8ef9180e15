import { CMD, PRIORITY } from '../ZVConsts';
import { sdkBus } from '../ZVEventDispatcher';
import type { AdvData, AdvType } from './advConsts';
import { ZVAdvObjectBase } from './ZVAdvObjectBase';

/** An ad that the game draws itself. The game reports clicks and closes, and every native ad gets each report. */
export abstract class ZVAdvNativeObjectBase extends ZVAdvObjectBase {
  override readonly isNative = true;
  nativeShowState: unknown;
  nativeData: Record<string, unknown> | null = null;

  constructor(arg: string, advType: AdvType, advKey: string) {
    super(arg, advType, advKey);
    sdkBus.addListener(CMD.CMD_SDK_CLICK_NATIVE_ADV, PRIORITY.NONE, (event) => this.clickNativeAdv(event.data));
    sdkBus.addListener(CMD.CMD_SDK_CLOSE_NATIVE_ADV, PRIORITY.NONE, (event) => this.closeNativeAdv(event.data));
  }
  abstract clickNativeAdv(data: AdvData): void;
  abstract override closeNativeAdv(data: AdvData): void;
}
