import { ease } from '@/engine/easing';
import { engine } from '@/engine/engine';
import { moveTweens, stopTweens, tween, tweensOf } from '@/engine/tween';
import type { WarpCurtain } from '@/zvframework/mgrDirector';
import { view } from '@/zvframework/view/view';
import type prefab from './vWarpSceneNode.prefab';

/** Seconds. The first frame of a town takes longest, and passes unseen within them. */
const FIRST_TURNS = 0.1;

/** The curtain between two scenes: street-plate blue, a minibus crosses it until the new scene is there. */
export class vWarpSceneNode extends view<typeof prefab>() implements WarpCurtain {
  private enterCb: () => void = () => {};
  private _finishCb: () => void = () => {};
  private _bEnterFinish = false;
  private _bLoadFinish = false;
  private bLifts = false;
  private firstTurns = 0;

  setEnterCb(call: () => void): void {
    this.enterCb = call;
  }
  setFinishCb(call: () => void): void {
    this._finishCb = call;
  }
  loadFinish(): void {
    this._bLoadFinish = true;
    this.playRunOut();
  }

  waitForFilling(): void {
    this.firstTurns = FIRST_TURNS;
    if (!this.bLifts) return;
    stopTweens(this);
    this.lift();
  }
  drive(dt: number): void {
    moveTweens(dt, tweensOf(this.nodeBus));
  }

  override onResourceLoaded(): void {
    this.nodeSheet.setContentSize(engine.width + 40, engine.height + 40);
    const beyond = engine.width / 2 + 120;
    this.opacity = 0;
    // Where a scene takes long, the next bus comes.
    tween(this.nodeBus).set({ x: -beyond }).to(0.9, { x: beyond }, ease.sineInOut).delay(0.4).repeat().start();
    tween<vWarpSceneNode>(this)
      .to(0.2, { opacity: 255 })
      .call(() => this.enterCb())
      .delay(0.3)
      .call(() => {
        this._bEnterFinish = true;
        this.playRunOut();
      })
      .start();
  }

  /** Once both the curtain has closed and the new scene stands behind it. */
  private playRunOut(): void {
    if (!this._bEnterFinish || !this._bLoadFinish) return;
    this._bEnterFinish = false;
    this.lift();
  }
  private lift(): void {
    this.bLifts = true;
    tween<vWarpSceneNode>(this)
      .delay(this.firstTurns)
      .to(0.25, { opacity: 0 })
      .call(() => this._finishCb())
      .start();
  }
}
