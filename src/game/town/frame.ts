import { game } from '@/zvframework/game';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type { WorldScene } from './views/WorldScene';

/** Game seconds in a real second. */
const PACE = 60;

/** Called in each frame of the world, in this order. People and things on the map have a list of their own in `GameController`. */
export const frame: readonly ((scene: WorldScene, dt: number) => void)[] = [
  function clock(_scene, dt) {
    game.mgrGameTimer.updateTimerLazy(PACE * dt, true);
  },
  // The night begins here and nowhere else: never inside an action that skips hours.
  function dayEnd() {
    game.mgrDay.tryEndDay();
  },
  function everybody({ gameController }, dt) {
    gameController.tryUpdate(dt);
  },
  function viewsStopTheRole({ gameController }) {
    if (DialogBase.isDialogExist()) gameController.role?.OnMsgMainRoleMoveEnd();
  },
  function fullScreenViews({ gameController, nodeUI, noderockeClickRange, bSteering }) {
    const bSeen = !DialogBase.isFullScreen();
    for (const node of [gameController.node, nodeUI]) node.active = bSeen;
    noderockeClickRange.active = bSeen && bSteering;
  },
  function performance(_scene, dt) {
    if (!DialogBase.isFullScreen()) game.mgrPerform.updatePerforming(dt);
  },
];
