/*
 * Fills the training result window from its context once the resources are loaded, then hands
 * control back through one of two callbacks.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vHappyFightTrainOverDialog.prefab';

interface Context {
  damage: number;
  /** Rewards, which are in the bag already. */
  rewards: { itemId: number; amount: number }[];
  fOnclick1(): void;
  fOnclick2(): void;
}

/** The result of a training fight: the damage, and the coins for it. */
export class vHappyFightTrainOverDialog extends dialog<typeof prefab, Context>() {
  override onResourceLoaded(): void {
    const { damage, rewards } = this.context;
    this.labelDamage.string = `${Math.ceil(damage)}`;
    // With no rewards the joined text is empty, so the fallback words are shown instead.
    this.labelReward.string = rewards.map(({ itemId, amount }) => `${cfg.get_item_template_db(itemId)?.name} x${amount}`).join('  ') || '一点灰';
    const rest = game.mgrHappyFight.getRestTrainCount();
    this.labelRest.string = rest > 0 ? `今天还能练${rest}场` : '今天练够了，床垫也累了';
    // Another fight is offered only while training rounds remain for today.
    this.buttonAgain.node.active = rest > 0;
  }
  private leave(then: () => void): void {
    // A second tap while the dialog is closing must not run a callback again.
    if (this.bClosing) return;
    // Closing comes first, so the callback starts with this dialog already on its way out.
    this.closeDialog(true);
    then();
  }
  onTouchButtonLeave(): void {
    this.leave(this.context.fOnclick1);
  }
  onTouchButtonAgain(): void {
    this.leave(this.context.fOnclick2);
  }
}
