import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { mapOf } from '@/zvframework/tools/shape';
import type { BuildingMaterialsTaskRow } from './rows';

interface TaskRecord {
  curTaskId: number;
  /** Amounts handed in, by item. */
  taskProgress: Record<number, number>;
}

const nothingOf = ({ taskDemands }: BuildingMaterialsTaskRow): Record<number, number> =>
  Object.fromEntries(taskDemands.map(([itemId]) => [itemId, 0]));

/** 祁厂长's lists of building materials for the town, one after the other. The player can hand them in bit by bit. */
export class mgrBuildingMaterialsTask extends GameManager {
  static override readonly RECORD_KEY = 'mgrBuildingMaterialsTask';
  private static record: TaskRecord;
  private static config: BuildingMaterialsTaskRow | null = null;

  static override onLoad(): void {
    mgrBuildingMaterialsTask.record = mgrBuildingMaterialsTask.read<TaskRecord>({ curTaskId: -1, taskProgress: mapOf(0) });
    mgrBuildingMaterialsTask.config = cfg.get_building_materials_task_db(mgrBuildingMaterialsTask.record.curTaskId) ?? null;
    const { config, record } = mgrBuildingMaterialsTask;
    if (config) {
      // Adds things that are new on the list.
      record.taskProgress = { ...nothingOf(config), ...record.taskProgress };
      return;
    }
    mgrBuildingMaterialsTask.beginAnew();
  }

  /** After the last list, the first one begins again on the next day. */
  static enterNextDay(): void {
    if (!cfg.get_building_materials_task_db(mgrBuildingMaterialsTask.getCurTask())) mgrBuildingMaterialsTask.beginAnew();
  }

  private static beginAnew(): void {
    const [first] = Object.values(cfg.get_building_materials_task_db_map()).sort((a, b) => a.taskId - b.taskId);
    if (first) mgrBuildingMaterialsTask.begin(first);
    else console.error('building_materials_task表中不存在可读取的数据，请填写');
  }
  private static begin(row: BuildingMaterialsTaskRow): void {
    mgrBuildingMaterialsTask.config = row;
    mgrBuildingMaterialsTask.record = { curTaskId: row.taskId, taskProgress: nothingOf(row) };
  }

  static getCurTask(): number {
    return mgrBuildingMaterialsTask.record.curTaskId;
  }
  static getCurTaskProgress(itemId: number): number | undefined {
    return mgrBuildingMaterialsTask.record.taskProgress[itemId];
  }
  /** Items that are still missing, with their amounts. */
  private static openDemands(): { itemId: number; missing: number }[] {
    return (mgrBuildingMaterialsTask.config?.taskDemands ?? [])
      .map(([itemId, need]) => ({ itemId, missing: need - (mgrBuildingMaterialsTask.getCurTaskProgress(itemId) ?? 0) }))
      .filter(({ missing }) => missing > 0);
  }

  static canCommitData(): boolean {
    const bAny = mgrBuildingMaterialsTask.openDemands().some(({ itemId }) => game.mgrBag.getItemAmount(itemId) >= 1);
    if (!bAny) game.mgrTip.showMsgTip('没有可提交的物品');
    return bAny;
  }
  /** Hands in what the bag holds. Returns true when the list is complete: then it is paid, and the next one begins. */
  static commitData(): boolean {
    const { mgrBag, mgrTask } = game;
    const open = mgrBuildingMaterialsTask.openDemands();
    // The list is complete already.
    if (open.length === 0) return false;
    const { taskProgress } = mgrBuildingMaterialsTask.record;
    for (const { itemId, missing } of open) {
      const given = Math.min(missing, Math.floor(mgrBag.getItemAmount(itemId)));
      if (given <= 0) continue;
      mgrBag.addItemAmount(itemId, -given, '');
      mgrTask.commitData('MSG_COMMIT_BUILDING_TASK_ITEM', given, String(itemId));
      taskProgress[itemId] = (taskProgress[itemId] ?? 0) + given;
    }
    const bDone = mgrBuildingMaterialsTask.openDemands().length === 0;
    if (bDone) mgrBuildingMaterialsTask.finish();
    mgrBuildingMaterialsTask.save(mgrBuildingMaterialsTask.record);
    return bDone;
  }
  private static finish(): void {
    const { mgrBag, mgrPlot, mgrTask, mgrTip } = game;
    const { taskId, poltTask, rewardItems, nextTaskId } = mgrBuildingMaterialsTask.config!;
    mgrTask.commitData('MSG_FINISH_BUILDING_TASK', taskId);
    mgrPlot.obtainTaskReward(poltTask);
    for (const [itemId, amount] of rewardItems) {
      mgrTip.addGotItemTip(itemId, amount);
      mgrBag.addItemAmount(itemId, amount, '');
    }
    const next = cfg.get_building_materials_task_db(nextTaskId);
    if (next) mgrBuildingMaterialsTask.begin(next);
    else {
      // Without a next list, the first one begins again tomorrow.
      mgrBuildingMaterialsTask.record.curTaskId = nextTaskId;
      console.error(`当前任务id:${nextTaskId}在建building_materials_task_db中没有配置数据，请增加该任务id或修改下一任务id`);
    }
  }

  // ——— for testers

  static _debugAddTaskNeedItem(): void {
    if (!game.mgrDebug.isTester()) return;
    cfg.forDb_building_materials_task_db((_, { taskDemands }) => {
      for (const [itemId, amount] of taskDemands) game.mgrBag.addItemAmount(itemId, amount, '');
    });
  }
  static _debugSetCurTask(taskId: number): void {
    if (!game.mgrDebug.isTester()) return;
    const row = cfg.get_building_materials_task_db(taskId);
    if (row) mgrBuildingMaterialsTask.begin(row);
    else console.log('这个数不对，再换一个');
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrBuildingMaterialsTask: typeof mgrBuildingMaterialsTask;
  }
}
