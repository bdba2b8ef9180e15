import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import type { vHappyFightReward } from './vHappyFightReward';
import type prefab from './vHappyFightRewardDialog.prefab';

export class vHappyFightRewardDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const tasks = Object.values(cfg.get_happy_fight_task_db_map());
    for (const [list, bDaily] of [
      [this.nodeListDaily, true],
      [this.nodeListAdd, false],
    ] as const)
      this.fill(
        list,
        tasks.filter(({ bDayRefresh }) => bDayRefresh === bDaily).map(({ id }) => id),
      );
    const refresh = () => {
      for (const list of [this.nodeListDaily, this.nodeListAdd]) list.refreshActiveCells();
    };
    MsgHandler.registerListeners(this, { MSG_HAPPY_FIGHT_TASK_RESET: refresh });
  }
  private fill(list: ReuseList, taskIds: readonly number[]): void {
    const fOnClick = (taskId: number) => {
      if (game.mgrHappyFight.tryReceiveTaskReward(taskId)) list.refreshActiveCells();
    };
    list.setCells('vHappyFightReward', (cell: vHappyFightReward, taskId: number) => {
      cell.context.fOnClick = fOnClick;
      cell.fillData(taskId);
    });
    list.setDatas([...taskIds]);
  }
}
