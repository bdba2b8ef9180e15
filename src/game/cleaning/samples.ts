/*
 * Sets up sample scenes of the sweeping game: a finished drawing, the sweeper out on its road, and
 * a run that is well under way. The two scenes with the plan share `open`, which puts the game in
 * a fixed state before the dialog loads, and `draw`, which feeds a written route to the dialog
 * cell by cell. The order matters, since the dialog reads the state of `mgrJinren` once while it
 * loads.
 */
import { openView, prepareScene, type Samples } from '@/play/samples';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { mgrJinren } from './mgrJinren';
import type { vJinrenLaneDialog } from './views/vJinrenLaneDialog';

/** A good route through the first town, cell by cell from the start. */
const way = 'RRRRUUURUURRRUUUURRRRDDDLLL';
const steps = { R: { x: 1, y: 0 }, L: { x: -1, y: 0 }, U: { x: 0, y: 1 }, D: { x: 0, y: -1 } } as const;

const open = async (): Promise<vJinrenLaneDialog> => {
  await prepareScene('town');
  // Early afternoon, because from 21:00 the dialog asks the player to leave. The seven hours
  // skipped in `sweepingRuns` end at 20:00, still before that.
  game.mgrGameTimer.setDayAndTime(46, 13 * 3600);
  mgrJinren.setGameStateToPlan();
  // Without this the dialog would open the explanation on top of itself.
  mgrJinren.openExplain();
  const plan = openView('vJinrenLaneDialog', { stageId: 1 });
  // `addLineGrid` draws with the pen, which exists only after the dialog has loaded.
  await new Promise<void>((ready) => plan.waitLoadingFinished(ready));
  return plan;
};
const draw = (plan: vJinrenLaneDialog): void => {
  let at = plan.getStartGrid();
  plan.addLineGrid(at);
  for (const step of way) {
    // `addLineGrid` does not check for streets, so `way` itself must stay on them.
    const { x, y } = steps[step as keyof typeof steps];
    const next = mgrJinren.getPoints(1).find((row) => row.x === at.x + x && row.y === at.y + y);
    at = { x: at.x + x, y: at.y + y, pointId: next?.pointId ?? '' };
    plan.addLineGrid(at);
  }
};

export default {
  views: {},
  scenes: {
    sweeping: async () => draw(await open()),
    /** The sweeper on Peace road, where it drives up and down. */
    sweeperOut: async () => {
      await prepareScene('town');
      mgrJinren.setGameStateToPlan();
      mgrJinren.setGameStateToRun(1, [{ xCoordinate: 0, yCoordinate: 9 }]);
      Timer.callLater(1, () => GameController.ins?.transmitToPos(-2200, -520));
    },
    sweepingRuns: async () => {
      const plan = await open();
      draw(plan);
      mgrJinren.setGameStateToRun(1, plan.getLane());
      // The dialog does not notice the new state by itself; this call switches its panels and
      // places the lorry.
      plan.refreshGameStateInfo();
      Timer.callLater(0.1, () => game.mgrGameTimer.trySkipTime(3600 * 7), plan);
    },
  },
} satisfies Samples;
