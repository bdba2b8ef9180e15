/*
 * Plays the homestead through the running game: the way to the land, the tasks that lead the
 * family there, the nights, and building on the land. The helpers turn cells into screen points,
 * so that buildings are dragged out of the drawer as a player would do it. Several tests replace
 * answers of the managers, such as hasHomestead, to reach a late state without playing up to it.
 * Time has to pass between steps, because scenes, dialogs and tasks follow only as the game runs.
 */
import { beforeEach, expect, it } from 'vitest';
import { GUIDE } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import { newGame, type Play } from '@/headless';
import { hearInvitation } from '../../../test/hearInvitation';
import type { vManorScene } from './views/vManorScene';
import type { ManorAreas } from './world/ManorAreas';

const [HOMESTEAD, CLEARS, STANDS, SITS] = [19028500, 215103020, 215103030, 215103040];
const [STATUE, TABLE, COOP, LAMP, MUSHROOM_HOUSE] = [10002800, 10002802, 115003010, 115001006, 115003240];

let play: Play;
const manor = () => play.game.mgrHouseManor;
const held = (id: number) => play.game.mgrBag.getItemAmount(id);
const give = (id: number, amount = 1) => play.game.mgrBag.addItemAmount(id, amount, '');
const scene = () => play.view('vManorScene') as unknown as vManorScene;
const land = () => play.world.manorAreas as unknown as ManorAreas;
/** A point on the screen, just inside this cell. */
function at(col: number, row: number): Point {
  // The 30 added to each side moves the point off the cell's corner, where a tap could fall to a
  // neighbour.
  const { x, y } = land().getGridMapPos(col, row);
  return scene().camera.toScreen({ x: x + 30, y: y + 30 });
}
/**
 * play.drag wants a start and an offset: from (100, 50) to (160, 80) it gets (60, 30).
 */
const drag = (from: Point, to: Point) => play.drag(from, { x: to.x - from.x, y: to.y - from.y });
/**
 * Finds the first visible node in the scene that carries this item id. The right tab of the drawer
 * must be open and the item in it, otherwise there is no place to return.
 */
function inDrawer(id: number): Point {
  let place: Point | undefined;
  scene().walk((node) => {
    if (!place && node.activeInHierarchy && Reflect.get(node, 'itemId') === id) place = node.toWorld();
  });
  return place!;
}
const pull = (id: number, col: number, row: number) => drag(inDrawer(id), at(col, row));
const standing = () =>
  manor()
    .getBuildingInfos()
    .map(({ buildingId, colIdx, rowIdx }) => [buildingId, colIdx, rowIdx]);
/**
 * Enters the scene of the land and gives it 3 seconds before the first touch.
 */
async function lookDown(): Promise<void> {
  play.game.mgrDirector.enterScene('vManorScene');
  await play.settle();
  await play.live({ seconds: 3 });
}
beforeEach(async () => {
  play = await newGame({ slot: 1, day: 145, hour: 9, gold: 100 });
});

it("the lane to the land is closed, and its story can't begin, until the town has chosen its star", async () => {
  const { mgrPlot, mgrGame } = play.game;
  expect([manor().isOpenManor(), mgrPlot.isSeriesTaskCanStart(215103010, false, 10)]).toEqual([false, false]);
  const block = play.world.allBuildings.luzhangb![1]!;
  // Checks a point 20 above the block's own position, to see that the block really bars the way.
  expect([block.extraActive, play.world.isBlocked({ x: block.x, y: block.y + 20 })]).toEqual([true, true]);
  manor()._debugMoveIn();
  await play.live({ seconds: 2 });
  // Also makes sure that moving in doesn't leave the player on ground where nobody can walk.
  expect({ manorOpen: manor().isOpenManor(), blocked: block.extraActive, onWalkableGround: mgrGame.isWalkable(mgrGame.getRolePos()) }).toEqual({
    manorOpen: true,
    blocked: false,
    onWalkableGround: true,
  });
});

it('once the family lives in the cottage, its talks begin at the door, and the player may go in first', async () => {
  const HOMEWORK = 225_003_010;
  const { mgrHouseBuy, mgrPlot, mgrGame } = play.game;
  // Keeps series stories from starting by themselves and getting between the steps.
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrHouseBuy.enterFirstPhase();
  manor()._debugMoveIn();
  // Makes the manor count as a homestead without playing its story.
  Object.assign(manor(), { hasHomestead: () => true });
  mgrPlot.unlockNewTaskId(HOMEWORK);
  await play.live({ seconds: 2 });
  play.closeAll();
  expect(mgrPlot.wayOf(HOMEWORK)).toEqual(['ManorHouse', 'ManorHouse']);
  expect(mgrHouseBuy.getLastNightSleepPos(0), 'by which it also comes and goes').toBe('ManorHouse');
  const { x, y } = mgrGame.getWayTo('ManorHouse')!;
  // Sets the player down at the door; the button to enter shows up there after a moment.
  play.world.role!.setPosition(x, y);
  await play.live({ seconds: 1 });
  await play.tap('进入小屋');
  await play.appears('vStoryDialog/真是狗叼的？', 10);
  // The talk can be put off: the player gets into the cottage and sees its menu.
  await play.tap('vStoryDialog/先进去');
  await play.appears('vStoryDialog/布置家园', 10);
});

it('a family without beds sends the player to the shop, and then with the beds to the cottage', async () => {
  const [BEDS, CAMP_BED] = [206_004_360, 104_004_025];
  const { mgrHouseBuy, mgrPlot, mgrTask, mgrGame } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrHouseBuy.enterFirstPhase();
  // Finishing the series that holds the homestead task brings up the search for beds.
  mgrPlot.finishSeriesTask(mgrPlot.map2Start.get(HOMESTEAD)!);
  // Clears the screen, lets the tasks catch up, then follows the task if it is running. It returns
  // whether it runs, its progress text and where the player is heading.
  const card = async () => {
    play.closeAll();
    await play.live({ seconds: 3 });
    const bOnCard = mgrPlot.isTaskExecuting(BEDS);
    if (bOnCard) mgrPlot.leadToTask(BEDS);
    await play.step(0.1);
    return [bOnCard, mgrTask.tellProgress('%beds'), play.world.role!.target];
  };
  // Three beds cost 285 and the player has 100 gold, so 185 are missing.
  const shown = [await card()];
  give(CAMP_BED, 3);
  shown.push(await card());
  // Once three beds stand in the cottage the task is over, so only the first value of the last
  // card is compared.
  for (const x of [210, 330, 410]) manor().addHouseData(1, 1, CAMP_BED, x, 70, 1);
  expect([...shown, (await card())[0]]).toEqual([
    [true, '3张床285块，还差185块', mgrGame.getWayTo('BuildingFurnitureShop')],
    [true, '床齐了，回家装修', mgrGame.getWayTo('ManorHouse')],
    false,
  ]);
});

it('a player with beds in the empty flat in town is sent to fetch them, not to the shop', async () => {
  const [SMALL, BEDS, CAMP_BED] = [1, 206_004_360, 104_004_025];
  const { mgrHouseBuy, mgrHouseDecoration, mgrPlot, mgrTask, mgrGame } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrHouseBuy.enterFirstPhase();
  mgrHouseBuy.buyHousePayment(SMALL, true);
  // The flat must be bought and taken over before furniture is put into it.
  mgrHouseBuy.takeHouse(SMALL);
  give(CAMP_BED, 3);
  // Keeps the index of each bed, by which the editor's pieces are found again later.
  const beds = [250, 350, 450].map((x) => mgrHouseDecoration.addHouseData(SMALL, 1, CAMP_BED, x, 314, 1));
  mgrPlot.finishSeriesTask(mgrPlot.map2Start.get(HOMESTEAD)!);
  const card = async () => {
    play.closeAll();
    await play.live({ seconds: 3 });
    mgrPlot.leadToTask(BEDS);
    await play.step(0.1);
    return [mgrTask.tellProgress('%beds'), play.world.role!.target];
  };
  const shown = [await card()];
  play.closeAll();
  await play.open('vHouseDecorationDialog', { houseId: SMALL });
  const editor = play.view('vHouseDecorationDialog');
  for (const idx of beds) {
    // Selects one bed, which brings up the button that puts it back in the bag.
    editor.showTranslateBtn(editor.allFurnitures.find((one) => one.idx === idx)!);
    await play.step(0.2);
    await play.tap('收回');
  }
  // Beds in the flat lead to the flat; as soon as they are in the bag, the way leads home.
  expect([...shown, await card()]).toEqual([
    ['去永兴小区把床收进背包', mgrGame.getWayTo('BuildingYongxingXiaoqu')],
    ['床齐了，回家装修', mgrGame.getWayTo('ManorHouse')],
  ]);
});

it('a hungry player is called to supper before the night, and then stands inside the cottage', async () => {
  const { mgrCataclysm2, mgrHouseBuy, mgrPlot } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrHouseBuy.enterFirstPhase();
  manor()._debugMoveIn();
  Object.assign(manor(), { hasHomestead: () => true });
  Object.assign(mgrCataclysm2, { isAterCataclysm: () => true });
  await play.live({ seconds: 2 });
  // The test starts at nine in the morning, so this brings it to the evening.
  await play.pass({ hours: 9 });
  play.closeAll();
  // Low enough to count as hungry, which is what makes the prompt offer supper.
  play.body.full = 20;
  await play.tap('vHud/buttonStopAllDay');
  await play.tap('vPromptDialog/回家吃饭');
  await play.appears('vStoryDialog/等会儿再吃', 60);
  expect(play.dialogs()).toContain('vHouseNewBrowsingDialog');
  // From the pasture the player would reach home too late for supper.
  play.closeAll();
  // 19.9 hours is 19:54, so little time is left for the walk home.
  play.game.mgrGameTimer.setDayAndTime(play.game.mgrGameTimer.getCurDayIndex(), 19.9 * 3600);
  const { x, y } = play.game.mgrGame.getWayTo('BuildingRanchCowshed')!;
  // Writes into the position object itself, which moves the player without walking.
  Object.assign(play.game.mgrGame.getRolePos(), { x, y });
  await play.tap('vHud/buttonStopAllDay');
  // The day can still be ended, but supper is no longer offered.
  expect([play.shows('vPromptDialog/结束'), play.shows('vPromptDialog/回家吃饭')]).toEqual([true, false]);
});

it.each([
  { view: 'vHouseNewBrowsingDialog', nine: '该休息了，不然明天哪有力气打工', nap: /^眯一个钟头/ },
  // The flat in town, whose walls still dry.
  { view: 'vHouseBrowsingDialog', nine: '得回家园休息了', nap: /^今晚睡家园，自己的屋，不收钱。\n眯一个钟头/ },
] as const)('in $view the player reads which bed is theirs, and at nine is sent home only from elsewhere', async ({ view, nine, nap }) => {
  const [SMALL, CAMP_BED] = [1, 104_004_025];
  const { mgrCataclysm2, mgrHouseBuy, mgrHouseDecoration, mgrBag, mgrPlot, mgrGameTimer, mgrWorkingRoad } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  // Keeps the dream out of the nap, so that the evening can be reached.
  mgrWorkingRoad.isCanEnterFutureDream = () => false;
  Object.assign(manor(), { hasHomestead: () => true });
  Object.assign(mgrCataclysm2, { isAterCataclysm: () => true });
  mgrHouseBuy.buyHousePayment(SMALL, true);
  mgrHouseBuy.takeHouse(SMALL);
  // One bed for the flat and one for the cottage, so that the player has a bed in both.
  mgrBag.addItemAmount(CAMP_BED, 2, '');
  mgrHouseDecoration.addHouseData(SMALL, 1, CAMP_BED, 330, 314, 1);
  manor().addHouseData(1, 1, CAMP_BED, 210, 70, 1);
  await play.live({ seconds: 3 });
  play.closeAll();
  await play.open(view, { houseId: 1 });
  const home = play.view(view);
  // Calls the view's own method with the view as its this, on the first piece that is a bed.
  Reflect.get(home, 'lieDown').call(
    home,
    home.allFurnitures.find(({ bBed }) => bBed),
  );
  await play.appears('vPromptDialog', 5);
  expect(play.texts()).toContainEqual(expect.stringMatching(nap));
  await play.tap('vPromptDialog/眯一会儿');
  await play.live({ seconds: 1 });
  // Jumps to nine in the evening of the same day, when the player is told to rest.
  mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex(), 21 * 3600);
  await play.until('the evening', () => play.texts().some((text) => text.startsWith('时间不早了')), 30);
  expect(play.texts()).toContainEqual(expect.stringContaining(nine));
});

it('the story of the cottage can be played by taps, from the key to the table', async () => {
  const { mgrPlot, mgrGuide } = play.game;
  // The opening guide would otherwise get in the way of the taps.
  mgrGuide.forceFinishGuide(GUIDE.opening);
  await hearInvitation(play);
  manor()._debugMoveIn();
  // Walks round the cottage to its door, and closes dialogs on the way.
  play.world.role!.move2Pos(play.game.mgrGame.getPathPointData('ManorHouse')!);
  // Stops as soon as the button to enter is on the screen, or after 30 rounds of one second.
  // Dialogs are closed in each round, since they would halt the walk.
  for (let seconds = 0; seconds < 30 && !play.texts().includes('进入小屋'); seconds++) {
    await play.live({ seconds: 1 });
    play.closeAll();
  }
  await play.tap('进入小屋');
  await play.appears('vStoryDialog/下次再来', 10);
  await play.tap('vStoryDialog/下次再来');
  await play.until('the talk is over', () => play.dialogs().length === 0, 20);
  expect(mgrPlot.isTaskFinished(HOMESTEAD)).toBe(true);
  // Collecting the reward of a task returns the id of the next one.
  expect(mgrPlot.obtainTaskReward(HOMESTEAD)).toBe(CLEARS);
  await play.live({ seconds: 1 });
  play.closeAll();
  await play.tap('进入小屋');
  await play.appears('vStoryDialog/布置家园', 10);
  await play.tap('vStoryDialog/布置家园');
  await play.appears('vManorScene', 30);
  await play.live({ seconds: 3 });
  expect(await play.faults()).toEqual([]);

  await play.tap('开地');
  // The tap is on row 1, yet the cleared block is recorded under row 0: one block covers several
  // rows.
  await play.tap(at(3, 1));
  await play.tap('确定');
  await play.live({ seconds: 5 });
  // The statue is counted after the reward is collected, for it comes with that reward.
  expect({ cleared: manor().isFoundationChanged(3, 0), nextStep: mgrPlot.obtainTaskReward(CLEARS), statue: held(STATUE) }).toEqual({
    cleared: true,
    nextStep: STANDS,
    statue: 1,
  });
  play.closeAll();
  await play.tap('完成');
  await play.live({ seconds: 1 });
  await pull(STATUE, -2, 0);
  await play.tap('buttonSure');
  await play.step(0.5);
  // The order matters here too: the statue has left the bag, and the table arrives with the reward
  // read just before it.
  expect({ standing: standing(), statue: held(STATUE), nextStep: mgrPlot.obtainTaskReward(STANDS), table: held(TABLE) }).toEqual({
    standing: [[STATUE, -2, 0]],
    statue: 0,
    nextStep: SITS,
    table: 1,
  });
});

it('buildings stand on cleared ground only, and can be moved and taken down', async () => {
  give(COOP, 2);
  await lookDown();
  // Three places where the coop may not stand; each drag must leave no building behind.
  for (const [col, row] of [
    [-1, 4],
    [-4, 0],
    [2, 6],
  ] as const)
    await pull(COOP, col, row);
  expect(scene()._allPutBuilds).toEqual([]);
  await pull(COOP, -3, 0);
  await play.tap('buttonSure');
  await play.step(0.5);
  // One coop stands and the other is still in the bag.
  expect([standing(), held(COOP)]).toEqual([[[COOP, -3, 0]], 1]);
  // A tap selects the building; only then does the drag move it rather than the view.
  await play.tap(at(-3, 0));
  await drag(at(-3, 0), at(-2, 0));
  expect(standing()).toEqual([[COOP, -2, 0]]);
  // While land is being chosen, buildings are shown as a plan and can't be moved.
  await play.tap('开地');
  await play.tap(at(-2, 0));
  await drag(at(-2, 0), at(0, 0));
  expect({ standing: standing(), opacity: land().allBuilds[0]!.uiOpacity, changed: land().changeMode(true) }).toEqual({
    standing: [[COOP, -2, 0]],
    opacity: 0,
    changed: undefined,
  });
  await play.tap('完成');
  await play.live({ seconds: 1 });
  // Back from choosing land, the building is fully visible and can be selected again.
  expect(land().allBuilds[0]!.uiOpacity).toBe(255);
  await play.tap(at(-2, 0));
  await play.tap('buttonDelete');
  await play.step(0.5);
  // The coop that was taken down returns to the bag, which makes 2 again.
  expect({ standing: standing(), coop: held(COOP), allBuilds: land().allBuilds }).toEqual({ standing: [], coop: 2, allBuilds: [] });
});

it('ornaments of the new district fit on the land, and the cottage can change its look', async () => {
  give(LAMP);
  give(MUSHROOM_HOUSE);
  await lookDown();
  // Opens the tab with the ornaments, without which the lamp has no node to drag.
  await play.tap('装饰');
  await pull(LAMP, -2, 0);
  await play.tap('buttonSure');
  await play.step(0.5);
  expect([manor().getDecorateInfos().length, held(LAMP)]).toEqual([1, 0]);
  await play.tap('房屋');
  await play.tap('蘑菇小屋');
  await play.live({ seconds: 1 });
  // Choosing the look doesn't use up the house: it stays in the bag.
  expect({ manorHouseId: manor().getManorHouseId(), houseId: land().manorHouse!.houseId, mushroomHouse: held(MUSHROOM_HOUSE) }).toEqual({
    manorHouseId: MUSHROOM_HOUSE,
    houseId: MUSHROOM_HOUSE,
    mushroomHouse: 1,
  });
  await play.tap('退出');
  await play.appears('vHud', 30);
  // Leaving the land must put the player back on ground that can be walked on.
  expect(play.game.mgrGame.isWalkable(play.game.mgrGame.getRolePos())).toBe(true);
});
