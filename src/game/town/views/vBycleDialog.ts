import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vBycleDialog.prefab';

/** `WAY`: width of one of the two pieces of tunnel that follow each other. `SECONDS`: time in which one goes by. */
const WAY = 1280;
const SECONDS = 2.6;

/** A ride under the town. The feature that opens it lets the player get off when it closes. */
export class vBycleDialog extends dialog<typeof prefab>() {
  constructor(context: DialogContext) {
    super({ ...context, bImmediately: true });
  }
  override isShadowEnabled(): boolean {
    return false;
  }

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const { nodeTunnel, nodeTrain } = this;
    tween(nodeTrain).by(0.09, { y: 2 }).by(0.09, { y: -2 }).repeat().start();
    tween(nodeTunnel).to(SECONDS, { x: -WAY }).start();
    tween(nodeTrain)
      .to(0.8, { x: 0 }, ease.quadOut)
      .delay(SECONDS - 1.5)
      .to(0.7, { x: WAY }, ease.quadIn)
      .call(() => this.closeDialog(true))
      .start();
  }
}
