import { prepareScene, type Samples } from '@/play/samples';
import type { DrivingDialog } from '@/world/driving/DrivingDialog';
import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';

const result = () => ({ questionCount: 20, rightCount: 19, wrongCount: 1, usedTime: 312 });

/** A drive of the school with the car at some place of its ground. */
const drive =
  (view: string, x: number, y: number, angle: number, more: Partial<DrivingTest2Car> = {}) =>
  async (): Promise<void> => {
    await prepareScene('town');
    game.mgrGuide.forceFinishGuide(108);
    const dialog = game.mgrDirector.openDialog(view, { bSimulation: true }) as unknown as DrivingDialog;
    dialog.waitLoadingFinished(() =>
      Timer.callLater(
        0.1,
        () => {
          const { car } = dialog;
          Object.assign(car, { bSafetyBeltActive: true, gearState: 'D', ...more });
          Object.assign(car.body, { x, y, angle });
        },
        dialog,
      ),
    );
  };

export default {
  views: {
    vDrivingTestDialog: () => ({ bSimulation: true }),
    vDrivingTest4Dialog: () => ({ bSimulation: true }),
    vDrivingTest2Dialog: () => ({ bSimulation: true }),
    vDrivingTest2EasyDialog: () => ({ bSimulation: true }),
    vDrivingTest3Dialog: () => ({ bSimulation: true }),
    vDrivingTest3EasyDialog: () => ({ bSimulation: true }),
    vDrivingTestOverDialog: result,
    vDrivingTest4OverDialog: result,
  },
  scenes: {
    yardCorner: drive('vDrivingTest2Dialog', 740, -90, 150, { turnSingleState: 'right' }),
    yardBay: drive('vDrivingTest2Dialog', -130, -160, 120, { gearState: 'R', bActiveBrake: true }),
    yardKerb: drive('vDrivingTest2Dialog', 250, -150, 90),
    yardBends: drive('vDrivingTest2Dialog', -600, -90, 50),
    roadStart: drive('vDrivingTest3Dialog', 130, -126, -90),
    roadClass: drive('vDrivingTest3Dialog', 1240, -126, -90, { bActiveBrake: true }),
    roadTurn: drive('vDrivingTest3Dialog', 7600, -110, -60, { turnSingleState: 'left' }),
    roadSide: drive('vDrivingTest3Dialog', 2880, 200, 20),
    yardEnd: drive('vDrivingTest2Dialog', -581, 330, 0),
  },
} satisfies Samples;
