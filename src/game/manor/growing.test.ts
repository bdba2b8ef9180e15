/*
 * Tests what the land yields over real time: products of buildings, house coins in the jar, videos
 * per day, and the costs of clearing, making and upgrading. Most steps give items, move the
 * machine's clock and run an update, then read the bag and the manor's records. Game hours and
 * real hours are kept apart, since stores grow by the real clock. Two tests go further and check a
 * saved game that is loaded again and a damaged record.
 */
import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { mornings } from '../../../test/sameMorning';
import { grown, HOUR } from './land/producing';

const [COOP, HIVES, STATUE, TABLE] = [115003010, 115003060, 10002800, 10002802];
const [GOLD, COIN, SHOVEL, EGG, HONEY, WOOD, PLANKS] = [2, 115000002, 115000003, 1002, 104003408, 10200, 104003302];
/**
 * Hours that the coop needs for one egg, and the number of eggs its store holds.
 */
const [GROWS_IN, MOST] = [4, 6];

let play: Play;
const manor = () => play.game.mgrHouseManor;
const held = (id: number) => play.game.mgrBag.getItemAmount(id);
const give = (id: number, amount = 1) => play.game.mgrBag.addItemAmount(id, amount, '');
/**
 * Moves the real clock by hours, backwards too if negative, and updates at once, because stores
 * change only when an update runs.
 */
const turnClock = (hours: number) => {
  play.machine.setDate(clock() + hours * HOUR);
  manor().tryUpdate();
};
const clock = () => play.game.mgrGameTimer.getRealWorldTime();
/**
 * Gives the building, puts it up and returns its uid. It takes the highest uid as the newest, so
 * it relies on uids that grow.
 */
function put(id: number, col = 0, row = 0): number {
  give(id);
  manor().tryDoCreateBuild(col, row, id);
  return Math.max(
    ...manor()
      .getBuildingInfos()
      .map(({ uid }) => uid),
  );
}
const inStore = (uid: number) => manor().getBuildInfo(uid)!.produceNum;
const begin = mornings({ slot: 1, day: 60, gold: 0 });
beforeEach(async () => {
  play = await begin();
});

it.each([
  { what: 'nothing at the very moment', hours: 2, amount: 0, since: 0 },
  { what: 'one a moment later', hours: 2.001, amount: 1, since: 2 },
  { what: 'as much as fits, and banks no time', hours: 9, amount: 3, since: 9 },
  { what: 'nothing, and begins anew, with a clock that was set back', hours: -5, amount: 0, since: -5 },
])('a store grows $what', ({ hours, amount, since }) => {
  // One piece takes 2 hours and 3 fit. At 2 hours exactly nothing is ready; at 2.001 one is,
  // counted from hour 2. Nine hours would give 4, so the store stops at 3 and the count starts
  // again from 9.
  expect(grown({ amount: 0, since: 0 }, 2, 3, hours * HOUR)).toEqual({ amount, since: since * HOUR });
});

it('a building produces while the game is closed, and its store is collected once', async () => {
  const uid = put(COOP);
  // Skipped game hours produce nothing.
  await play.pass({ hours: 9 });
  manor().tryUpdate();
  expect(inStore(uid)).toBe(0);
  // Saves now, so that the game started from the same storage finds the coop.
  play.game.mgrRecord.forceRecord();
  // Thirty hours at 4 hours an egg would be 7, more than the 6 that fit.
  const later = clock() + 30 * HOUR;
  play = await newGame({ storage: play.machine.storage, now: later });
  await play.tap('buttonContinue1');
  await play.appears('vHud', 60);
  await play.live({ seconds: 2 });
  expect([inStore(uid), held(EGG)]).toEqual([MOST, 0]);
  // The properties are evaluated in order: the eggs are counted after both attempts to collect.
  expect({ received: manor().receiveBuildingProduce(uid), receivedAgain: manor().receiveBuildingProduce(uid), eggs: held(EGG) }).toEqual({
    received: true,
    receivedAgain: false,
    eggs: MOST,
  });

  // Saves and loads once more, to see that the emptied store and the eggs are both kept.
  play.game.mgrRecord.forceRecord();
  play = await newGame({ storage: play.machine.storage, now: later + HOUR });
  await play.tap('buttonContinue1');
  await play.appears('vHud', 60);
  await play.live({ seconds: 2 });
  expect([inStore(uid), held(EGG)]).toEqual([0, MOST]);
  // With the hour before loading, about 5 hours have passed since collecting: one egg.
  turnClock(GROWS_IN);
  expect(inStore(uid)).toBe(1);
});

it('a building that is taken down gives back itself, its products and the cost of its levels', () => {
  const uid = put(HIVES);
  // The upgrade costs 10 wood and 6 planks. With 5 planks it must fail without taking the wood.
  give(WOOD, 10);
  give(PLANKS, 5);
  expect({ upgraded: manor().tryDoUpgradeBuild(uid), wood: held(WOOD), tip: play.tips.at(-1) }).toEqual({
    upgraded: false,
    wood: 10,
    tip: '材料不足',
  });
  give(PLANKS);
  expect({ upgraded: manor().tryDoUpgradeBuild(uid), wood: held(WOOD), planks: held(PLANKS) }).toEqual({ upgraded: true, wood: 0, planks: 0 });
  turnClock(11);
  const made = inStore(uid);
  expect(made).toBe(3);
  // Taking it down twice must give back its items once; a second refund would show as 2 hives or
  // 20 wood.
  manor().tryDoRemoveBuild(uid);
  manor().tryDoRemoveBuild(uid);
  expect({ hives: held(HIVES), honey: held(HONEY), wood: held(WOOD), planks: held(PLANKS) }).toEqual({ hives: 1, honey: made, wood: 10, planks: 6 });
  expect(manor().getBuildingInfos()).toEqual([]);
});

it('the jar fills with house coins as long as the land is comfortable, up to its limit', () => {
  // Without comfort no coins gather, however much time passes.
  turnClock(5);
  expect({ inJar: manor().getStoreHouseCoin(), received: manor().receiveHouseCoin(), tip: play.tips.at(-1) }).toEqual({
    inJar: 0,
    received: false,
    tip: '没有可领取的家园币！',
  });
  put(STATUE);
  // Updates before the clock moves, so that the statue's comfort counts for the hours that follow.
  manor().tryUpdate();
  turnClock(4);
  expect([manor().getComfortLevel(), manor().getStoreHouseCoin()]).toEqual([2, 2]);
  // Far more hours than the jar needs, so it stops at its limit of 16.
  turnClock(1000);
  expect({
    inJar: manor().getStoreHouseCoin(),
    received: manor().receiveHouseCoin(),
    receivedAgain: manor().receiveHouseCoin(),
    coins: held(COIN),
  }).toEqual({ inJar: 16, received: true, receivedAgain: false, coins: 16 });
});

it('a video fills the jar, and none is wasted on a full one', async () => {
  put(STATUE);
  manor().tryUpdate();
  turnClock(1000);
  // Read while the jar is full, then compared after the refused video and again after the one that
  // counts.
  const videos = manor().getRestAdHouseCoinCount();
  await play.open('vManorHouseCoinDialog');
  await play.tap('buttonAd');
  await play.step(5);
  expect([play.tips.at(-1), manor().getRestAdHouseCoinCount()]).toEqual(['罐子满了！先倒出来吧', videos]);
  await play.tap('buttonReceive');
  expect([manor().getStoreHouseCoin(), held(COIN)]).toEqual([0, 16]);
  // Waits until the new coins have been shown.
  await play.step(4);
  play.closeAll();
  await play.open('vManorHouseCoinDialog');
  await play.tap('buttonAd');
  await play.until('it is full again', () => manor().getStoreHouseCoin() === 16, 60);
  expect(manor().getRestAdHouseCoinCount()).toBe(videos - 1);
});

it('clearing a block of wood costs what the question said, and is paid once', async () => {
  // One gold short of the price of 300, so confirming must leave both gold and shovels untouched.
  give(GOLD, 299);
  give(SHOVEL, 3);
  const ask = async () => {
    manor().changeFoundation(3, 0);
    await play.settle();
  };
  await ask();
  expect(play.texts().join('')).toContain('【金钱x300,家园铲子x1】');
  await play.tap('确定');
  expect({ gold: held(GOLD), shovel: held(SHOVEL), tip: play.tips.at(-1) }).toEqual({ gold: 299, shovel: 3, tip: '材料不足！' });
  // Makes 900 gold. Asking and confirming twice must cost 300 once: 600 remain, where a double
  // payment would leave 300.
  give(GOLD, 601);
  await ask();
  await ask();
  await play.tap('确定');
  await play.tap('确定');
  expect({ gold: held(GOLD), shovel: held(SHOVEL), clearedCells: manor().getChangedFoundationNum() }).toEqual({
    gold: 600,
    shovel: 2,
    clearedCells: 1,
  });
  // Cells that are clear from the beginning, or lie outside, cost nothing either.
  for (const [col, row] of [
    [3, 0],
    [0, 0],
    [12, 0],
  ] as const)
    manor().changeFoundation(col, row);
  await play.settle();
  expect(play.texts().join('')).not.toContain('开发这一块');
});

it('the workshop makes the things that its cores allow, from materials and up to a limit', () => {
  const TOOLS = 4;
  expect(manor().getUnlokedCoreBuildingItemIds(1)).not.toContain(HIVES);
  give(PLANKS, 36);
  give(WOOD, 23);
  // Two coops use 24 of the 36 planks. The third is refused because of the limit, which is
  // reported although the materials don't suffice either.
  const made = [1, 2, 3].map(() => manor().tryMakeCoreBuilding(COOP));
  expect({ made, coop: held(COOP), planks: held(PLANKS), tip: play.tips.at(-1) }).toEqual({
    made: [true, true, false],
    coop: 2,
    planks: 12,
    tip: '已达制作上限！',
  });
  // Buildings that stand on the land do not count towards the limit.
  manor().tryDoCreateBuild(0, 0, COOP);
  // With one coop on the land there is room under the limit again. The 12 planks would pay for
  // another, so it is a different material that runs short.
  expect({ made: manor().tryMakeCoreBuilding(COOP), planks: held(PLANKS), tip: play.tips.at(-1) }).toEqual({
    made: false,
    planks: 12,
    tip: '材料不足！',
  });
  // Finds the core by its name among the things of this category; holding it is what unlocks the
  // hives.
  const dew = manor()
    .getUnlokedCoreBuildingItemIds(TOOLS)
    .find((id) => play.game.mgrBag.getItemConfigByCategory(id, 1)?.name === '露水核心')!;
  give(dew);
  expect([manor().getHaveCoreIds(), manor().getUnlokedCoreBuildingItemIds(1).includes(HIVES)]).toEqual([[dew], true]);
});

it('videos are counted for each real day, also those for the coins of the wind', () => {
  const { adFengYunCoinCount } = manor().baseConfig;
  manor().addAdFengYunCount();
  expect(manor().getRestAdFengYunCoinCount()).toBe(adFengYunCoinCount - 1);
  // A whole real day later the count is full again.
  turnClock(24);
  expect(manor().getRestAdFengYunCoinCount()).toBe(adFengYunCoinCount);
});

it('a damaged record is repaired and can be played on', () => {
  // Entry 7 has a known building with bad numbers, and is kept with level 1 and an empty store.
  // Entry 8 has an unknown building and entry 9 is no object, so both are dropped.
  play.game.mgrGameTimer.setData('mgrHouseManor', {
    uid: 'x',
    buildingInfos: { 7: { buildingId: TABLE, lv: 99, produceNum: -3, lastReceiveTime: null }, 8: { buildingId: 1 }, 9: 'junk' },
    decorateInfos: [],
    storeHouseCoin: 'a lot',
    changedFoundation: { 3: 7 },
  });
  manor().onLoad();
  expect(manor().getBuildingInfos()).toMatchObject([{ uid: 7, buildingId: TABLE, lv: 1, produceNum: 0 }]);
  // The next uid is 8, one above the building that was kept, although the stored counter was
  // unusable.
  expect({ put: put(STATUE), inJar: manor().getStoreHouseCoin(), clearedCells: manor().getChangedFoundationNum() }).toEqual({
    put: 8,
    inJar: 0,
    clearedCells: 0,
  });
});
