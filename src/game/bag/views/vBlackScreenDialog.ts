import { Timer } from '@/zvframework/Timer';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vBlackScreenDialog.prefab';

const SECONDS = 2;

/** Shown while the player has fainted from something strong. */
export class vBlackScreenDialog extends dialog<typeof prefab>() {
  override getShadowOpacity(): number {
    return 255;
  }
  override onResourceLoaded(): void {
    Timer.callLater(SECONDS, () => this.closeDialog(), this);
  }
}
