import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';

/** The brother's town on a day with so much water behind it. */
const atStage =
  (stage: number, day = 95) =>
  async (): Promise<void> => {
    await prepareScene('town');
    game.mgrGameTimer.setDayAndTime(day, 10 * 3600);
    game.mgrPlot.isSeriesTaskCanStart = () => false;
    game.mgrCataclysm._debugEnterStage(stage);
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
  },
} satisfies Samples;
