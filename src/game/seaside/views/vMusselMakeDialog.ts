/*
 * Swings the hammer a few times with a sound and then closes itself. The opener passes what should
 * happen next as fOnDialogClose.
 */
import { tween } from '@/engine/tween';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vMusselMakeDialog.prefab';

const BLOWS = 4;

/** Shows the blows of the hammer while a piece of jewellery is made. */
export class vMusselMakeDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    CustomTween.rotateForever(this.nodeRays, 6);
    // The angle goes back to -30 slowly and down to 20 fast, and the sound follows the downward
    // swing so that it falls on the blow.
    tween(this.nodeHammer)
      .to(0.2, { angle: -30 })
      .to(0.1, { angle: 20 })
      .call(() => game.mgrSound.play(SOUND.hammer))
      .delay(0.1)
      .repeat(BLOWS)
      .call(() => this.closeDialog(true))
      .start();
  }
}
