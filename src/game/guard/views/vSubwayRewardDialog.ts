/*
 * Fills the reward window from its context when it loads, and closes it on the button.
 */
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vSubwayRewardDialog.prefab';

/** The reward for finding something. `bag` is the picture of a forbidden thing. */
export class vSubwayRewardDialog extends dialog<typeof prefab, { desc: string; spineId: string; bag?: string }>() {
  override onResourceLoaded(): void {
    const { desc, spineId, bag } = this.context;
    this.figureThanks.show(spineId, bag ? 'sad' : 'happy');
    this.nodeBag.active = bag !== undefined;
    if (bag) this.spriteBag.loadSpriteFrame(bag);
    this.labelDesc.string = desc;
    // The amount is read from the configuration for display; no gold is added here, so paying is
    // up to other code.
    this.labelReward.string = `奖励 +${formatNumToStr(game.mgrSubway.baseConfig.reward)}`;
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
