import { view } from '@/zvframework/view/view';
import { startSteps } from '../steppers';
import type prefab from './vProducerFlowDevPlan.prefab';

interface Context {
  fOnChange?(price: number): void;
  fOnClickSure?(putId: number, timeId: number): void;
}

/** Chooses money and time for the development. */
export class vProducerFlowDevPlan extends view<typeof prefab, Context>() {
  override onResourceLoaded(): void {
    startSteps(this, [this.devInput, this.devTime]);
  }
  onTouchButtonSure(): void {
    this.context.fOnClickSure?.(this.devInput.id, this.devTime.id);
  }
}
