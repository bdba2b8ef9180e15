import { view } from '@/zvframework/view/view';
import { startSteps } from '../steppers';
import type prefab from './vProducerFlowOnlinePlan.prefab';

interface Context {
  fOnChange?(price: number): void;
  fOnClickSure?(marketIds: readonly number[]): void;
}

/** Plans the marketing of the game. */
export class vProducerFlowOnlinePlan extends view<typeof prefab, Context>() {
  private get steps() {
    return [this.marketActivity, this.marketAd, this.marketRun];
  }
  override onResourceLoaded(): void {
    startSteps(this, this.steps);
  }
  onTouchButtonSure(): void {
    this.context.fOnClickSure?.(this.steps.map(({ id }) => id));
  }
}
