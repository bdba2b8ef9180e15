/*
 * Builds ready-made festival states for sample views, cells and scenes. `celebrate` and `shooting`
 * take their settings first and return an async function, so no scene touches the game until that
 * function is called. `shooting` runs `celebrate` first and adds its own items to what that left
 * in the managers of `game`. The aiming and firing then go on through timers.
 */
import { GUIDE } from '@/cfgIds';
import { platform } from '@/engine/platform/platform';
import { prepareScene, type Samples } from '@/play/samples';
import { GameController } from '@/world/control/GameController';
import { feastMoment, isFeast, moveDate } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { FIRST_TASK } from './mgrAnniversary2023';
import { SLINGSHOT_TASK } from './mgrAnniversary2024';

/** Opens the town on a morning of 永兴节, after the television has announced it. `day`: days after its start. */
const celebrate =
  (day = 2) =>
  async (): Promise<void> => {
    await prepareScene('town');
    const { mgrGameTimer, mgrGuide, mgrPlot, mgrBag, mgrAnniversary2023: feast } = game;
    if (!isFeast('anniversary')) mgrGameTimer._visitFeast('anniversary');
    mgrGuide.forceFinishGuide(GUIDE.opening);
    feast.tyrUpdate();
    mgrPlot.finishSeriesTask(FIRST_TASK);
    // Comes last of the date changes here, so the scene ends on the requested day: `celebrate(16)`
    // gives day 16 at hour 9.
    moveDate(feastMoment('anniversary', day, 9));
    mgrBag.addItemAmount(Item.ITEM_ID_ANNIVERSARY_WORK_TICKET, 44, '', true);
    mgrBag.addItemAmount(Item.ITEM_ID_ANNIVERSARY_GOOD_TICKET, 137, '', true);
  };

/** Places the player under two balloons with the slingshot in hand. `shots`: marbles that are fired. */
const shooting =
  (shots = 0) =>
  async (): Promise<void> => {
    // Sets the date before the town opens, because balloons appear only when it opens.
    moveDate(feastMoment('anniversary', 6, 9));
    // The first call only builds the function, the second runs it. It gets the same day 6 as
    // above, since `celebrate` sets the date again.
    await celebrate(6)();
    const { mgrAnniversary2024: feast, mgrBag, mgrPlot, mgrGame } = game;
    feast.doMarkFirstTip();
    mgrPlot.finishSeriesTask(SLINGSHOT_TASK);
    mgrBag.addItemAmount(Item.ITEM_ID_SLINGSHOT, 1, '', true);
    mgrBag.addItemAmount(Item.ITEM_ID_SLINGSHOT_BULLET, 15, '', true);
    mgrBag.addItemAmount(Item.ITEM_ID_ANNIVERSARY_2024_TICKET, 46, '', true);
    const go = (): void => {
      const world = GameController.ins;
      // Tries again until the role exists, with no limit on the number of tries.
      if (!world?.role) {
        platform.after(100, go);
        return;
      }
      const { x, y } = mgrGame.getPathPointData('balloon3')!;
      world.transmitToPos(x - 150, y - 40);
      platform.after(2500, () => {
        feast.enterShoot();
        world.role!.forward(1);
        for (let turn = 0; turn < 11; turn++) feast.upAngle();
        // Spaces the shots out: 3 shots are set for 0, 300 and 600, while 0 shots leave the loop
        // empty.
        for (let i = 0; i < shots; i++) platform.after(300 * i, () => feast.shoot());
      });
    };
    // Not awaited, so the scene's promise can resolve before the player is placed.
    go();
  };

export default {
  views: {
    vTvDialog: () => ({ groupId: 1 }),
    vAnniversaryNoticeDialog: () => ({ id: 1 }),
    vAnniversaryBoxRatioDialog: () => ({ dropId: 729_021_110 }),
    vAnniversaryOpenBoxDialog: () => ({
      results: [
        { itemId: 104001002, amount: 6 },
        { itemId: 104002105, amount: 1 },
        { itemId: 104002209, amount: 1 },
      ],
    }),
    vAnniversaryGotLimitDialog: () => ({ itemId: 129_021_010, amount: 1 }),
  },
  cells: {
    vAnniversaryTaskItem: () => [1],
    vAnniversaryShopItem: () => [{ itemId: 104001002, bUnlock: false }],
    // The outer array holds a single entry, which is itself the list of ratios.
    vAnniversaryRatioItem: () => [
      [
        { itemId: 104001002, ratio: 0.12 },
        { itemId: 129_021_010, ratio: 0.08 },
      ],
    ],
  },
  scenes: {
    anniversary: celebrate(),
    anniversaryChests: celebrate(16),
    balloons: shooting(),
    balloonsBurst: shooting(3),
  },
} satisfies Samples;
