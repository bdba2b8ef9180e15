import type { Samples } from '@/play/samples';
import { E_JOB_ID } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

/** A slot with a waiter of that experience, and a full room before him. */
const shift = (exp: number) => (): Promise<void> =>
  new Promise((entered) => {
    game.mgrGameRole.gameRoleId = 1;
    const loadOverCb = () => {
      game.mgrGameTimer.reStart();
      game.mgrPlate.setCurExp(exp);
      game.mgrJob.setJobUsed(E_JOB_ID.waiter);
      // Nobody offers a video over it.
      game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
      game.mgrDirector.openDialog('vPlateGameDialog');
      entered();
    };
    game.mgrDirector.openDialog('vGameRoleLoadDialog', { loadOverCb });
  });

export default {
  views: {
    vPlateAdIncomeDialog: () => ({ buffId: 7 }),
    vPlateOverDialog: () => ({ allSeviceOver: 15, allReward: 52.4, allExp: 96 }),
  },
  scenes: { waiter: shift(0), waiterMaster: shift(20_000) },
} satisfies Samples;
