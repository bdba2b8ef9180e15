import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { view } from '@/zvframework/view/view';
import { likesOf } from '../likes';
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
    this.labelBudget.string = `最看重：${likesOf(game.mgrProducer.getInfo()?.typeId ?? 0)}`;
    startSteps([this.devInput, this.devTime], this.keeper, this.context.fOnChange);
  }
  onTouchButtonSure(touch: Touch): void {
    if (touch.isClick()) this.context.fOnClickSure?.(this.devInput.id, this.devTime.id);
  }
}
