import { prepareScene, type Samples } from '@/play/samples';
import { GameController } from '@/world/control/GameController';
import { moveDate } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';

/** Moves the date to a day on which two trials are open, one of them not for long. */
const twoDoors = (): readonly [number, number] => {
  moveDate(new Date(2027, 0, 19, 12).getTime());
  return game.mgrZevEduRovAdido.getOpenTimeIds() as [number, number];
};

export default {
  fills: { vZevEduRovAdidoDialog: () => game.mgrZevEduRovAdido.tryDidTime(twoDoors()[1]) },
  views: {
    vZevEduRovAdidoConfirmDialog: () => ({ timeId: twoDoors()[1], gotoCb: () => {} }),
  },
  scenes: {
    /** Under the clock tower, beside the keeper of the trial. */
    trialKeeper: async () => {
      await prepareScene('town');
      const { x, y } = game.mgrGame.getNpcPos('NPCZevEduRovAdido');
      Timer.callLater(1, () => GameController.ins?.transmitToPos(x + 60, y - 40));
    },
    /** In the middle of a trial. */
    onTrial: async () => {
      await prepareScene('town');
      game.mgrZevEduRovAdido.enterModeOnTrial(twoDoors()[1]);
    },
  },
} satisfies Samples;
