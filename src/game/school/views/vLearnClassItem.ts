import { view } from '@/zvframework/view/view';
import type prefab from './vLearnClassItem.prefab';

/** A lesson on the way to the test: finished, next, or still to come. */
export class vLearnClassItem extends view<typeof prefab, { id: number; classId: number }>() {
  fillData(nextClassId: number): void {
    this.waitLoadingFinished(() => {
      const { id, classId } = this.context;
      this.labelNum.string = String(id);
      this.nodeCur.active = classId === nextClassId;
      this.nodeUnlock.active = nextClassId === 0 || classId < nextClassId;
      this.nodeLock.active = nextClassId !== 0 && classId > nextClassId;
    });
  }
}
