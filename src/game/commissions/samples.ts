import { cfg } from '@/cfg';
import type { Samples } from '@/play/samples';
import { prepareScene } from '@/play/samples';
import { game } from '@/zvframework/game';

/** Does all steps of a favour and takes its reward. */
function complete(trustId: number): void {
  for (let step = cfg.get_trust_task_db(trustId)!.startTaskId; step; step = game.mgrPlot.obtainTaskReward(step))
    game.mgrTask.finishBaseTask(cfg.get_plot_main_task_db(step)!.baseTaskId!);
}

/** A board in use: one favour under way, one done, one given up. */
async function helpful(): Promise<void> {
  await prepareScene('town');
  const { mgrTrust, mgrGameTimer, mgrDirector } = game;
  mgrGameTimer.setDayAndTime(6, 36_000);
  mgrTrust.tryAutoRefresh();
  const [first, second, third, fourth] = mgrTrust.getAllTrustInfos();
  for (const { id } of [first!, second!, third!]) mgrTrust.doAcceptTrust(id, false);
  complete(second!.id);
  mgrTrust.doGiveUpTrust(third!.id);
  fourth!.bAssign = true;
  game.mgrSocialize.addFavorite('NPCBaozi', 24);
  mgrDirector.closeAllViews();
}

export default {
  scenes: { helpful },
  views: {
    vCharacterStoryRewardDialog: () => ({ storyId: 706_005_006 }),
    vTrustShopConfirmDialog: () => ({ shopId: 101, index: 0, fOnExchange: () => {} }),
    vTrustGiveUpDialog: () => {
      game.mgrTrust.tryAutoRefresh();
      return { info: game.mgrTrust.getAllTrustInfos()[0], fOnGiveUp: () => {} };
    },
  },
  cells: {
    vCharacterBookRewardItem: () => [2, 40],
    vCharacterBookStoryItem: () => [706_005_006, 0],
  },
} satisfies Samples;
