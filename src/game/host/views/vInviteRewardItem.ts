/*
 * Fills one card from a reward row and shows the control that fits the state of the row's task.
 * The card pays nothing itself: a tap on buttonReceive runs the callback handed in with the data,
 * and a tap on buttonInvite opens sharing.
 */
import { cfg } from '@/cfg';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { InviteRewardRow } from '../rows';
import type prefab from './vInviteRewardItem.prefab';

const slots = [1, 2] as const;

/** A number of invited friends, and its reward. */
export class vInviteRewardItem extends view<typeof prefab>() {
  private fOnReceive: () => void = () => {};

  @requireResourceLoaded
  fillData({ desc, rewards, baseTaskId }: InviteRewardRow, fOnReceive: () => void): void {
    this.fOnReceive = fOnReceive;
    this.labelTitle.string = desc;
    for (const i of slots) {
      // Slots count from 1 and rewards from 0. With a single reward, slot 2 gets undefined and is
      // hidden, and a third reward would not be shown.
      const [itemId, amount] = rewards[i - 1] ?? [];
      this[`nodeReward${i}`].active = itemId !== undefined;
      if (itemId === undefined) continue;
      this[`spriteIcon${i}`].loadSpriteFrame(cfg.get_item_template_db(itemId)!.icon);
      this[`labelAmount${i}`].string = `x${amount}`;
    }
    const state = game.mgrTask.getBaseTaskState(baseTaskId);
    // The three comparisons exclude each other, so at most one control is visible. Each is set on
    // every fill, because a cell can be filled again after its state has changed.
    this.buttonInvite.node.active = state === E_TASK_STATE.Executing;
    this.buttonReceive.node.active = state === E_TASK_STATE.Finished;
    this.nodeTaken.active = state === E_TASK_STATE.GetedReward;
  }
  onTouchButtonInvite(): void {
    game.mgrSdk.openShare();
  }
  onTouchButtonReceive(): void {
    this.fOnReceive();
  }
}
