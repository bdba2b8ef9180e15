/*
 * Sets up game states in which the car dialogs and drives can be shown: contexts for views, fills
 * that give the player items, and scenes that open something in the town. rich and rebuild change
 * what the player owns, while withCar and drive return scene functions with their arguments bound.
 * Each scene awaits prepareScene before touching the game. withCar and drive leave the rest to
 * callbacks and timers, so their promises can settle before the car is in place.
 */
import { cfg } from '@/cfg';
import { GUIDE } from '@/cfgIds';
import { prepareScene, type Samples } from '@/play/samples';
import { GameController } from '@/world/control/GameController';
import type { DrivingDialog } from '@/world/driving/DrivingDialog';
import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import type { ViewName } from '@/zvframework/view/view';

/** Calls a car in the street; `more` runs when it has arrived. */
const withCar = (carId: number, point: string, hour: number, more?: () => void) => async (): Promise<void> => {
  await prepareScene('town');
  // Hours may be fractions: the 19.3 of ownCarDriven becomes 69480 seconds, which is 19:18.
  game.mgrGameTimer.setDayAndTime(71, hour * 3600);
  game.mgrBag.addItemAmount(2, 1204, '', true);
  for (const { id } of Object.values(cfg.get_car_db_map())) game.mgrBag.addItemAmount(id, 1, '', true);
  Timer.callLater(1.2, () => {
    game.mgrDirector.closeAllViews();
    // The `!` asserts that the point exists; for a name without data the destructuring would throw
    // inside the timer.
    const { x, y } = game.mgrGame.getPathPointData(point)!;
    GameController.ins?.transmitToPos(x, y - 50);
    game.mgrCar.doCallCar({ itemId: carId, amount: 1 });
    // This delay starts at the call of the car, so `more` runs about 1.2 + 4 = 5.2 seconds after
    // the timer above was set.
    if (more) Timer.callLater(4, more);
  });
};
/** Gets into the car and steers to the right and round a bend. */
const driveOff = () => {
  game.mgrDirector.closeAllViews();
  MsgHandler.sendMsg(MESSAGE.MSG_CAR_INTO);
  const steer = (x: number, y: number) => () => MsgHandler.sendMsg('MSG_CAR_MOVE', { dir: { x, y }, progress: 1 });
  // Both delays count from now, so the car heads right for about 1.2 seconds before the bend.
  // steer returns a function because callLater needs something to run later.
  Timer.callLater(0.1, steer(1, 0));
  Timer.callLater(1.3, steer(0.7, -0.7));
};

/**
 * The numbers fit the sums in TheoryResult: 20 - 19 - 1 leaves 0 unanswered, and one mistake at 5
 * points gives a score of 95.
 */
const result = () => ({ questionCount: 20, rightCount: 19, wrongCount: 1, usedTime: 312 });

/** Opens a drive of the driving school, with the car at this position. */
const drive =
  (view: ViewName, x: number, y: number, angle: number, more: Partial<DrivingTest2Car> = {}) =>
  async (): Promise<void> => {
    await prepareScene('town');
    game.mgrGuide.forceFinishGuide(GUIDE.drivingPanel);
    // The cast is unchecked: `view` must name a dialog that has `car` and `waitLoadingFinished`,
    // or the code below fails at run time.
    const dialog = game.mgrDirector.openDialog(view, { bSimulation: true }) as unknown as DrivingDialog;
    dialog.waitLoadingFinished(() =>
      Timer.callLater(
        0.1,
        () => {
          const { car } = dialog;
          // `more` is spread last so that a scene can override the defaults, as yardBay does with
          // gear 'R' in place of 'D'.
          Object.assign(car, { bSafetyBeltActive: true, gearState: 'D', ...more });
          // Map units and degrees. The 130, -126 of roadStart is the spot where buildTown puts the
          // car, since OUT.right is -1.5 * 84 = -126.
          Object.assign(car.body, { x, y, angle });
        },
        dialog,
      ),
    );
  };

/** Gives the player money, coupons, cars and parts. */
function rich(): void {
  const give = (itemId: number, amount: number) => game.mgrBag.addItemAmount(itemId, amount, '', true);
  give(2, 43704);
  for (const { couponDiscount7, couponDiscount9, id } of Object.values(cfg.get_car_db_map()).slice(0, 3)) {
    give(id, 1);
    give(couponDiscount7, 1);
    give(couponDiscount9, 1);
  }
  for (const { id } of Object.values(cfg.get_car_part_db_map())) give(id, 2);
}

/** Builds three parts into the first car. */
const rebuild = (): void => {
  let [car] = game.mgrCarModification.getAllModifiedCars();
  for (const partId of [118004001, 118004004, 118003002]) {
    // Each result is the base for the next part. When tryAddPart returns null or undefined, `??`
    // keeps the car as it was and the loop goes on; with no car in the list, nothing is built.
    if (car) car = game.mgrCarModification.tryAddPart(car, partId, []) ?? car;
  }
};

export default {
  views: {
    vCarOrderConfirmDialog: () => ({ carId: 10000851 }),
    vCarAssembleAddPartDialog: () => ({ bCompound: true, bHave: true, selectCount: 2, fOnClick: () => {} }),
    vCarAssembleLockDialog: () => ({ fOnClick: () => {} }),
    vCarDisassembleResultDialog: () => ({
      datas: [118007001, 118005001, 118004003, 10001922].map((itemId) => ({ itemId, amount: 1 })),
      desc: '您拆解了一辆<color=#fa913d>星火小轿</c>,获得以下零件',
    }),
    vDrivingTestDialog: () => ({ bSimulation: true }),
    vDrivingTest4Dialog: () => ({ bSimulation: true }),
    vDrivingTest2Dialog: () => ({ bSimulation: true }),
    vDrivingTest2EasyDialog: () => ({ bSimulation: true }),
    vDrivingTest3Dialog: () => ({ bSimulation: true }),
    vDrivingTest3EasyDialog: () => ({ bSimulation: true }),
    vDrivingTestOverDialog: result,
    vDrivingTest4OverDialog: result,
  },
  fills: {
    vCarOrderConfirmDialog: rich,
    vCarAssembleAddPartDialog: rich,
    vCarPublicizeDialog: rich,
    vCarPublicizeStage2: rich,
    vCarPublicizeStage3: rich,
    vCarPublicizeStage4: rich,
    vCarCallDialog: rich,
    vCarAssembleDialog: () => {
      rich();
      rebuild();
    },
    vCarAssembleHandbookDialog: rich,
    vCarAssemblePartCompoundDialog: rich,
    vCarDisassembleDialog: () => {
      rich();
      rebuild();
    },
    vHideCarDialog: () => {
      // Only the item ids of the first three materials are used, and one of each is given.
      for (const [itemId] of cfg.get_car_db(118001001)!.mergeNeedMaterials!.slice(0, 3)) game.mgrBag.addItemAmount(itemId, 1, '', true);
    },
  },
  scenes: {
    ...Object.fromEntries(
      ([1, 2, 3, 4] as const).map((stage) => [
        `launch${stage}`,
        async () => {
          await prepareScene('town');
          rich();
          // The stage is set before the dialog opens, so that the dialog can start from it.
          game.mgrCar.debugPublicizeProgress(stage);
          game.mgrDirector.openDialog('vCarPublicizeDialog');
        },
      ]),
    ),
    yardCorner: drive('vDrivingTest2Dialog', 740, -90, 150, { turnSingleState: 'right' }),
    yardBay: drive('vDrivingTest2Dialog', -130, -160, 120, { gearState: 'R', bActiveBrake: true }),
    yardKerb: drive('vDrivingTest2Dialog', 250, -150, 90),
    yardBends: drive('vDrivingTest2Dialog', -600, -90, 50),
    roadStart: drive('vDrivingTest3Dialog', 130, -126, -90),
    roadClass: drive('vDrivingTest3Dialog', 1240, -126, -90, { bActiveBrake: true }),
    roadTurn: drive('vDrivingTest3Dialog', 7600, -110, -60, { turnSingleState: 'left' }),
    roadSide: drive('vDrivingTest3Dialog', 2880, 200, 20),
    ownCar: withCar(10000851, 'NPCHotel', 10),
    ownCarDriven: withCar(10000853, 'NPCHotel', 19.3, driveOff),
    yardEnd: drive('vDrivingTest2Dialog', -581, 330, 0),
  },
} satisfies Samples;
