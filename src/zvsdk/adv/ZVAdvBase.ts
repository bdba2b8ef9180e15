import { ZVModuleBase } from '../modules/ZVModuleBase';
import { ZVSdkManager } from '../ZVSdkManager';

/** What all ads of one platform share, above all whether the platform is ready. */
export abstract class ZVAdvBase extends ZVModuleBase {
  private _initState = false;

  get initState(): boolean {
    return this._initState;
  }
  /** Every ad of the platform hears of it. */
  set initState(ready: boolean) {
    this._initState = ready;
    ZVSdkManager.getInstance().advManager.onMainClassInitState(this.className, ready);
  }
  /** Called once, right after it was made. */
  abstract onInitModule(): void;
}
