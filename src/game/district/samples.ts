import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';

const ORNAMENTS = Array.from({ length: 12 }, (_, i) => 115001001 + i);

/** A finished shop at a level. */
function stand(buildId: number, lv: number, areaId: number, col: number, row: number): void {
  const { mgrMapBuild } = game;
  mgrMapBuild._debugAddBuildNeed(buildId);
  mgrMapBuild.tryDoCreateBuild(areaId, col, row, buildId);
  Object.assign(mgrMapBuild.getAreaBuildInfos(areaId).at(-1)!, { lv, bBuildIng: false });
}
function putUp(decorateId: number, areaId: number, col: number, row: number): void {
  game.mgrBag.addItemAmount(decorateId, 1, '');
  game.mgrMapBuild.tryDoCreateDecorate(areaId, col, row, decorateId);
}
async function prepare(): Promise<void> {
  await prepareScene('town');
  game.mgrBag.addItemAmount(2, 20_000, '');
  for (const id of ORNAMENTS) game.mgrBag.addItemAmount(id, 3, '');
}
const lookDown = () => {
  game.mgrMapBuild.refreshProsperity();
  game.mgrDirector.enterScene('vMapBuildScene');
};

/** The first morning over the new district: three shops stand, one is being built. */
async function building(): Promise<void> {
  await prepare();
  stand(2, 2, 1, 0, 1);
  stand(3, 1, 1, 14, 3);
  stand(4, 3, 2, 1, 2);
  putUp(115001004, 1, 6, 0);
  putUp(115001003, 1, 12, 6);
  game.mgrMapBuild._debugAddBuildNeed(3);
  game.mgrMapBuild.tryDoCreateBuild(2, 8, 2, 3);
  lookDown();
}
/** Six grounds with ten things on each. */
async function buildingFull(): Promise<void> {
  await prepare();
  for (let areaId = 1; areaId <= 6; areaId++) {
    for (let i = 0; i < 6; i++) stand(((areaId + i) % 8) + 1, ((areaId + i) % 5) + 1, areaId, 5 * (i % 3), 4 * Math.floor(i / 3));
    for (let i = 0; i < 4; i++) putUp(ORNAMENTS[(areaId * 3 + i) % ORNAMENTS.length]!, areaId, 16, 2 * i);
  }
  lookDown();
}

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
  scenes: { building, buildingFull },
} satisfies Samples;
