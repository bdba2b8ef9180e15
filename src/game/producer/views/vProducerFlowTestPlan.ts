/*
 * Starts the four steppers when the view has loaded and, on confirmation, reports the id that each
 * one holds at that moment.
 */
import { view } from '@/zvframework/view/view';
import { startSteps } from '../steppers';
import type prefab from './vProducerFlowTestPlan.prefab';

interface Context {
  fOnChange?(price: number): void;
  fOnClickSure?(testIds: readonly number[]): void;
}

/** Plans the tests: of music, gameplay, functions and art. */
export class vProducerFlowTestPlan extends view<typeof prefab, Context>() {
  /**
   * Keep this order: the ids are reported by position, and the review dialog captions test ids in
   * the same order.
   */
  private get steps() {
    return [this.testMusic, this.testWanfa, this.testFunc, this.testPaint];
  }
  override onResourceLoaded(): void {
    startSteps(this, this.steps);
  }
  onTouchButtonSure(): void {
    this.context.fOnClickSure?.(this.steps.map(({ id }) => id));
  }
}
