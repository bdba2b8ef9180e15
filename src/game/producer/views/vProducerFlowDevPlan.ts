import type { Touch } from '@/engine/touch';
import { view } from '@/zvframework/view/view';
import { startSteps } from '../steppers';
import type prefab from './vProducerFlowDevPlan.prefab';

interface Context {
  fOnChange?(price: number): void;
  fOnClickSure?(putId: number, timeId: number): void;
}

/** How much money and how much time. */
export class vProducerFlowDevPlan extends view<typeof prefab, Context>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    startSteps(this, [this.devInput, this.devTime]);
  }
  onTouchButtonSure(touch: Touch): void {
    if (touch.isClick()) this.context.fOnClickSure?.(this.devInput.id, this.devTime.id);
  }
}
