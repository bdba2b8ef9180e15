/*
 * Builds ready-made states of the game: arguments with which dialogs can be opened, the goods or
 * settings that some of them need, and whole scenes. Scenes go through `atStage`, which returns a
 * function, so nothing runs until a scene is asked for. Scenes with more to set up await that
 * function first and then change the running game through its managers. The scenes of the contest
 * get their starting state passed in from here.
 */
import { cfg } from '@/cfg';
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { standingScenes, standingViews } from './standing/samples';

/** The son's town at a stage of the disaster. `x`, `y`: where the player stands. */
const atStage =
  (stage: number, day = 95, x?: number, y = 0) =>
  async (): Promise<void> => {
    // The town has to be there first: all later steps act on the managers of the running game.
    await prepareScene('town');
    game.mgrGameTimer.setDayAndTime(day, 10 * 3600);
    game.mgrPlot.isSeriesTaskCanStart = () => false;
    // Skips the story in which the player wakes up after the flood.
    if (stage > 2) game.mgrStory.playStory = () => null;
    // Comes after the two replacements above, so that entering the stage already meets them.
    game.mgrCataclysm._debugEnterStage(stage);
    if (x !== undefined) game.mgrGame.setRolePos({ x, y });
  };

/** Washes two heaps of mud at the door of each house. Returns the progress of the houses before that. */
const washDoors = (houses: readonly number[]): Record<number, number> =>
  Object.fromEntries(
    houses.map((id) => {
      const { getRebuildingInfo, getRebuildingProgress } = game.mgrCataclysm2;
      // Read before the heaps are added, since the caller wants the progress from before the work.
      const before = getRebuildingProgress(id);
      getRebuildingInfo(id)!.cleanedSludgeNum += 2;
      return [id, before];
    }),
  );

export default {
  views: {
    ...standingViews,
    vCataclysmUrgentNewsDialog: () => ({ newsId: 3 }),
    vCataclysm2RepairVehicleDialog: () => ({ itemId: ItemConst.ITEM_ID_BICYCLE }),
    vWorkStartDialog: () => ({ playMethodId: 1 }),
    // The arguments are built anew on each call, and `washDoors` changes the houses each time: two
    // calls add four heaps to each house.
    vWorkEndDialog: () => ({
      playMethodId: 1,
      addExp: 12,
      cleanValue: 80,
      cleanCount: 6,
      before: washDoors([4, 5, 6, 11, 12]),
      rewards: [
        { itemId: 10_002_115, amount: 18 },
        { itemId: 10_002_118, amount: 4 },
        { itemId: 10_002_121, amount: 5 },
        { itemId: ItemConst.ITEM_ID_GOLD, amount: 80 },
      ],
    }),
    vCataclysm2BarterConfirmDialog: () => ({ selectedBuyGoodsId: 11, selectedChangeGoodsIdx: 0, fOnClick: () => {} }),
  },
  fills: {
    vWorkEndDialog: () => {
      for (const itemId of [10_002_115, 10_002_118, 10_002_121]) game.mgrBag.addItemAmount(itemId, 130, '');
    },
    // Before the contest has a start day, `getCurLimitPhase` returns 0, which is no round at all.
    vCataclysm4LimitTimeSubmitDialog: () => game.mgrCataclysm4.setInfluenceStarStartDayIndex(),
  },
  scenes: {
    badDreams: atStage(1, 74),
    risingWater: atStage(2, 84),
    ...standingScenes(atStage(4, 121)),
    rebuilding: atStage(3),
    rebuilt: async () => {
      await atStage(3)();
      const { mgrCataclysm2 } = game;
      // Sets both counts of each building to the full amounts in its table row.
      for (const { id, sludgeNum, needSubmitCount } of Object.values(cfg.get_rebuilding_buildings_db_map()))
        Object.assign(mgrCataclysm2.getRebuildingInfo(id)!, { cleanedSludgeNum: sludgeNum, submitCount: needSubmitCount });
    },
    farmland: atStage(4, 116),
    yellowRiver: atStage(2, 84, 2300, -500),
    yellowMouth: atStage(2, 100, 3700, -2100),
    muddyFields: atStage(3, 95, 100, 2900),
    newShip: atStage(4, 116, 5200, -2700),
    camp: atStage(3, 95, -620, 330),
    muddyEvening: async () => {
      await atStage(3, 109, -99, 330)();
      // `atStage` leaves the clock at 10:00, so the evening is set afterwards: 18.5 × 3600 is
      // 18:30, one day later.
      game.mgrGameTimer.setDayAndTime(110, 18.5 * 3600);
    },
    cleaning: async () => {
      await atStage(3, 95, 480, 300)();
      game.mgrCataclysm2.enterClean();
      // By then the control of the water gun is on the screen.
      Timer.callLater(1.5, () => MsgHandler.sendMsg('MSG_CHANGE_WATER_DIR', { x: -0.9, y: 0.1 }));
    },
    wayToMud: async () => {
      await atStage(3, 95, -1130, 420)();
      const { mgrCataclysm2, mgrGame } = game;
      mgrCataclysm2.enterClean();
      cfg.forDb_clean_street_sludge_pos_db((_, { id, type }) => {
        const { x, y } = mgrGame.buildingDatas[mgrGame.mapId]![`CleanItemType${type}`]![id]!;
        mgrCataclysm2.tryUpdateSludgeInfo(id);
        // Clears heaps less than 700 from the starting point (−1130, 420); `x + 1130` is the
        // distance from −1130. A heap at (−1130, 1100) is 680 away and goes, one at (−1130, 1120)
        // is exactly 700 away and stays.
        if (Math.hypot(x + 1130, y - 420) < 700) mgrCataclysm2.cleanSludge(id, 1000);
      });
    },
  },
} satisfies Samples;
