import { game } from '@/zvframework/game';
import { random } from '@/zvframework/tools/random';
import { ViewBase } from '@/zvframework/view/ViewBase';

interface GridContext {
  /** Position on the screen, from 0 to 1. */
  x: number;
  y: number;
  /** Name of the view that contains the block. */
  id: string;
  type: 'single' | 'table' | 'list';
  /** Online parameter: percent of the showings at which the block appears. */
  copStr: string;
  advId: string;
}

/** A block of other games that the host draws over the screen while this node exists. */
export class vGridAd extends ViewBase<GridContext> {
  /** Whether chance allows the block, drawn once for each node. */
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
