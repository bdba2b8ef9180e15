import { view } from '@/zvframework/view/view';
import type prefab from './vLearnMaterialItem.prefab';

interface Context {
  /** From 1. */
  id: number;
  questionId: number;
  fOnClick(id: number): void;
}

/** A page number of the notebook. */
export class vLearnMaterialItem extends view<typeof prefab, Context>() {
  readonly id = this.context.id;
  readonly questionId = this.context.questionId;

  fillData(curIndex: number): void {
    this.waitLoadingFinished(() => {
      this.labelNum.string = String(this.id);
      this.nodeCur.active = this.id - 1 === curIndex;
    });
  }
  onTouchButtonItem(): void {
    this.context.fOnClick(this.id);
  }
}
