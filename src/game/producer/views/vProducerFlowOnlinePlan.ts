import type { Touch } from '@/engine/touch';
import { view } from '@/zvframework/view/view';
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
    startSteps(this, this.steps);
  }
  onTouchButtonSure(touch: Touch): void {
    if (touch.isClick()) this.context.fOnClickSure?.(this.steps.map(({ id }) => id));
  }
}
