/*
 * Sets up states of a house move that can be opened directly, without playing up to them. Views
 * and fills prepare the game data; scenes open the street and then play their steps on timers, by
 * message or by calling the open dialog.
 */
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { PLAYER } from './mgrHouseMoving';
import { vHouseMovingDialog } from './views/vHouseMovingDialog';

/** Starts a job for this family with three movers. */
const taken = (taskId: number): object => {
  const { mgrHouseMoving } = game;
  mgrHouseMoving.unlockHouseMoving();
  mgrHouseMoving.generateTask();
  // There must be a task by now, so an offer is generated first and then overwritten with the
  // wanted family.
  Object.assign(mgrHouseMoving.getCurTaskInfo()!, { taskId, taskState: 2, receivedWorkerIds: [1, PLAYER, 4] });
  mgrHouseMoving.bInExcution = true;
  return {};
};
/** Opens the street in front of a family's house. `then`: steps that follow with a pause after each. */
const move =
  (taskId: number, ...then: (() => void)[]) =>
  async (): Promise<void> => {
    await prepareScene('town');
    game.mgrDirector.openDialog('vHouseMovingDialog', taken(taskId), true);
    // Three steps run 1.5, 2.2 and 2.9 seconds after the dialog is requested.
    for (const [i, step] of then.entries()) setTimeout(step, 1500 + 700 * i);
  };
const goIn = () => MsgHandler.sendMsg('MSG_HOUSE_MOVING_IN_CODE_RIGHT');
/**
 * Looked up at each call, since the dialog isn't open yet when this module loads.
 */
const scene = () => vHouseMovingDialog.ins!;
const takeBooks = () => {
  for (const item of scene().items) if (item.itemId === 1) item.carryItem();
};

export default {
  views: {
    vHouseMovingLoadingDialog: () => taken(2),
    vHouseMovingDialog: () => taken(2),
    vHouseMovingOverDialog: () => {
      taken(11);
      return { taskId: 11, ids: [1, PLAYER, 4], weights: [0, 128, 74], restNum: 1 };
    },
  },
  fills: {
    vPhoneHouseMoveing: () => {
      game.mgrHouseMoving.unlockHouseMoving();
      game.mgrHouseMoving.generateTask();
    },
  },
  scenes: {
    moving: move(2),
    movingFlat: move(6, goIn),
    movingStairs: move(4, goIn, takeBooks, () => MsgHandler.sendMsg('MSG_HOUSE_MOVING_IN_CORRIDOR')),
    movingLift: move(10, goIn, takeBooks, () => scene().comLiftController.forceOpenDoor()),
  },
} satisfies Samples;
