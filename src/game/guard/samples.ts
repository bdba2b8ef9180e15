/*
 * Builds ready-made situations for looking at the guard's jobs. Each function under `scenes` loads
 * the town first, then sets the day and the clock, and only then starts a job or opens its view.
 * The entries under `views` return made-up data for a single dialog, so that it can be shown
 * without playing a shift.
 */
import { openView, prepareScene, type Samples } from '@/play/samples';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import type { vSecurityPostDialog } from './views/vSecurityPostDialog';
import type { vSubwayCheckDialog } from './views/vSubwayCheckDialog';

/** A shift at the gate, with its first dialog closed. */
const post = async (): Promise<void> => {
  await prepareScene('town');
  // The time is given in seconds: 10 * 3600 is ten o'clock, here on day 26.
  game.mgrGameTimer.setDayAndTime(26, 10 * 3600);
  game.mgrBag.addItemAmount(2, 640, '');
  const gate = openView('vSecurityPostDialog');
  // The first dialog is looked up by name 0.6 seconds after the gate has loaded; if it isn't there
  // by then, nothing is closed.
  gate.waitLoadingFinished(() =>
    Timer.callLater(0.6, () => (Reflect.get(globalThis, 'vSecurityPostTaskReceiveDialog') as vSecurityPostDialog)?.closeDialog(), gate),
  );
};
/** A patrol beside a wrongly parked car. */
const patrol = async (): Promise<void> => {
  await prepareScene('town');
  game.mgrGameTimer.setDayAndTime(1, 10 * 3600);
  game.mgrSecurityGuard.acceptJob(1);
  // The views are closed a second after the job is accepted, and only then is the player moved, to
  // a point beside the path point: 110 less in x and 40 less in y.
  Timer.callLater(1, () => {
    game.mgrDirector.closeAllViews();
    const { x, y } = game.mgrGame.getPathPointData('carMain2')!;
    GameController.ins?.transmitToPos(x - 110, y - 40);
  });
};
/** A shift in the hall of the underground, with its first dialog closed. */
const subway = async (): Promise<void> => {
  await prepareScene('town');
  game.mgrGameTimer.setDayAndTime(34, 9 * 3600);
  const hall = openView('vSubwayCheckDialog');
  hall.waitLoadingFinished(() =>
    Timer.callLater(0.6, () => (Reflect.get(globalThis, 'vSubwayCheckPreDialog') as vSubwayCheckDialog)?.closeDialog(), hall),
  );
};
/** A shift in the car park. */
const parking = async (): Promise<void> => {
  await prepareScene('town');
  game.mgrGameTimer.setDayAndTime(51, 10 * 3600);
  game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
  game.mgrSecurityGuard.joinParkingGame();
  game.mgrDirector.openDialog('vSecurityParkingDialog');
};
const goose = { spineId: 'passenger_gooseman', desc: '谭放鹅的包里，有一样东西不坐地铁。你看出来了。', bag: 'game/subway/gooseman' };
/**
 * Shared by two dialogs. The identity card spreads it into a new object with `bBadGuy`, so the
 * notice still gets it without that field.
 */
const dancer = { npcId: 'resident_dancer', spineId: 'resident_dancer', bUndercover: false, specialType: 0 };

export default {
  views: {
    vSecurityPostIdCardDialog: () => ({ ...dancer, bBadGuy: true }),
    vSecurityPostNoticeDialog: () => dancer,
    vSecurityPostOverDialog: () => ({ totalPriceUp: 86, totalPriceDown: 14, fined: 14, hours: 2 }),
    vSecurityParkingAccidentDealDialog: () => ({ accident: { car1: { carId: 1 }, car2: { carId: 6 }, time: 3 } }),
    vSecurityParkingSettlementDialog: () => ({
      ...{ parkingFinishCount: 12, exitingFinishCount: 9, parkingFailedCount: 1, worked: 1 },
      ...{ accidentNotDealCount: 0, accidentDealGoodCount: 1, accidentDealBadCount: 0, accidentComplaintCount: 1, payRate: 1 },
    }),
    vSubwayNoticeDialog: () => ({ spineId: 'npc_07', desc: '刚才上车的“陶一刀”，跟你说谢谢。车上少了十一把勺子。' }),
    vSubwayRewardDialog: () => goose,
    vSubwayScanDialog: () => ({ propId: 7 }),
    vSubwayOverDialog: () => ({ dealNpcCount: 14, totalReward: 48, totalFine: 24, totalWinningAmount: 10, hours: 3 }),
  },
  scenes: { gate: post, guardPatrol: patrol, subway, parking },
} satisfies Samples;
