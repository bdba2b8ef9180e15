/*
 * Plays the whole life of furniture in a headless game: the store of placed pieces, the shop, the
 * room editor and the family's count of beds. Before each test a fresh game goes into the shared
 * `play`, and the helpers read that variable when they are called, so a test that assigns another
 * game to it redirects them too. Editor tests turn places in the room into touches, hand them to
 * the open dialog, and then compare the bag with the pieces in the store. A piece has to be in the
 * bag before it can be pulled into a room, which is why those tests begin with `give`.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { TOUCH, Touch } from '@/engine/touch';
import { newGame, type Play } from '@/headless';
import { E_TASK_STATE } from '@/zvframework/Const';
import { HOUR } from '@/zvframework/tools/time';
import { closePage, reopen } from '../../../test/closedPage';

const [BED, CHAIR, PIANO, CARPET, CLOCK, WALLPAPER] = [104004001, 104004003, 104004017, 104004052, 104004007, 104004069];
/**
 * Values of `type` for a placed piece. Turning runs through them in this order and then starts
 * again at FRONT.
 */
const [FRONT, LEFT, RIGHT] = [1, 2, 3] as const;

let play: Play;
beforeEach(async () => {
  play = await newGame({ slot: 1, gold: 1000 });
});
const held = (id: number): number => play.game.mgrBag.getItemAmount(id);
const give = (id: number, amount = 1) => play.game.mgrBag.addItemAmount(id, amount, '');
/**
 * The house data is a list of pieces for each room id. Flattening it loses the room, so tests
 * about rooms and floors look at the keys instead.
 */
const standing = (houseId = 1) => Object.values(play.game.mgrHouseDecoration.getHouseData(houseId)).flat();

// ——— the store

it('each piece is either in the bag or in one room, and has a number of its own', () => {
  const { mgrHouseDecoration: store } = play.game;
  give(CHAIR, 5);
  const place = (houseId: number) => store.addHouseData(houseId, 1, CHAIR, 250, 274, FRONT);
  expect([place(1), place(2), place(1)]).toEqual([1, 2, 3]);
  store.deleteHouseData(2);
  // The properties are evaluated in order, so the first count is taken before `place` uses a
  // chair. Of five chairs three stand and two are left; removing number 2 makes three, and the
  // next chair gets the free number 2 instead of 4.
  expect({ chairs: held(CHAIR), number: place(1), chairsLeft: held(CHAIR) }).toEqual({ chairs: 3, number: 2, chairsLeft: 2 });
  // The two zeros leave the piece where it is: it keeps 250 | 274 and only its direction changes.
  store.changeHouseData(1, 0, 0, LEFT);
  expect(standing()[0]).toMatchObject({ idx: 1, x: 250, y: 274, type: LEFT });
  store.recoveryAllFurnituresByHouseId(1);
  // Piece 1 went back to the bag a line earlier. Deleting it again must not add a sixth chair.
  store.deleteHouseData(1);
  expect([held(CHAIR), standing()]).toEqual([5, []]);
});

it('a house loads each picture once, however many pieces of furniture need it', () => {
  const { mgrHouseDecoration: store } = play.game;
  for (const [id, type] of [
    [CHAIR, LEFT],
    [CHAIR, LEFT],
    [CHAIR, FRONT],
    [CLOCK, RIGHT],
  ] as const) {
    give(id);
    store.addHouseData(1, 1, id, 250, 274, type);
  }
  // Four pieces need three pictures: the second chair that faces left adds nothing, while the one
  // that faces front has a picture of its own. The paths come in the order of placing.
  expect(store.getHouseFurniturePrefabs(1)).toEqual(['game/furniture/chairLeft', 'game/furniture/chair', 'game/furniture/grandfatherClock']);
});

it('twenty kinds of furniture that return to the bag are shown on two pages', async () => {
  const { mgrHouseDecoration: store } = play.game;
  const ids = Object.keys(play.table('furniture_db')).slice(0, 20).map(Number);
  for (const id of ids) {
    give(id, 2);
    // One piece of each kind goes into each of the two houses, so all 40 have to come back from
    // different houses and be merged into 20 kinds.
    for (const houseId of [1, 4]) store.addHouseData(houseId, 1, id, 250, 274, FRONT);
  }
  store.recoveryAllFurnitures();
  await play.appears('vGetItem10Dialog/buttonSure');
  await play.step(2);
  await play.tap('vGetItem10Dialog/buttonSure');
  // The first tap only turns the page, so the dialog must still be open here. The second tap
  // closes it.
  expect(play.dialogs()).toEqual(['vGetItem10Dialog']);
  await play.tap('vGetItem10Dialog/buttonSure');
  expect(play.dialogs()).toEqual([]);
  expect([ids.every((id) => held(id) === 2), standing(4)]).toEqual([true, []]);
});

// ——— the shop

it.each<{ who: string; slot?: 1 | 2; reads?: string; has?(): void }>([
  { who: 'a player without a house of their own', reads: '先有自己的房子' },
  { who: 'the sister, who always rents,', slot: 2, reads: '租的屋子放不下大件' },
  {
    who: 'a player with a house in town',
    has: () => {
      // The payment comes first and the taking second; both are needed before the player counts as
      // an owner.
      play.game.mgrHouseBuy.buyHousePayment(1, true);
      play.game.mgrHouseBuy.takeHouse(1);
    },
  },
  { who: 'a player whose only house is in the country', has: () => play.game.mgrPlot.finishSeriesTask(play.game.mgrPlot.map2Start.get(19_028_500)!) },
])("at the furniture shop $who hears why they can't buy, or buys: $reads", async ({ slot, reads, has }) => {
  // This replaces the game made by `beforeEach`. It has to happen before `has` runs, because `has`
  // works on whatever game `play` holds at that moment.
  if (slot === 2) play = await newGame({ slot, day: 5, hour: 10, gold: 1000 });
  Object.assign(play.game.mgrPlot, { isSeriesTaskCanStart: () => false });
  has?.();
  play.closeAll();
  const [shop] = Object.values(play.world.allBuildings.BuildingFurnitureShop!);
  play.world.transmitToFunc('BuildingFurnitureShop');
  await play.live({ seconds: 1 });
  shop!.startInteractive();
  await play.appears('vStoryDialog/看家具', 10);
  // Collected before the tap, while the shop's dialog still shows its text. Both reasons are
  // searched for in each case, so hearing the wrong one fails as well as hearing none, and a buyer
  // must hear neither.
  const told = ['先有自己的房子', '租的屋子放不下大件'].filter((why) => play.texts().includes(why));
  await play.tap('vStoryDialog/看家具');
  await play.live({ seconds: 1 });
  expect([told, play.shows('vFurnitureShopDialog')]).toEqual(reads ? [[reads], false] : [[], true]);
});

it('furniture can be bought with the last 元, once for each yes, and sold back for less', async () => {
  await play.open('vFurnitureShopDialog', {});
  await play.tap('坐下');
  const buy = async (answer: string) => {
    await play.tap('木椅');
    await play.step(0.5);
    // The prompt is answered only if it is open, so the same helper also serves a purchase that is
    // refused.
    if (play.shows('vPromptDialog')) await play.tap(`vPromptDialog/${answer}`);
    await play.step(1);
  };
  await buy('取消');
  expect([held(CHAIR), play.gold]).toEqual([0, 1000]);
  // Enough for exactly two chairs at 35 each. The third yes meets 0 gold, so it must give the tip
  // and neither a chair nor a debt.
  play.gold = 70;
  await buy('确定');
  await buy('确定');
  await buy('确定');
  expect({ chair: held(CHAIR), gold: play.gold, tip: play.tips.at(-1) }).toEqual({ chair: 2, gold: 0, tip: '货币不足，无法购买！' });

  await play.open('vFurnitureSellDialog', {});
  await play.tap('vFurnitureSellItem/buttonItem');
  await play.tap('vFurnitureSellDialog/buttonSell');
  // A chair that cost 35 brings 14. Selling all then sells the one that is left, for 28 in total.
  expect([held(CHAIR), play.gold]).toEqual([1, 14]);
  await play.tap('vFurnitureSellDialog/buttonSellAll');
  expect([held(CHAIR), play.gold]).toEqual([0, 28]);

  give(WALLPAPER);
  await play.open('vFurnitureSellDialog', {});
  await play.tap('vFurnitureSellItem/buttonItem');
  await play.tap('vFurnitureSellDialog/buttonSell');
  // The wallpaper brings 84 - 28 = 56, and selling the last one leaves none in the bag.
  expect([held(WALLPAPER), play.gold]).toEqual([0, 84]);
});

// ——— the editor. The living room begins at 210 | 234 and is 400 wide, 200 deep.

const editor = () => play.view('vHouseDecorationDialog');
/**
 * Converts a place in the room to the world coordinates that touches carry. The editor must be
 * open for this.
 */
const onScreen = (x: number, y: number) => editor().nodeRoot.toWorld({ x, y });
type Place = readonly [x: number, y: number];
/** Moves one finger over these places, with the events that the engine sends. */
function finger(hear: (touch: Touch) => void, way: readonly Place[], id = 1): void {
  const points = way.map(([x, y]) => onScreen(x, y));
  // The way needs at least one place, since the first one is the start of the touch and the last
  // one its end.
  const start = points[0]!;
  // The first place begins the touch, and the others move it. Each event also carries the place
  // before it; the first has none and uses its own.
  for (const [i, at] of points.entries()) hear(new Touch(id, i ? 'moved' : 'began', start, points[i - 1] ?? at, at));
  // The finger is lifted where it last was, so the end adds no movement of its own.
  hear(new Touch(id, 'ended', start, points.at(-1)!, points.at(-1)!));
}
/**
 * Sends the touches to the list of the bag, as if a new piece were dragged from there into the
 * room.
 */
const pull = (id: number, ...way: Place[]) => finger((touch) => editor().onClickItem(id, touch), way);
const move = (idx: number, ...way: Place[]) => {
  // Searched once, before the first touch, so that one and the same piece receives the whole drag.
  // It must stand on the floor that the editor shows.
  const piece = editor().allFurnitures.find((one) => one.idx === idx)!;
  finger((touch) => editor().touchFuniture(touch, piece), way);
};
/**
 * Before both edges of the living room, which begins at 210 | 234. Pulls start here, and a piece
 * that is dropped here has no room to stand in.
 */
const OUTSIDE: Place = [100, 30];

it('a photo hangs only on the wall, and a chair stands only on the floor', async () => {
  const PHOTO = 104004061;
  give(PHOTO);
  give(CHAIR);
  await play.open('vHouseDecorationDialog', { houseId: 1 });
  // The floor ends at 234 + 200 = 434. So 330 is floor, which is wrong for the photo, and 500 is
  // wall, which is wrong for the chair.
  pull(PHOTO, OUTSIDE, [301, 330]);
  pull(CHAIR, OUTSIDE, [301, 500]);
  expect({ standing: standing(), photo: held(PHOTO), chair: held(CHAIR) }).toEqual({ standing: [], photo: 1, chair: 1 });
  pull(PHOTO, OUTSIDE, [301, 500]);
  expect(standing()).toEqual([{ idx: 1, furnitureId: PHOTO, x: 290, y: 443, type: FRONT }]);
  editor().closeDialog(true);
  // The other dialog builds its pieces from the store, so this shows that the photo was kept when
  // the editor closed, and in room 1.
  await play.open('vHouseBrowsingDialog', { houseId: 1 });
  expect(play.view('vHouseBrowsingDialog').allFurnitures.map(({ furnitureId, roomId }) => [furnitureId, roomId])).toEqual([[PHOTO, 1]]);
});

it("a piece from the list snaps to the grid, or stays in the bag if it doesn't fit", async () => {
  give(PIANO);
  give(CHAIR, 2);
  await play.open('vHouseDecorationDialog', { houseId: 1 });
  // Squares are 40 wide and count from the corner of the room, rounded down. For x, 301 - 210 = 91
  // holds two squares, which gives 210 + 80 = 290; for y, 330 - 234 = 96 also holds two, which
  // gives 314.
  pull(PIANO, OUTSIDE, [301, 330]);
  expect(standing()).toEqual([{ idx: 1, furnitureId: PIANO, x: 290, y: 314, type: FRONT }]);
  // Three bad places: on the piano, half in the wall, and outside all rooms.
  for (const way of [
    [OUTSIDE, [340, 330]],
    [OUTSIDE, [580, 440]],
    [OUTSIDE, [120, 40]],
  ] as const)
    pull(CHAIR, ...way);
  // Each refusal must show a tip and leave the chair in the bag, so all three numbers are
  // compared.
  expect({ standing: standing().length, chairs: held(CHAIR), refusals: play.tips.filter((tip) => tip.startsWith('无效')).length }).toEqual({
    standing: 1,
    chairs: 2,
    refusals: 3,
  });
  // Pieces may stand edge to edge.
  pull(CHAIR, OUTSIDE, [415, 330]);
  // For y, 300 - 234 = 66 holds one whole square, so the chair stands at 274 and ends at 314,
  // where the piano begins. Rounding to the nearest square would put it onto the piano.
  pull(CHAIR, OUTSIDE, [300, 300]);
  expect(standing().map(({ x, y }) => [x, y])).toEqual([
    [290, 314],
    [410, 314],
    [290, 274],
  ]);
});

it('tables and chairs may stand on a carpet, but no piece on its own kind', async () => {
  give(CARPET, 2);
  give(CHAIR, 2);
  await play.open('vHouseDecorationDialog', { houseId: 1 });
  // All four are dropped on the same square. The carpet and the chair share it, then the second
  // carpet and the second chair are each refused because of their own kind.
  for (const id of [CARPET, CHAIR, CARPET, CHAIR]) pull(id, OUTSIDE, [255, 240]);
  expect(standing().map(({ furnitureId }) => furnitureId)).toEqual([CARPET, CHAIR]);
});

it('a piece that is dropped on another goes back, and one that is dropped outside stands at its last good place', async () => {
  give(CHAIR);
  give(BED);
  await play.open('vHouseDecorationDialog', { houseId: 1 });
  pull(BED, OUTSIDE, [215, 240]);
  pull(CHAIR, OUTSIDE, [455, 240]);
  // 240 | 250 lies in the square 210 | 234, where the bed stands. The chair has to return to 450 |
  // 234 both in the store and on the screen.
  move(2, [455, 240], [240, 250]);
  expect([standing()[1], editor().curFurnitureNode!.position]).toMatchObject([
    { x: 450, y: 234 },
    { x: 450, y: 234 },
  ]);
  // The way leads over a good place, 535, before it leaves the room. That place counts, snapped to
  // 530, and not the 450 where the drag began.
  move(2, [455, 240], [535, 240], OUTSIDE);
  expect(standing()[1]).toMatchObject({ x: 530, y: 234 });
});

it("the player's bed stays theirs after it was moved and the page was closed", async () => {
  give(BED, 2);
  await play.open('vHouseDecorationDialog', { houseId: 1 });
  pull(BED, OUTSIDE, [215, 240]);
  pull(BED, OUTSIDE, [415, 240]);
  play.closeAll();
  await play.open('vHouseBrowsingDialog', { houseId: 1 });
  const home = play.view('vHouseBrowsingDialog');
  // `lieDown` isn't reachable by its type, so it is fetched by name and needs its dialog passed as
  // `this`.
  Reflect.get(home, 'lieDown').call(home, home.allFurnitures[1]);
  play.closeAll();
  await play.open('vHouseDecorationDialog', { houseId: 1 });
  // `mgrAtHome` keeps the last bed as a place with a floor, not by the number of the piece. Moving
  // the bed from y 234 to 314 must therefore move the kept place too, or the player would wake up
  // beside it.
  move(2, [415, 240], [415, 330]);
  // Reopening gives another `Play`, which must be assigned so that the helpers don't ask the
  // closed one. What was only in memory is gone by now.
  play = await reopen(closePage(play));
  await play.open('vHouseBrowsingDialog', { houseId: 1, bChangeDay: true, bIsThere: true });
  await play.step(0.5);
  const { allFurnitures, houseBrowsingController } = play.view('vHouseBrowsingDialog');
  const { x, y } = houseBrowsingController!.roleNode;
  // The player must be in the second bed. The first one is checked as well, since it would be the
  // likely wrong choice.
  expect(allFurnitures.map((bed) => bed.holds(x, y + 1))).toEqual([false, true]);
});

it('a bed can be turned where there is room, and taken back into the bag', async () => {
  give(BED);
  await play.open('vHouseDecorationDialog', { houseId: 1 });
  pull(BED, OUTSIDE, [215, 240]);
  // Each turn acts on the piece that was dropped last, and the direction is read from the store,
  // so every turn that fits must be stored at once.
  const types = [1, 2, 3].map(() => {
    editor().changeFurnitureType();
    return standing()[0]!.type;
  });
  expect(types).toEqual([LEFT, RIGHT, FRONT]);
  // The bed is two squares from the wall, and needs three when it is turned.
  move(1, [215, 240], [535, 240]);
  // At 530 the bed has 610 - 530 = 80 up to the wall, but needs 120 when turned. The piece in hand
  // shows the turn all the same, while the store keeps the last direction that fits.
  editor().changeFurnitureType();
  expect({ standing: standing()[0]!.type, inHand: editor().curFurnitureNode!.furnitureType, tip: play.tips.at(-1) }).toEqual({
    standing: FRONT,
    inHand: LEFT,
    tip: '旋转后家具当前的位置不适用,请重新调整一下位置!',
  });
  await play.step(0.2);
  // Taken back while hand and store disagree, the bed must still return exactly once.
  await play.tap('收回');
  expect({ standing: standing(), bed: held(BED), buttonsShown: play.shows('nodeOperation') }).toEqual({ standing: [], bed: 1, buttonsShown: false });
});

it("a second finger can't place a piece while the first one drags", async () => {
  // Two chairs, so that the second finger can't be refused merely because the bag is empty.
  give(CHAIR, 2);
  await play.open('vHouseDecorationDialog', { houseId: 1 });
  const [from, to] = [onScreen(...OUTSIDE), onScreen(255, 240)];
  // Sent by hand, because `finger` would end this touch before the second finger comes down.
  editor().onClickItem(CHAIR, new Touch(1, 'began', from, from, from));
  finger((touch) => editor().onClickItem(CHAIR, touch), [OUTSIDE, [300, 300]], 2);
  expect(standing()).toEqual([]);
  // The first finger goes on after the other one was ignored, and its piece must still land.
  editor().onClickItem(CHAIR, new Touch(1, 'moved', from, from, to));
  editor().onClickItem(CHAIR, new Touch(1, 'ended', from, to, to));
  expect(standing()).toHaveLength(1);
});

it('each floor of a villa has its own furniture', async () => {
  give(CHAIR, 2);
  await play.open('vHouseDecorationDialog', { houseId: 6 });
  pull(CHAIR, OUTSIDE, [255, 240]);
  await play.tap('换一层');
  expect(editor().allFurnitures).toEqual([]);
  pull(CHAIR, OUTSIDE, [255, 240]);
  // Room 1 is on the ground floor and room 7 on the upper one. Both chairs were dropped at the
  // same coordinates, so only the room keeps them apart.
  expect(Object.keys(play.game.mgrHouseDecoration.getHouseData(6))).toEqual(['1', '7']);
  await play.tap('换一层');
  expect(editor().allFurnitures).toHaveLength(1);
});

it('a held piece is dropped when a second finger changes the floor', async () => {
  give(CHAIR, 2);
  await play.open('vHouseDecorationDialog', { houseId: 6 });
  pull(CHAIR, OUTSIDE, [255, 240]);
  const at = onScreen(255, 240);
  editor().touchFuniture(new Touch(7, 'began', at, at, at), editor().allFurnitures[0]!);
  // The touch never ends, because the piece disappears with its floor.
  await play.tap('换一层');
  // This pull has another touch id than the lost one, 7. If the editor still waited for touch 7,
  // it would ignore this finger and room 7 would stay empty.
  pull(CHAIR, OUTSIDE, [255, 240]);
  expect(Object.keys(play.game.mgrHouseDecoration.getHouseData(6))).toEqual(['1', '7']);
});

it("if the day ends while a chair is carried, it stands in its old place and can't be moved any more", async () => {
  give(CHAIR);
  await play.open('vHouseDecorationDialog', { houseId: 1 });
  pull(CHAIR, OUTSIDE, [255, 240]);
  const [stood] = editor().allFurnitures;
  // A copy, so that the drag below can't change the place that is compared at the end.
  const place = { ...stood!.position };
  const at = onScreen(255, 240);
  editor().touchFuniture(new Touch(1, 'began', at, at, at), stood!);
  editor().touchFuniture(new Touch(1, 'moved', at, at, onScreen(455, 340)), stood!);
  // Takes the room out of the editor in the middle of the drag, with no end of the touch. The room
  // has to outlive the dialog.
  const room = editor().leaveRoom();
  const [chair] = editor().allFurnitures;
  // These events go to the chair itself and not to the editor's method, so they would move it if
  // it still listened. It must happen before the dialogs close, because `finger` needs the open
  // editor for its coordinates.
  finger(
    (touch) => chair!.emit(touch.bBegin ? TOUCH.start : touch.bMove ? TOUCH.move : TOUCH.end, touch),
    [
      [255, 240],
      [455, 340],
    ],
  );
  play.closeAll();
  await play.step(0.5);
  expect([room.isValid, chair!.parent === room, chair!.position]).toEqual([true, true, place]);
  // The room is as large as when the player stands in it, not as small as in the editor.
  await play.open('vHouseBrowsingDialog', { houseId: 1 });
  expect(room.scale).toBe(play.view('vHouseBrowsingDialog').nodeRoot.scale);
});

it('the mother counts the beds only in the house where the family lives', async () => {
  const { mgrHouseBuy, mgrGameTimer } = play.game;
  mgrHouseBuy.enterFirstPhase();
  const [SMALL, MEDIUM] = [1, 4];
  for (const houseId of [SMALL, MEDIUM]) {
    mgrHouseBuy.buyHousePayment(houseId, true);
    // `buyHousePayment` takes the id of a house, but `takeHouse` takes its type, which has to be
    // looked up.
    mgrHouseBuy.takeHouse(play.table('house_db')[houseId]!.type);
  }
  mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + 1, 18 * HOUR);
  const counts: boolean[] = [];
  for (const houseId of [SMALL, MEDIUM]) {
    await play.open('vHouseDecorationDialog', { houseId });
    await play.live({ seconds: 2 });
    counts.push(play.texts().some((line) => line.startsWith('床还差')));
    play.closeAll();
  }
  // Both houses belong to the player, but the family lives in the medium one, so the mother speaks
  // only there.
  expect(counts).toEqual([false, true]);
});

it("beds upstairs in the villa don't count for the family, but save buying new ones", async () => {
  const { mgrHouseBuy, mgrHouseDecoration, mgrGameTimer } = play.game;
  const [VILLA, BED] = [6, 104_004_001];
  mgrHouseBuy.enterFirstPhase();
  mgrHouseBuy.buyHousePayment(VILLA, true);
  mgrHouseBuy.takeHouse(play.table('house_db')[VILLA]!.type);
  mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + 1, 18 * HOUR);
  for (const x of [250, 350, 450]) mgrHouseDecoration.addHouseData(VILLA, 7, BED, x, 240, 1);
  // The three beds in room 7 don't count downstairs, so three are missing. They could be carried
  // down, so none has to be bought.
  expect(mgrHouseDecoration.getMissingBeds()).toMatchObject({ missing: 3, toBuy: 0 });
  await play.open('vHouseDecorationDialog', { houseId: VILLA, villaFloor: 2 });
  await play.live({ seconds: 2 });
  expect(play.texts()).toContain('楼下床还差三张呢！');
  for (const x of [250, 350, 450]) mgrHouseDecoration.addHouseData(VILLA, 1, BED, x, 240, 1);
  expect(mgrHouseDecoration.getMissingBeds()).toMatchObject({ missing: 0 });
});

it('a player whose new house has no beds is led to the shop for them, and then home', async () => {
  const { mgrPlot, mgrHouseBuy, mgrBag, mgrHouseDecoration, mgrGame, mgrTask } = play.game;
  const [BEDS, CAMP_BED] = [206_004_360, 104_004_025];
  const family = { isFamilyInTown: () => true, getParentsLiveType: () => 4, isSisterComed: () => true, getHaveHouseIdByType: () => 2 };
  Object.assign(mgrHouseBuy, family);
  play.closeAll();
  play.gold = 300;
  mgrHouseDecoration.recoveryAllFurnitures();
  // Runs after the recovery, which has just filled the bag with the pieces of the rooms. In the
  // other order the player would still own beds.
  for (const id of mgrHouseDecoration.getCanUseFurnitureIds()) mgrBag.addItemAmount(id, -mgrBag.getItemAmount(id), '');
  const card = async () => {
    play.closeAll();
    await play.live({ seconds: 3 });
    play.closeAll();
    await play.live({ seconds: 1 });
    const texts = play.texts();
    // A card's title is followed directly by its progress, so each title is returned together with
    // the next text.
    return texts.flatMap((text, i) => (text.startsWith('惦记：') ? [text, texts[i + 1]] : []));
  };
  // Four beds at 95 each cost 380, and the player has 300, so 80 are lacking.
  expect(await card()).toEqual(['惦记：谁也别睡地上', '4张床380块，还差80块']);
  const goal = () => mgrGame.getWayTo('BuildingFurnitureShop');
  // The role stays where it is and the spy only records where each tap would have sent it.
  const way = vi.spyOn(play.world.role!, 'move2Pos').mockImplementation(() => {});
  mgrPlot.topTask(BEDS);
  await play.live({ seconds: 2 });
  await play.tap('vHud/nodeMainTask1');
  expect(way.mock.calls[0]?.[0]).toEqual(goal());
  mgrBag.addItemAmount(CAMP_BED, 4, '');
  // Beds in the bag are enough to end the shopping, so the next tap must lead home, though none of
  // them stands in a room yet.
  expect(mgrTask.tellProgress('%beds')).toBe('床齐了，回家装修');
  await play.live({ seconds: 2 });
  await play.tap('vHud/nodeMainTask1');
  expect(way.mock.calls[1]?.[0]).toEqual(mgrGame.getWayTo(mgrHouseBuy.getLastNightSleepPos(0)));
  for (let i = 0; i < 4; i++) mgrHouseDecoration.addHouseData(2, 1, CAMP_BED, 100 * i, 100, 1);
  await play.live({ seconds: 2 });
  // The task stays done when the family moves into a house without beds.
  Object.assign(mgrHouseBuy, { getHaveHouseIdByType: () => 1 });
  expect(mgrTask.tellProgress('%beds', play.table('plot_main_task_db')[BEDS]!.baseTaskId)).toBe('床齐了');
  Object.assign(mgrHouseBuy, family);
  await play.tap('vHud/nodeMainTask1');
  await play.live({ seconds: 1 });
  expect(play.texts()).toEqual(expect.arrayContaining(['妈妈', expect.stringContaining('谁也没让谁')]));
  await play.tap('vGotItemDialog/好');
  await play.live({ seconds: 3 });
  expect(mgrPlot.isTaskObtain(BEDS)).toBe(false);
});

it.each([
  { what: 'the wish for beds ends', task: 206_004_360, state: E_TASK_STATE.locked },
  { what: 'the story of the first own house waits for the next house', task: 213_007_010, state: E_TASK_STATE.Executing },
])("selling a house without beds doesn't count as having bought them: $what", async ({ task, state }) => {
  const [SMALL, DAYS] = [1, 4];
  const { mgrPlot, mgrHouseBuy, mgrGameTimer, mgrHouseDecoration } = play.game;
  mgrHouseBuy.enterFirstPhase();
  mgrHouseBuy.buyHousePayment(SMALL, true);
  mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + DAYS, 10 * HOUR);
  mgrHouseBuy.takeHouse(SMALL);
  mgrHouseDecoration.recoveryAllFurnitures();
  play.closeAll();
  mgrPlot.unlockNewTaskId(task);
  await play.live({ seconds: 3 });
  // Proves that the task was still open with the empty house, so that whatever follows comes from
  // the sale.
  expect(mgrPlot.getTaskState(task)).toBe(E_TASK_STATE.Executing);
  mgrHouseBuy.sellHouse(SMALL);
  await play.live({ seconds: 3 });
  // Without the house no bed is missing any more, which must not pass for success: the wish is
  // locked again, and the story goes on waiting.
  expect(mgrPlot.getTaskState(task)).toBe(state);
});
