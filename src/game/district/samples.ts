import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';

/** Money, some ornaments in the bag, and the new district from above. */
const building = async () => {
  await prepareScene('town');
  game.mgrBag.addItemAmount(2, 20_000, '');
  for (let id = 115001001; id <= 115001012; id++) game.mgrBag.addItemAmount(id, 3, '');
  game.mgrDirector.enterScene('vMapBuildScene');
};

export default {
  views: { vMapBuildBuildDetailDialog: () => ({ type: 1, itemId: 1 }) },
  cells: {
    vMapBuildPageBuildItem: () => [1],
    vMapBuildPageDecorateItem: () => [115001003, 0],
    vMapBuildPageTypeItem: () => [1, 1, 1],
    vMapBuildLinkTipItem: () => [9999],
    vMapBuildBuildDetail: () => [1, 1],
    vMapBuildBuildDetailItem: () => [104003308, 4],
    vMapBuildLevelItem: () => ['game/district/wonton3', 'Lv.3', '繁荣 +24', 13_000],
  },
  scenes: { building },
} satisfies Samples;
