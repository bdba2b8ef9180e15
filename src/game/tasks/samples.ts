import { cfg } from '@/cfg';
import { platform } from '@/engine/platform/platform';
import type { Samples } from '@/play/samples';
import { prepareScene } from '@/play/samples';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

/** The first evening: neighbours to meet, one finished task, and tomorrow's step of the main story. */
async function firstTasks(): Promise<void> {
  await prepareScene('town');
  for (const step of [1051, 1052, 1053, 1054, 1061, 1080]) game.mgrPlot.unlockNewTaskId(step);
  for (const step of [1051, 1052, 1053, 1054]) game.mgrTask.finishBaseTask(cfg.get_plot_main_task_db(step)!.baseTaskId!);
  game.mgrTask.commitData('MSG_WORKING_ACCUMULATED_TIME', 36_000);
}

/** After ten hours of work, 苗姐 from the job agency has thanked the player. */
async function thanked(): Promise<void> {
  await firstTasks();
  game.mgrPlot.obtainTaskReward(1061);
}

/** A busy month: the rewards of some achievements have been taken, others wait. */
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

/** Thirty stories under way at once. */
async function manyTasks(): Promise<void> {
  await prepareScene('town');
  game.mgrGameTimer.setDayAndTime(52, 9 * 3600);
  const titled = Object.values(cfg.get_plot_main_task_db_map()).filter(
    ({ id, title, taskType }) => title && taskType === 2 && game.mgrPlot.map2Start.get(id) === id,
  );
  for (const { id } of titled.slice(10, 40)) game.mgrPlot.unlockNewTaskId(id);
  // Opens the list once the player stands in the town, because tasks are sorted by their distance from the player.
  platform.after(1500, () => void game.mgrDirector.openDialog('vTaskDialog'));
}

/** A day in spring on which the main story only counts something, so that the small story of the day comes first. */
async function pageOfToday(): Promise<void> {
  await prepareScene('town');
  const { mgrPlot, mgrTask, mgrGameTimer } = game;
  // The hour is so early that no guest invites the player.
  mgrGameTimer.setDayAndTime(60, 7.2 * 3600);
  for (const step of [20_552, 206_107_080, 206_004_920, 214_010_010, 218_001_010]) mgrPlot.unlockNewTaskId(step);
  mgrTask.commitData('MSG_FINISH_SHIFT', 1);
}

/** All debts are paid, and the doctor has announced a bill for the teeth of 小满, the sister's little brother. */
async function billAhead(): Promise<void> {
  await prepareScene('town2');
  const { mgrTask, mgrPlot, mgrGameTimer, mgrBag } = game;
  for (const { baseTaskId, bill } of Object.values(cfg.get_force_task_db_map())) if (!bill) mgrTask.finishBaseTask(baseTaskId);
  for (const step of [30_000_550, 30_000_630, 206_004_350]) mgrPlot.unlockNewTaskId(step);
  mgrBag.addItemAmount(2, 1500, '');
  mgrGameTimer.setDayAndTime(79, 9 * 3600);
  mgrTask.tryResetRunningState();
}

/** The sister saves for the parents' house. */
async function savesForHouse(): Promise<void> {
  await prepareScene('town2');
  const { mgrPlot, mgrGameTimer, mgrBag } = game;
  for (const { baseTaskId } of Object.values(cfg.get_force_task_db_map())) game.mgrTask.finishBaseTask(baseTaskId);
  mgrGameTimer.setDayAndTime(70, 7.2 * 3600);
  mgrBag.addItemAmount(2, 13_876, '');
  mgrPlot.unlockNewTaskId(30_000_530);
}

export default {
  scenes: { billAhead, firstTasks, manyTasks, pageOfToday, savesForHouse, stamps, thanked },
  cells: {
    vAchievementItem: () => [Number(Object.keys(cfg.get_achievement_db_map())[0])],
    vAchievementItemFinished: () => [Number(Object.keys(cfg.get_achievement_db_map())[0])],
    vTaskItem: () => [{ curTaskId: 1056, sortOrder: 1 }, 0],
  },
} satisfies Samples;
