/*
 * Prepares game states and sample arguments with which the views of this folder can be shown. A
 * scene first loads a prepared base scene and then changes the running game through its managers,
 * so the base must be awaited before anything else. Views and list cells get their arguments from
 * small functions, which read the tables when they are called.
 */
import { cfg } from '@/cfg';
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import type { ViewName } from '@/zvframework/view/view';

/** Ids of two offers: stroking the cat, and sitting in the park. */
const [STROKED, SAT] = [503001360, 503001330];

/** Seven busy weeks: some deeds are done, one is under way, and a photograph lies on the card. */
async function sevenWeeks(): Promise<void> {
  await prepareScene('stamps');
  const { mgrBag, mgrTask, mgrWorkingStage, mgrSocialize } = game;
  // Leaves 1,000 more gold than before, but lets the bag see 92,000 come in and 91,000 go out.
  mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 92_000, '');
  mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, -91_000, '');
  mgrTask.commitData('MSG_FINISH_SHIFT', 260);
  mgrTask.commitData('MSG_SURVIVAL_DAYS', 49);
  mgrTask.commitData('MSG_USE_OFFER', 12, String(STROKED));
  cfg.forDb_fix_NPC_feedback_db((_id, { npcTag }) => mgrSocialize.addFavorite(npcTag, 50));
  for (const deed of [1, 2, 4]) mgrWorkingStage.startDeedTask(deed);
  // Committed after the deeds have started, unlike the counts above.
  mgrTask.commitData('MSG_USE_OFFER', 1, String(SAT));
  mgrTask.commitData('MSG_FINISH_JOB', 2, '2');
  mgrWorkingStage.receiveDeedReward(1);
  // Comes after the reward, so that a photo from it can be chosen. Without any photo the id is 0.
  mgrWorkingStage.setCurWorkingStagePicId(mgrWorkingStage.getHaveWorkingStagePicIds()[0] ?? 0);
}

/** The morning after the dream, on the fourth stage of the road. */
async function road(): Promise<void> {
  await prepareScene('town');
  const { mgrPlot, mgrWorkingRoad, mgrGameTimer } = game;
  // The time is in seconds: 8 × 3600 is eight in the morning.
  mgrGameTimer.setDayAndTime(32, 8 * 3600);
  for (const id of mgrWorkingRoad.getAllWorkingRoadIds().slice(0, 3)) mgrPlot.finishSeriesTask(cfg.get_working_road_task_db(id)!.taskId);
  // Stage 4 is opened after the three before it are finished, which makes it the one under way.
  mgrPlot.unlockNewTaskId(cfg.get_working_road_task_db(4)!.taskId);
  mgrWorkingRoad.enterFutureDream();
  game.mgrDirector.openDialog('vWorkingRoadDialog');
}
/**
 * Returns a function, so nothing is loaded until the scene is chosen.
 */
const dream = (town: string, view: ViewName) => async (): Promise<void> => {
  await prepareScene(town);
  game.mgrDirector.openDialog(view);
};

export default {
  scenes: { sevenWeeks, road, dream: dream('town', 'vWorkingRoadSpecialDialog'), dream2: dream('town2', 'v2WorkingRoadSpecialDialog') },
  views: { vWorkingRoadDetailDialog: () => ({ workingRoadId: 1 }) },
  cells: {
    vWorkingStageDeedItem: () => [1],
    // Object keys are strings, hence the conversion. Whole-number keys are listed in rising order,
    // so this is the lowest id.
    vWorkingRoadBranchTaskItem: () => [Number(Object.keys(cfg.get_working_road_branch_task_db_map())[0])],
    vWorkingStageAchievementThemeItem: () => [1],
    vWorkingStageAchievementItem: () => [Number(Object.keys(cfg.get_achievement_db_map())[0])],
    vWorkingStageSelectPicItem: () => [Number(Object.keys(cfg.get_working_stage_picture_db_map())[0]), 0],
  },
} satisfies Samples;
