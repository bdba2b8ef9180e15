import { ZVModuleBase } from '../modules/ZVModuleBase';
import { ZVSdkManager } from '../ZVSdkManager';

/** Base class for what all ads of one platform share, above all whether the platform is ready. */
export abstract class ZVAdvBase extends ZVModuleBase {
  private _initState = false;

  get initState(): boolean {
    return this._initState;
  }
  /** Tells every ad of the platform. */
  set initState(ready: boolean) {
    this._initState = ready;
    ZVSdkManager.getInstance().advManager.onMainClassInitState(this.className, ready);
  }
  /** Called once, right after the object was made. */
  abstract onInitModule(): void;
}
