/*
 * Provides a finished result for the dialog after a shift, and three scenes that open the belts
 * with different experience. A scene first loads a role, prepares it in the callback, and resolves
 * once the dialog has been asked for.
 */
import { GUIDE } from '@/cfgIds';
import type { Samples } from '@/play/samples';
import { E_JOB_ID } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

/** A life with a sorter of this experience, at the start of a shift. */
const shift =
  (exp: number, bKnown = true) =>
  (): Promise<void> =>
    new Promise((entered) => {
      game.mgrGameRole.gameRoleId = 1;
      const loadOverCb = () => {
        game.mgrGameTimer.reStart();
        game.mgrDiversion.setCurExp(exp);
        // Without this, job and guide stay as the loaded role has them.
        if (bKnown) {
          game.mgrJob.setJobUsed(E_JOB_ID.diversion);
          game.mgrGuide.forceFinishGuide(GUIDE.sorting);
        }
        // No video is offered.
        game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
        game.mgrDirector.openDialog('vDiversionDialog');
        entered();
      };
      game.mgrDirector.openDialog('vGameRoleLoadDialog', { loadOverCb });
    });

export default {
  views: {
    // The numbers fit together: 19 groups at 3 元 make 57, and fines of 4 and 6 leave 47.
    vDiversionOverDialog: () => ({
      rightCount: 19,
      errorCount: 2,
      damageCount: 2,
      totalReward: 47,
      errorReward: 4,
      damageReward: 6,
      agency: 0,
      worked: 1,
    }),
  },
  scenes: { sorting: shift(0), sortingFirst: shift(0, false), sortingMaster: shift(20_000) },
} satisfies Samples;
