/*
 * Sets up sample states in which the festival's views, cells and scenes can be shown without
 * playing up to them. The views and cells get fixed contexts and data. The scenes all come from
 * together, which drives the real managers through choosing a partner, collecting pieces and
 * finishing plans.
 */
import { GUIDE } from '@/cfgIds';
import { prepareScene, type Samples } from '@/play/samples';
import { feastMoment, isFeast, moveDate } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import type { VegaId } from './rows';

/** The festival with this partner on the given day, with nearly all pieces of the days before. */
const together =
  (npcId: VegaId, day = 4) =>
  async (): Promise<void> => {
    await prepareScene('town');
    const { mgrGameTimer, mgrGuide, mgrLove, mgrPlot, mgrQiXi } = game;
    mgrGuide.forceFinishGuide(GUIDE.opening);
    if (!isFeast('qixi')) mgrGameTimer._visitFeast('qixi');
    mgrLove._debugSetLoveStage(npcId, 5);
    mgrQiXi.doMarkFirstTip();
    mgrQiXi.doToBeVega(npcId);
    // Walks through the days before the wanted one. With day 4 it runs for 1, 2 and 3, and the
    // dates get the offsets -6, -5 and -4.
    for (let i = 1; i < day; i++) {
      // Piece 7 is held back, so the picture stays incomplete.
      for (const id of mgrQiXi.getDayReward(i)![`rewards3_${npcId}`]) if (id !== 7) mgrQiXi.doTakedJigsaw(id);
      moveDate(feastMoment('qixi', i - 7, 19));
      mgrQiXi.isInActivityTime();
    }
    const [first, second] = mgrQiXi.getTodayTaskIds();
    for (const id of [first!, second!]) {
      mgrPlot.unlockNewTaskId(mgrQiXi.getPlanStart(id));
      mgrQiXi._debugFishingExectingTask(id);
    }
    // Takes the hearts of the first plan and leaves those of the second untaken.
    mgrQiXi.doTakeTaskReward(first!);
  };

export default {
  views: {
    vQIXiSelectTipDilog: () => ({ loverId: 18, fcnNotarize: () => {} }),
    vQiXiHugDialog: () => ({ loverNpcId: 18 }),
  },
  cells: {
    vQiXiMainTaskItem: () => [0, [11, 12, 13]],
    vQiXiMainDailyRewardItem: () => [{ itemId: 104002001, amount: 1, index: 1 }],
    vQiXiAllRewardItem: () => [1],
    vQiXiDoTakedJigsawItem: () => [4],
    vQiXiiRewardDescListItem: () => [[104002001, 1]],
    vQixiMainItemDesc: () => [104002001],
  },
  scenes: {
    qixi: together(18),
    qixiQiyue: together(4),
    qixiTinger: together(11, 7),
  },
} satisfies Samples;
