import { view } from '@/zvframework/view/view';
import type prefab from './vLearnTestItem.prefab';

/** The number of a question in the test. */
export class vLearnTestItem extends view<typeof prefab, { fOnClick(id: number): void }>() {
  id = 0;

  /** `answer` 0: none yet. */
  fillData(id: number, answer: number, bWrong: boolean, curId: number): void {
    this.id = id;
    this.waitLoadingFinished(() => {
      this.labelNum.string = String(id);
      this.nodeCur.active = id === curId;
      this.nodeWrong.active = answer > 0 && bWrong;
      this.nodeRight.active = answer > 0 && !bWrong;
    });
  }
  onTouchButtonItem(): void {
    this.context.fOnClick(this.id);
  }
}
