import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { PLAYER } from './mgrHouseMoving';
import { HouseMovingController } from './scene/HouseMovingController';

/** Somebody of `house_moving_task_db` is being moved, with three who carry. */
const taken = (taskId: number): object => {
  const { mgrHouseMoving } = game;
  mgrHouseMoving.unlockHouseMoving();
  mgrHouseMoving.generateTask();
  Object.assign(mgrHouseMoving.getCurTaskInfo()!, { taskId, taskState: 2, receivedWorkerIds: [1, PLAYER, 4] });
  mgrHouseMoving.bInExcution = true;
  return {};
};
const move =
  (taskId: number, bInside = false) =>
  async (): Promise<void> => {
    await prepareScene('town');
    game.mgrDirector.openDialog('vHouseMovingDialog', { ...taken(taskId), fOnLoadedFunc: () => {} }, true);
    if (bInside) setTimeout(() => MsgHandler.sendMsg('MSG_HOUSE_MOVING_IN_CODE_RIGHT'), 600);
  };

export default {
  views: {
    vHouseMovingLoadingDialog: () => taken(2),
    vHouseMovingDialog: () => taken(2),
    vHouseMovingOverDialog: () => {
      taken(11);
      const controller = new HouseMovingController();
      controller.addMoveItemWeight(PLAYER, 128);
      controller.addMoveItemWeight(4, 74);
      HouseMovingController.instance = controller;
      return { restNum: 1 };
    },
    vPhoneHouseMoveing: () => {
      game.mgrHouseMoving.unlockHouseMoving();
      game.mgrHouseMoving.generateTask();
      return {};
    },
  },
  scenes: { moving: move(2), movingFlat: move(6, true) },
} satisfies Samples;
