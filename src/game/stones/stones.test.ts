/*
 * Runs the raw stone business of a headless game and checks it through `mgrGambleStones`: the odds
 * and prices of drawn stones, the daily shop, haggling, the Saturday auction, cutting, and the
 * sale of jade. Before each test a new `play` begins with 1000 gold on day 78, and expected sums
 * such as 960 or 1150 rest on that start. Where exact figures matter, a test puts the fixed
 * `stone()` into the shop or the bag instead of a random one. The last test starts a game of its
 * own and replaces the bag's jades with a mock.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { type Mark, markIds, rawStones } from '#content/goods/stones';
import { newGame, type Play } from '@/headless';
import { mornings } from '../../../test/sameMorning';
import type { RawStoneInfor } from './RawStones';

/**
 * The kinds that the random tests draw from: rows with `sellType` 1, each with its `refreshWeight`
 * as the weight of the draw.
 */
const shelf = rawStones.filter(({ sellType }) => sellType === 1).map(({ id, refreshWeight }) => ({ stoneId: id, weight: refreshWeight }));
const POTATO = rawStones[0]!;
const [GREEN, WHOLE] = [727_012_005, 727_012_011];
let play: Play;
/**
 * A function, not a constant, because `play` is replaced before each test and a stored manager
 * would belong to an earlier game.
 */
const stones = () => play.game.mgrGambleStones;
/** Four kilograms for 40 元, with a kilogram of green bean jade in it. */
const stone = (more: Partial<RawStoneInfor> = {}): RawStoneInfor => ({
  ...{ stoneId: POTATO.id, weight: 4, price: 40, bHaveCrack: false, defectIds: [], jadePointIds: [], jadeiteProbability: 50 },
  jadeite: {
    ...{ stoneId: POTATO.id, weight: 1, typeId: 1, colourId: GREEN, colorEffect: 150, crackId: WHOLE, crackEffect: 100 },
    ...{ bHaveCotton: false, cottonEffect: 0, buyPrice: 0 },
  },
  ...more,
});

const begin = mornings({ slot: 1, day: 78, hour: 10, gold: 1000 });
beforeEach(async () => {
  play = await begin();
});

// `guessing` adds up all stones and `reading` just the ones that pass `bGood`, both as a pair of
// worth and price. The ratios are taken from the totals, so a dear stone counts for more than a
// cheap one. An empty stone adds 0 worth but its full price.
it('10,000 stones bring back a little less than they cost, and a third more if the player reads their marks', () => {
  const speaks = (marks: readonly Mark[]) => new Set(marks.flatMap(markIds));
  // One mark can stand for several ids, so the three kinds of mark are spread into one set of ids
  // to look defects up in.
  const good = speaks(['band', 'moss', 'silk']);
  const sums = { guessing: [0, 0], reading: [0, 0] };
  for (let i = 0; i < 10_000; i++) {
    const { jadeite: jade, price, bHaveCrack, defectIds, jadePointIds } = stones().generatingStone(shelf);
    const worth = jade ? stones().calcJadePriceByInfo(jade.typeId, jade.weight, jade.colorEffect, jade.crackEffect, jade.cottonEffect) : 0;
    // A player who reads the marks leaves stones alone that have a crack, or points in the light of the torch.
    const bGood = !bHaveCrack && jadePointIds.length === 0 && defectIds.length > 0 && defectIds.every((id) => good.has(id));
    for (const sum of bGood ? [sums.guessing, sums.reading] : [sums.guessing]) {
      sum[0]! += worth;
      sum[1]! += price;
    }
  }
  const [guessing, reading] = [sums.guessing, sums.reading].map(([worth, price]) => worth! / price!);
  expect(guessing).toBeGreaterThan(0.8);
  expect(guessing).toBeLessThan(0.95);
  expect(reading! / guessing!).toBeGreaterThan(1.15);
  expect(reading! / guessing!).toBeLessThan(1.45);
});

// Each real point adds 1.6 times the basic price of weight times `unitPrice`, so two points make a
// stone cost 4.2 times as much. `countTruePoints` does the counting because the ids in
// `jadePointIds` need not all be real points.
it('an empty stone has no real point of jade, and each real point raises the price', () => {
  for (let i = 0; i < 2000; i++) {
    const { stoneId, weight, price, jadeite, jadePointIds } = stones().generatingStone(shelf);
    const points = stones().countTruePoints(jadePointIds);
    if (!jadeite) expect(points).toBe(0);
    expect(price).toBeCloseTo(weight * rawStones.find(({ id }) => id === stoneId)!.unitPrice * (1 + 1.6 * points));
  }
});

it('the shop has stones of new kinds each day, and keeps them over a reload', async () => {
  const kinds = () => Object.values(stones().dailySellStonesInfor).map(({ stoneInfor }) => stoneInfor!.stoneId);
  stones().tryRefreshShop();
  const first = kinds();
  stones().tryRefreshShop();
  // A second refresh on the same day must change nothing, so the six kinds are compared in order
  // with the first draw.
  expect([first.length, kinds()]).toEqual([6, first]);
  for (const { stoneInfor, defects } of Object.values(stones().dailySellStonesInfor)) {
    // A crack takes a place among the marks as well: two defect ids and a crack give three
    // entries. No two marks of a stone may share a position.
    expect(defects.length).toBe(stoneInfor!.defectIds.length + Number(stoneInfor!.bHaveCrack));
    expect(new Set(defects.map(({ pos }) => pos.join())).size).toBe(defects.length);
  }
  // The copy is separate from the live record, so the comparison still holds if loading changes
  // the record in place.
  const before = structuredClone(stones().dailySellStonesInfor);
  stones().realLoadRecord();
  expect(stones().dailySellStonesInfor).toEqual(before);
  // The new day must be followed by `calcCurTime` before the shop is asked to refresh. None of
  // yesterday's kinds may then come back.
  play.game.mgrGameTimer.setData('day', 79);
  play.game.mgrGameTimer.calcCurTime();
  stones().tryRefreshShop();
  expect(kinds().filter((kind) => first.includes(kind))).toEqual([]);
});

it('a stone in the shop is paid once, and only if there is money and room for it', () => {
  stones().tryRefreshShop();
  const price = 40;
  // The known stone goes into slots 0 and 1, which fixes the price at 40 whatever was drawn.
  for (const index of [0, 1]) stones().getDailySellStoneInfor(index).stoneInfor = stone();
  // The properties are evaluated from top to bottom, so the gold is read after both attempts.
  // `null` means that the purchase went through, and a string is the reason for a refusal. 1000 -
  // 40 leaves 960, which shows that the second attempt cost nothing.
  expect({ bought: stones().buyInShop(0), boughtAgain: stones().buyInShop(0), gold: play.gold }).toEqual({
    bought: null,
    boughtAgain: '这块已经有主了。',
    gold: 1000 - price,
  });
  // Item 2 is the money. 39 - 960 takes away 921 and leaves 39, one less than the price.
  play.game.mgrBag.addItemAmount(2, 39 - play.gold, '');
  expect(stones().buyInShop(1)).toBe('金钱不足!');
  play.game.mgrBag.addItemAmount(2, 1000, '');
  // These 19 stones join the one bought above, so the bag holds 20 and the next purchase is
  // refused. The gold stays at 39 + 1000 = 1039.
  for (let i = 1; i < 20; i++) stones().addStone(stone());
  expect([stones().buyInShop(1), play.gold]).toEqual([stones().TOO_MANY, 1039]);
});

it('stones that are given or won arrive even if the bag holds too many', () => {
  // 25 stones given as plain items are already more than the shop would allow. The auction and the
  // live stream add one each, which makes 27, and each needs a `uuid` of its own because cutting
  // and selling find things by it.
  play.game.mgrBag.addItemAmount(POTATO.itemId, 25, '');
  const done: string[] = [];
  stones().buyCurAuctionStone(stone(), 77, () => done.push('done'));
  stones().buyRawStoneByLiveStreaming(stone(), 33);
  const held = stones().getAllStones();
  expect({ stones: held.length, numbers: new Set(held.map(({ param }) => param.uuid)).size, done }).toEqual({
    stones: 27,
    numbers: 27,
    done: ['done'],
  });
  // Stones remember their price: one that cost nothing can bring no loss.
  expect(held.slice(-3).map(({ param }) => param.price)).toEqual([0, 77, 33]);
});

// The stones come through `addStone`, which takes no money, so the final 1150 is the starting 1000
// plus 150 for the jade.
it('a stone can be cut once, and its jade sold once', () => {
  stones().addStone(stone());
  stones().addStone(stone({ jadeite: null }));
  const [full, empty] = stones()
    .getAllStones()
    .map(({ param }) => param.uuid);
  // The jade takes over the 40 paid for its stone as `buyPrice`, although the fixture sets that
  // field to 0. A second cut finds no stone under that `uuid` and returns `undefined`, whereas an
  // empty stone is cut normally and has `null` as its jade.
  expect(stones().tryDoCutStone(full!)?.param.stone_jadeite?.buyPrice).toBe(40);
  expect(stones().tryDoCutStone(full!)).toBeUndefined();
  expect(stones().tryDoCutStone(empty!)?.param.stone_jadeite).toBeNull();
  expect([stones().getAllStones().length, stones().getAllJade().length]).toEqual([0, 1]);
  // A kilogram at 100 元, and half as much more for its green.
  expect([stones().calcJadePriceByUid(full!), stones().calcJadeQualityByUid(full!)?.id]).toEqual([150, 4]);
  expect({ sold: stones().tryDoSellJadeByUid(full!), soldAgain: stones().tryDoSellJadeByUid(full!), gold: play.gold }).toEqual({
    sold: true,
    soldAgain: false,
    gold: 1150,
  });
});

it('haggling changes the price once for each mark, and never below 60 % of the first price', () => {
  stones().tryRefreshShop();
  const entry = stones().getDailySellStoneInfor(0);
  const mark = { id: 1, pos: [0, 0] as [number, number], bClick: false, changePrice: 0 };
  // The three marks are separate copies, since each keeps its own `bClick`; one shared object
  // would make the second mark count as asked already. `entry` is the live record of the shop, so
  // the price can be read from it after each question.
  Object.assign(entry, { stoneInfor: stone({ price: 100 }), defects: [{ ...mark }, { ...mark }, { ...mark }] });
  const prices = [
    [0, -30],
    [0, -30],
    [1, 5],
    [2, -60],
  ].map(([defect, change]) => {
    stones().askDefects(0, defect!, change!);
    return entry.stoneInfor!.price;
  });
  // From 100, the first mark takes off 30 and gives 70. Asking it again changes nothing, and the
  // second mark adds 5. The third would lead to 75 - 60 = 15, but the price stops at 60.
  expect(prices).toEqual([70, 70, 75, 60]);
});

it('the auction opens on Saturdays, with the same lots until they are gone', () => {
  const lots = () => Object.keys(stones().getAuctionStones());
  stones().tryToOpenAuction();
  // Day 78 is no Saturday, so the attempt just shows a tip and draws no lots.
  expect([play.tips.at(-1), lots()]).toEqual(['拍卖会的物品筹集中，在周六就会开放', []]);
  play.game.mgrGameTimer.setData('day', 83);
  play.game.mgrGameTimer.calcCurTime();
  stones().tryToOpenAuction();
  const drawn = structuredClone(stones().getAuctionStones());
  expect(lots().length).toBeGreaterThan(3);
  stones().tryToOpenAuction();
  expect(stones().getAuctionStones()).toEqual(drawn);
  // `lots()` is called once, before the loop starts, so removing lots on the way does not disturb
  // it. With none left, opening again on the same day must report the end instead of drawing new
  // lots.
  for (const lot of lots()) stones().clearStoneInCurArr(Number(lot));
  stones().tryToOpenAuction();
  expect(play.tips.at(-1)).toBe('拍卖会已经结束了！');
});

// `kept` is the number of jades that the bag reports, 0 or 1, and decides which title the next
// task must have.
it.each([
  ['sold it', 0, '揣了二十年的那块'],
  ['kept it', 1, '放灯下'],
] as const)('a player who has a jade and %s hears both old men speak of that, and gets the next step for it', async (_, kept, title) => {
  const [CUT, JADE] = [227_001_020, 11];
  const play = await newGame({ slot: 2, day: 70, hour: 14, gold: 100 });
  const { mgrPlot, mgrTask, mgrGambleStones } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  // The contents of the mocked jades do not matter here, just how many there are; `as never` lets
  // plain numbers stand in for them.
  vi.spyOn(mgrGambleStones, 'getAllJade').mockReturnValue(Array(kept).fill(JADE) as never);
  mgrPlot.unlockNewTaskId(CUT);
  mgrTask.finishBaseTask(play.table('plot_main_task_db')[CUT]!.baseTaskId!);
  await play.open('vTaskDialog', { curTaskId: CUT });
  await play.tap('vTaskDialog/buttonClaim');
  // The next step comes at once, so that nothing changes while the player looks at the reward.
  const step = mgrPlot.getAllNeedShowTaskIds().find(({ curTaskId }) => mgrPlot.map2Start.get(curTaskId) === mgrPlot.map2Start.get(CUT));
  // The step is found among the visible tasks as the one with the same entry in `map2Start` as
  // `CUT`, so it belongs to the same series.
  expect(play.table('plot_main_task_db')[step!.curTaskId]!.title).toBe(title);
});
