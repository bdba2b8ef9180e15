/*
 * Sets up ready-made states of the district by driving the real managers, so that single dialogs,
 * list cells and whole scenes can be shown without playing up to them. Each scene starts from the
 * prepared town with a filled bag, then puts shops and ornaments on numbered grounds through the
 * same calls that charge for them. Scenes build on each other: the street with news first sets up
 * the shopping street. Dialogs and cells are given as functions that return their arguments, so
 * game state is read only when one is called.
 */
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { newEvent } from './events/record';

/**
 * Twelve consecutive item ids, 115001001 to 115001012.
 */
const ORNAMENTS = Array.from({ length: 12 }, (_, i) => 115001001 + i);

/** Builds a finished shop at this level. */
function stand(buildId: number, lv: number, areaId: number, col: number, row: number): void {
  // Creation goes through the normal path, which charges the price of level 1, so exactly that is
  // handed out first. The higher level is then written straight into the record and costs nothing.
  const { mgrMapBuild } = game;
  mgrMapBuild._debugAddBuildNeed(buildId);
  mgrMapBuild.tryDoCreateBuild(areaId, col, row, buildId);
  // Relies on the new shop being the last in the list of its ground. If creation were refused,
  // this line would change an older shop or fail on an empty ground. The finish time stays in the
  // future, which does no harm because finishWork looks only at shops with a work flag set.
  Object.assign(mgrMapBuild.getAreaBuildInfos(areaId).at(-1)!, { lv, bBuildIng: false });
}
function putUp(decorateId: number, areaId: number, col: number, row: number): void {
  // Placing takes one ornament out of the bag and is refused without it. Adding one first leaves
  // the stock from prepare unchanged.
  game.mgrBag.addItemAmount(decorateId, 1, '');
  game.mgrMapBuild.tryDoCreateDecorate(areaId, col, row, decorateId);
}
async function prepare(): Promise<void> {
  await prepareScene('town');
  game.mgrBag.addItemAmount(2, 20_000, '');
  for (const id of ORNAMENTS) game.mgrBag.addItemAmount(id, 3, '');
}
const lookDown = () => {
  // stand changes level and work flag after creation has already worked out prosperity, so it has
  // to be worked out again before the screen opens.
  game.mgrMapBuild.refreshProsperity();
  game.mgrDirector.enterScene('vMapBuildScene');
};

/** Opens the building screen on the first morning, with three finished shops and a building site. */
async function building(): Promise<void> {
  await prepare();
  stand(2, 2, 1, 0, 1);
  stand(3, 1, 1, 14, 3);
  stand(4, 3, 2, 1, 2);
  putUp(115001004, 1, 6, 0);
  putUp(115001003, 1, 12, 6);
  // Without stand the shop keeps its work flag and stays a building site. It is a second shop of
  // kind 3, beside the finished one on ground 1.
  game.mgrMapBuild._debugAddBuildNeed(3);
  game.mgrMapBuild.tryDoCreateBuild(2, 8, 2, 3);
  lookDown();
}
/** Opens the building screen with six grounds full of shops and ornaments. */
async function buildingFull(): Promise<void> {
  await prepare();
  for (let areaId = 1; areaId <= 6; areaId++) {
    // Two rows of three shops, at columns 0, 5 and 10 and rows 0 and 4. Kinds run through 1 to 8
    // and levels through 1 to 5, shifted by the ground. On ground 3 with i = 4 this gives kind 8
    // at level 3, column 5, row 4.
    for (let i = 0; i < 6; i++) stand(((areaId + i) % 8) + 1, ((areaId + i) % 5) + 1, areaId, 5 * (i % 3), 4 * Math.floor(i / 3));
    // Four ornaments below each other in column 16, right of the shops, at rows 0, 2, 4 and 6. The
    // index wraps around the list: ground 3 takes entries 9, 10, 11 and 0.
    for (let i = 0; i < 4; i++) putUp(ORNAMENTS[(areaId * 3 + i) % ORNAMENTS.length]!, areaId, 16, 2 * i);
  }
  lookDown();
}
/** Opens a street with shops that have been open for some days, and the player in it. */
async function shoppingStreet(): Promise<void> {
  await prepare();
  const { mgrMapBuild, mgrBag, mgrGame } = game;
  // Replaces the check on the shared manager, so the district counts as open whatever the state of
  // the tasks.
  Object.assign(mgrMapBuild, { isOpenNewMap: () => true });
  stand(1, 2, 1, 1, 2);
  stand(2, 1, 1, 7, 2);
  mgrMapBuild._debugAddBuildNeed(3);
  mgrMapBuild.tryDoCreateBuild(1, 13, 2, 3);
  for (const [i, [buildId, lv]] of (
    [
      [5, 3],
      [7, 1],
      [8, 5],
    ] as const
  ).entries())
    stand(buildId, lv, 2, 1 + 6 * i, 2);
  // Only this shop gets goods and a full till. The others keep the empty shelves and zero income
  // they were created with.
  const [first] = mgrMapBuild.getAreaBuildInfos(1);
  const sold = { sellProgress: 0, lastUpdateTime: 0 };
  // The till can be emptied only if it holds money and was last emptied on an earlier day. 90,000
  // seconds are 25 hours, so that day has passed at any time of day.
  Object.assign(first!, {
    goods: [
      { itemId: 715_001_010, countStock: 12, countSelled: 21, ...sold },
      { itemId: 715_001_011, countStock: 2, countSelled: 22, ...sold },
    ],
    income: 186,
    lastReceiveTime: game.mgrGameTimer.getCurTime() - 90_000,
  });
  for (const [itemId, amount] of [
    [1001, 30],
    [1004, 5],
    [COUPON, 5],
  ] as const)
    mgrBag.addItemAmount(itemId, amount, '');
  // Columns 1, 6, 11 and 16 in row 0, above the shops in row 2. Placing them also refreshes
  // prosperity after the levels were set by hand.
  for (const [i, id] of [115001001, 115001004, 115001006, 115001008].entries()) putUp(id, 1, 1 + 5 * i, 0);
  mgrGame.setRolePos({ x: -2850, y: -3960 });
}
/** Adds three events to the street: good news, a request for items, and a fight. */
async function streetNews(): Promise<void> {
  // Has to finish first, because the events are added to the game that it prepares.
  await shoppingStreet();
  for (const eventId of NEWS) game.mgrMapEvent._debugAddEvent(eventId);
  // Events of yesterday, already answered.
  for (const eventId of SETTLED) game.mgrMapEvent.tryDoHandleEvent(game.mgrMapEvent._debugAddEvent(eventId), 2, 2);
  const spot = game.mgrGame.getPathPointData(game.mgrMapEvent.config.fightEventPoints[0]!)!;
  // Puts the player near enough to hear the fighters, and too far away for the fight to begin.
  game.mgrGame.setRolePos({ x: spot.x - 180, y: spot.y });
}
/**
 * These constants stand below the functions that use them. That works because no scene runs until
 * the whole module has been loaded.
 */
const [NEWS, SETTLED] = [
  [715_003_100, 715_003_200, 715_003_300],
  [715_003_101, 715_003_203],
];
const COUPON = 115000001;
/**
 * One object shared by the three dialogs that act on a placed shop, so a dialog that changed it
 * would change it for the others too.
 */
const ref = { uid: 1, buildId: 1, areaId: 1, areaColIdx: 0, areaRowIdx: 0 };

export default {
  place: 'shoppingStreet',
  views: {
    vMapBuildBuildDetailDialog: () => ({ type: 1, itemId: 1 }),
    vMapBuildSureDialog: () => ({ buildRef: ref }),
    vMapBuildUpgradeDialog: () => ({ buildRef: ref }),
    vMapBuildDeleteDialog: () => ({ buildRef: ref }),
    vMapBuildAddSpeedDialog: () => ({ uid: 3 }),
    vMapBuildGoodsDialog: () => ({ uid: 1 }),
    // The goods id is that of the first goods that shoppingStreet puts on a shelf, so the two have
    // to be changed together.
    vMapBuildGoodsSupplyDialog: () => ({ uid: 1, goodsId: 715_001_010 }),
    vMapBuildParticularDialog: () => ({ uid: 1 }),
    vMapBuildIncomeDialog: () => ({ uid: 1 }),
    vMapBuildIncomeDetailDialog: () => ({ uid: 1 }),
    // Some dialogs take no arguments but need the game to have moved on, so the work is done
    // before the empty object is returned.
    vMapBuildEventDialog: () => {
      game.mgrMapBuild.tryUpdate(1);
      return {};
    },
    vMapFightDialog: () => {
      game.mgrMapEvent.callFighters();
      return {};
    },
  },
  cells: {
    vMapBuildMaterial: () => [1001, 20],
    vMapBuildGoodsMaterialItem: () => [1001, 20],
    vMapBuildGoodsTypeItem: () => [1, 1],
    vMapBuildGoodsItem: () => [715_001_010, 1],
    vMapBuildParticularItem: () => [9999, [2], true],
    vMapBuildIncomeDetailItem: () => [{ shopId: 715_001_010, amount: 12 }],
    vPhoneMapEventItem: () => [1001, 2, false],
    // The event is made with the current game time on each call, so its duration starts when the
    // cell is shown.
    vPhoneMapEventNeedHandle: () => [newEvent(715_003_200, game.mgrGameTimer.getCurTime())],
    vPhoneMapEventHandle: () => [newEvent(715_003_100, game.mgrGameTimer.getCurTime())],
    vMapBuildPageBuildItem: () => [1],
    vMapBuildPageDecorateItem: () => [115001003, 0],
    vMapBuildPageTypeItem: () => [1, 1, 1],
    vMapBuildLinkTipItem: () => [9999],
    vMapBuildBuildDetail: () => [1, 1],
    vMapBuildBuildDetailItem: () => [104003308, 4],
    vMapBuildLevelItem: () => ['game/district/wonton3', 'Lv.3', '繁荣 +24', 13_000],
  },
  scenes: { building, buildingFull, shoppingStreet, streetNews },
} satisfies Samples;
