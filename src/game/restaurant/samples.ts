import { openView, type Samples } from '@/play/samples';
import { E_JOB_ID } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import type { vPlateGameDialog } from './views/vPlateGameDialog';

/** Opens a shift for a waiter with `exp` experience, then calls `busy`. */
const shift =
  (exp: number, busy: (view: vPlateGameDialog) => void = () => {}) =>
  (): Promise<void> =>
    new Promise((entered) => {
      game.mgrGameRole.gameRoleId = 1;
      const loadOverCb = () => {
        game.mgrGameTimer.reStart();
        game.mgrPlate.setCurExp(exp);
        game.mgrJob.setJobUsed(E_JOB_ID.waiter);
        // Prevents that a video is offered.
        game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
        const view = openView('vPlateGameDialog');
        view.waitLoadingFinished(() => Timer.callLater(0.1, () => busy(view), view));
        entered();
      };
      game.mgrDirector.openDialog('vGameRoleLoadDialog', { loadOverCb });
    });

/** Fills the room: all tables taken, people at the door, both hands full, and the robot at work. */
function rush({ gameCtl, buttonTool1 }: vPlateGameDialog): void {
  const { player } = gameCtl;
  const stand = (x: number, y: number, seconds: number) => {
    player.node.setPosition(x, y);
    for (let time = 0; time < seconds; time += 0.05) gameCtl.tryUpdate(0.05);
  };
  player.tryTakeBuff([5], buttonTool1.node);
  stand(-110, -100, 30);
  stand(60, 46, 5);
  stand(-196, -100, 0.1);
  stand(60, 46, 3);
}

export default {
  views: {
    vPlateAdIncomeDialog: () => ({ buffId: 7 }),
    vPlateOverDialog: () => {
      game.mgrPlate.countShift(11);
      return { allSeviceOver: 12, allReward: 43.4, allExp: 50, tips: { 3: 5.2 }, part: 1 };
    },
    vPlateTitleDialog: () => ({ title: 3 }),
  },
  scenes: { waiter: shift(0), waiterRush: shift(20_000, rush) },
} satisfies Samples;
