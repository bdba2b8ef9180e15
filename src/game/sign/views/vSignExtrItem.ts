/*
 * Shows one extra reward as locked, ready to be taken or already taken, and takes it when the
 * button is touched. The handler works with the index that fillData stored, so the card has to be
 * filled first.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vSignExtrItem.prefab';

export class vSignExtrItem extends view<typeof prefab>() {
  private index = 0;

  @requireResourceLoaded
  fillData(index: number): void {
    this.index = index;
    const { mgrSign } = game;
    const row = mgrSign.extraOf(index);
    if (!row) return;
    const bReached = mgrSign.isExtraRewardUnlock(row.needAmount);
    const bTaken = mgrSign.isObtainedExtraAward(index);
    this.labelExtra.string = `领取${row.needAmount}次`;
    this.nodeExtra.active = bReached;
    this.nodeExtraLock.active = !bReached;
    this.nodeRewardExtra.active = bTaken;
    this.buttonExtra.node.active = bReached && !bTaken;
    const [itemId] = row.rewards;
    if (itemId) this.spriteExtra.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)!.icon);
  }
  onTouchButtonExtra(): void {
    // Asks the manager again at the touch, because the state may have changed since the card was
    // filled.
    if (game.mgrSign.canObtainedExtraReward(this.index)) game.mgrSign.obtainedExtraReward(this.index);
  }
}
