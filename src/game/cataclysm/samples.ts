import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';

/** The brother's town with so much water behind it, and where he stands. */
const atStage =
  (stage: number, day = 95, x?: number, y = 0) =>
  async (): Promise<void> => {
    await prepareScene('town');
    game.mgrGameTimer.setDayAndTime(day, 10 * 3600);
    game.mgrPlot.isSeriesTaskCanStart = () => false;
    // He wakes up without being told where.
    if (stage > 2) game.mgrStory.playStory = () => null;
    game.mgrCataclysm._debugEnterStage(stage);
    if (x !== undefined) game.mgrGame.setRolePos({ x, y });
  };

export default {
  views: {
    vCataclysmUrgentNewsDialog: () => ({ newsId: 3 }),
    vCataclysm2BarterConfirmDialog: () => ({ selectedBuyGoodsId: 11, selectedChangeGoodsIdx: 0, fOnClick: () => {} }),
  },
  scenes: {
    badDreams: atStage(1, 74),
    risingWater: atStage(2, 84),
    rebuilding: atStage(3),
    farmland: atStage(4, 116),
    yellowRiver: atStage(2, 84, 2300, -500),
    muddyFields: atStage(3, 95, 100, 2900),
    newShip: atStage(4, 116, 5200, -2700),
    camp: atStage(3, 95, -620, 330),
  },
} satisfies Samples;
