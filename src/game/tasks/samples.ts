import { cfg } from '@/cfg';
import type { Samples } from '@/play/samples';
import { prepareScene } from '@/play/samples';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

/** The first evening: neighbours to meet, one thing that is done, and what the main line brings tomorrow. */
async function firstTasks(): Promise<void> {
  await prepareScene('town');
  for (const step of [1051, 1052, 1053, 1054, 1061, 1080]) game.mgrPlot.unlockNewTaskId(step);
  for (const step of [1051, 1052, 1053, 1054]) game.mgrTask.finishBaseTask(cfg.get_plot_main_task_db(step)!.baseTaskId!);
  game.mgrTask.commitData('MSG_WORKING_ACCUMULATED_TIME', 36_000);
}

/** A busy month: some stamps have been taken, some wait. */
async function stamps(): Promise<void> {
  await prepareScene('town');
  const { mgrTask, mgrAchievement } = game;
  mgrTask.commitData('MSG_MOVE_A_BRICK', 1200);
  mgrTask.commitData('MSG_FINISH_JOB', 12, '2');
  mgrTask.commitData('MSG_LOSE_SLEEP', 1);
  mgrTask.commitData('MSG_NPC_INTERACTIVE', 6, '16');
  for (const { id } of mgrAchievement.getAchievementRecent().slice(0, 3))
    game.mgrTask.setBaseTaskState(cfg.get_achievement_db(id)!.baseTaskId, E_TASK_STATE.GetedReward);
}

export default {
  scenes: { firstTasks, stamps },
  cells: {
    vAchievementItem: () => [Number(Object.keys(cfg.get_achievement_db_map())[0])],
    vAchievementItemFinished: () => [Number(Object.keys(cfg.get_achievement_db_map())[0])],
    vTaskItem: () => [{ curTaskId: 1056, sortOrder: 1 }, 0],
  },
} satisfies Samples;
