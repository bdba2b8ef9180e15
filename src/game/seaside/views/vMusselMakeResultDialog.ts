/*
 * Shows the outcome of a craft that is already settled: the context carries the result and the
 * item received, and opening the dialog changes neither. The result picks the heading, the rays
 * and the sound.
 */
import { cfg } from '@/cfg';
import { tween } from '@/engine/tween';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { dialog } from '@/zvframework/view/view';
import { type Crafted, RESULT } from '../crafting';
import type prefab from './vMusselMakeResultDialog.prefab';

/**
 * Keyed by result, so a new kind of result needs its sound here and its heading in the prefab.
 */
const HEARD = { [RESULT.fail]: SOUND.wrong, [RESULT.success]: SOUND.right, [RESULT.superSuccess]: SOUND.levelUp } as const;

/** Shows what the pearls have become. */
export class vMusselMakeResultDialog extends dialog<typeof prefab, Crafted>() {
  override onResourceLoaded(): void {
    const { result, getItemInfo } = this.context;
    this.nodeResult1.active = result === RESULT.fail;
    this.nodeResult2.active = result === RESULT.success;
    this.nodeResult3.active = result === RESULT.superSuccess;
    // A failure gets no rays, but its item and amount are shown like the others.
    this.spriteLight.active = result !== RESULT.fail;
    CustomTween.rotateForever(this.spriteLight, 5);
    this.spriteIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(getItemInfo.itemId)!.icon);
    this.labelAmount.string = `x${getItemInfo.amount}`;
    // The group holds a single area, and the stars are the children of that area, hence the step
    // through children[0].
    for (const [i, star] of this.nodeStar.children[0]?.children.entries() ?? []) {
      // Built for each star but started later: the delays are 0, 0.2 and 0.4 seconds, so the stars
      // pulse out of step.
      const pulse = tween(star).to(0.5, { scale: 1.1 }).to(0.5, { scale: 0.8 }).repeat();
      tween(star)
        .delay(0.2 * i)
        .call(() => pulse.start())
        .start();
    }
    game.mgrSound.play(HEARD[result]);
  }
  onTouchButtonOk(): void {
    this.closeDialog();
  }
}
