import type { Samples } from '@/play/samples';
import { E_JOB_ID } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

/** A slot with somebody of that experience, and the brick site before him. */
const shift =
  (exp: number, view = 'vMoveBrickGameDialogV2', context = {}) =>
  (): Promise<void> =>
    new Promise((entered) => {
      game.mgrGameRole.gameRoleId = 1;
      const loadOverCb = () => {
        game.mgrGameTimer.reStart();
        game.mgrMoveBrick.setCurExp(exp);
        game.mgrJob.setJobUsed(E_JOB_ID.moveBrick);
        // Nobody offers a video over it.
        game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
        game.mgrDirector.openDialog(view, context);
        entered();
      };
      game.mgrDirector.openDialog('vGameRoleLoadDialog', { loadOverCb });
    });

export default {
  views: {
    vMoveBrickOverDialog: () => ({ finishOrders: [14, 9, 12, 11].map((reward, i) => ({ basketId: 10 + (i % 2), reward, exp: 26 })) }),
  },
  scenes: {
    bricks: shift(0),
    bricksMaster: shift(20_000),
    bricksFlooded: shift(5000, 'vMoveBrickGameDialogV2ForBreak', { bTakeBrick: true, bUseGlove: true }),
  },
} satisfies Samples;
