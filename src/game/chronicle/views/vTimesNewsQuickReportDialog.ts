import { ease } from '@/engine/easing';
import { stopTweens, tween } from '@/engine/tween';
import { pop } from '@/kit/bite';
import { game } from '@/zvframework/game';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vTimesNewsQuickReportDialog.prefab';

/** Seconds for the radio to fly in, and to fly away. */
const [COMES, GOES] = [3, 1];
const SKY = { x: 700, y: 400, scale: 1 } as const;
/** The radio's place on the title plate, from the middle of the plate's upper edge. */
const LANDED = { x: -31, y: 11, scale: 0.3 } as const;
/** Place of the radio's button, at the edge of the screen. */
const HOME = { x: -450, y: -20 } as const;

/** Tells the player in the street that the chronicle has reached a new stage, once for each stage. */
export class vTimesNewsQuickReportDialog extends dialog<typeof prefab>() {
  private bLeaving = false;

  override onResourceLoaded(): void {
    this.labelTimesDesc.string = game.mgrTimeNews.getCurTimeConfig().quickReportDesc;
    this.nodeDesc.opacity = 0;
    this.nodeArt.active = true;
    tween(this.nodeArt)
      .set(SKY)
      .to(COMES, this.landed, ease.quadOut)
      .call(() => this.land())
      .start();
    // A tap ends the flight at once.
    registerTouchHandler(this.nodePanel, () => this.land());
  }
  private get landed(): { x: number; y: number; scale: number } {
    const { nodeArt, nodeTitlePlate: plate } = this;
    const { x, y } = nodeArt.parent!.toLocal(plate.toWorld({ x: 0, y: plate.height / 2 }));
    return { x: x + LANDED.x, y: y + LANDED.y, scale: LANDED.scale };
  }
  private land(): void {
    if (this.bLeaving || this.nodeDesc.opacity > 0) return;
    stopTweens(this.nodeArt);
    Object.assign(this.nodeArt, this.landed);
    this.nodeDesc.opacity = 255;
    pop(this.nodeDesc);
  }
  /** Lets the radio fly to its button, where the report can be found again. */
  override onTouchButtonClose(): void {
    if (this.bClosing || this.bLeaving) return;
    this.bLeaving = true;
    game.mgrTimeNews.setCurStageTip();
    this.nodeWindow.active = false;
    stopTweens(this.nodeArt);
    tween(this.nodeArt)
      .to(GOES, { ...HOME, scale: LANDED.scale }, ease.quadInOut)
      .call(() => this.closeDialog(true))
      .start();
  }
  onTouchButtonGoto(): void {
    if (this.bClosing || this.bLeaving) return;
    game.mgrTimeNews.setCurStageTip();
    this.closeDialog(true);
    game.mgrDirector.openDialog('vTimesNewsMainDialog', {}, true);
  }
}
