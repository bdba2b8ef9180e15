import { isBusy } from '@/world/busy';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { countDown } from '../flood/countdown';
import { tellAwakening } from '../flood/newStart';
import { STEP } from '../flood/stage';

/** Seconds between two checks whether the story in which the player wakes up after the flood still has to be told. */
const LOOK = 2;

populate('game', (world) => {
  let waited = 0;
  world.addStep('late', 'flood', (dt) => {
    countDown();
    waited += dt;
    if (waited < LOOK) return;
    waited = 0;
    // If the game was closed during the story of waking up, it is told again.
    if (game.mgrPlot.isTaskExecuting(STEP.awake) && !isBusy() && !game.mgrDay.bInLight) tellAwakening();
  });
});
