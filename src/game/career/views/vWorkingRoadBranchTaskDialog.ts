/*
 * Fills the list of side stories and switches between two orders. Opening binds the cells once;
 * after that, each tap flips the sort type and runs the same refresh, which swaps the caption and
 * gives the list its newly sorted ids.
 */
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { dialog } from '@/zvframework/view/view';
import { sortedBranches } from '../road/branches';
import type prefab from './vWorkingRoadBranchTaskDialog.prefab';
import type { vWorkingRoadBranchTaskItem } from './vWorkingRoadBranchTaskItem';

/** Lists the side stories. */
export class vWorkingRoadBranchTaskDialog extends dialog<typeof prefab>() {
  sortType: 1 | 2 = 1;
  private taskReuseList!: ReuseList<number, vWorkingRoadBranchTaskItem>;

  override onResourceLoaded(): void {
    // Has to come before `refreshSort`, which already uses the list.
    this.taskReuseList = this.nodeList.setCells('vWorkingRoadBranchTaskItem', (item: vWorkingRoadBranchTaskItem, id: number) => item.fillData(id));
    this.refreshSort();
  }
  private refreshSort(): void {
    this.nodeNotFinish.active = this.sortType === 1;
    this.nodeFinished.active = this.sortType === 2;
    this.taskReuseList.setDatas(sortedBranches(this.sortType));
  }
  onTouchButtonChange(): void {
    this.sortType = this.sortType === 1 ? 2 : 1;
    this.refreshSort();
  }
}
