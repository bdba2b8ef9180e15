import { game } from '@/zvframework/game';
import { random } from '@/zvframework/tools/random';
import { ViewBase } from '@/zvframework/view/ViewBase';

interface GridContext {
  /** Shares of the screen. */
  x: number;
  y: number;
  /** The view in which it stands. */
  id: string;
  type: 'single' | 'table' | 'list';
  /** Online parameter: how often it comes, in percent. */
  copStr: string;
  advId: string;
}

/** A block of other games that the host draws over the screen, as long as this node lives. */
export class vGridAd extends ViewBase<GridContext> {
  /** Drawn once for each node. */
  private _bRadioPass = false;
  private _bShow = false;

  override onResourceLoaded(): void {
    const { x, y, copStr, advId } = this.context;
    this._bRadioPass = random(0, 100) <= game.mgrSdk.getCopNumberValueByKey(copStr);
    if (!this._bRadioPass) return;
    this._bShow = true;
    game.mgrSdk.sendMsgToSdk({ cmd: '/c/openAdv', data: { advId, layout: { x, y } } });
  }
  protected override onDestroy(): void {
    super.onDestroy();
    if (!this._bShow) return;
    this._bShow = false;
    game.mgrSdk.sendMsgToSdk({ cmd: '/c/closeAdv', data: { advId: this.context.advId } });
  }
}
