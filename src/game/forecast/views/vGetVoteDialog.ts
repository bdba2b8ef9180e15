/*
 * Lists today's tasks by their index and redraws them after a reward is taken or a video is seen.
 */
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import { told } from '../told';
import type prefab from './vGetVoteDialog.prefab';
import type { vGetVoteTaskItem } from './vGetVoteTaskItem';

export class vGetVoteDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    // The indexes stay the same and each cell reads its task's state anew, so refilling the cells
    // is enough.
    const refresh = () => this.nodeList.refreshActiveCells();
    this.nodeList
      .setCells('vGetVoteTaskItem', (item: vGetVoteTaskItem, index: number) => item.fillData(index, refresh))
      .setDatas(game.mgrForecast.getTodayTaskIds().map((_, index) => index));
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: refresh });
  }
  onTouchButtonCloseGetVote(): void {
    // The board listens for these messages to show the new number of tickets.
    told();
    this.closeDialog();
  }
}
