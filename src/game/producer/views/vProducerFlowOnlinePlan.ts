import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { view } from '@/zvframework/view/view';
import { likesOf } from '../likes';
import { startSteps } from '../steppers';
import type prefab from './vProducerFlowOnlinePlan.prefab';

interface Context {
  fOnChange?(price: number): void;
  fOnClickSure?(marketIds: readonly number[]): void;
}

/** How the town gets to know of it. */
export class vProducerFlowOnlinePlan extends view<typeof prefab, Context>() {
  private get steps() {
    return [this.marketActivity, this.marketAd, this.marketRun];
  }
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.labelBudget.string = `最看重：${likesOf(game.mgrProducer.getInfo()?.typeId ?? 0)}`;
    startSteps(this.steps, this.keeper, this.context.fOnChange);
  }
  onTouchButtonSure(touch: Touch): void {
    if (touch.isClick()) this.context.fOnClickSure?.(this.steps.map(({ id }) => id));
  }
}
