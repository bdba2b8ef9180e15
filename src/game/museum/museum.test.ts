/*
 * Plays the museum in a headless game, partly through taps on the real screens and partly by
 * calling the manager directly. Each test starts from a new game, and the helpers read the current
 * one through play. Random draws are forced where a result depends on them, so the expected items
 * and amounts are exact. The tests go through the cave, identifying, donating, the daily income
 * and the shop.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { ItemConst } from '@/zvframework/ItemConst';

const [HOLLOW_FLOOR, HOE] = [19_014_100, 9301];
const [MUD, FINE_MUD, SHINING] = [127_002_001, 127_002_002, 127_002_004];
const [BOWL, WORKER, JUG] = [127_001_001, 127_001_007, 127_001_006];
const [DETECTOR, POINTS] = [ItemConst.ITEM_ID_CULTURAL_RELIC_DETECTOR, ItemConst.ITEM_ID_MUSEUM_INTEGRAL];

/**
 * Replaced by beforeEach and by comeBack. The helpers below are functions for that reason: a
 * stored manager or role would belong to the old game.
 */
let play: Play;
const museum = () => play.game.mgrMuseum;
const role = () => play.world.role!;
const held = (itemId: number): number => play.game.mgrBag.getItemAmount(itemId);
const bring = (itemId: number, amount = 1) => play.game.mgrBag.addItemAmount(itemId, amount, '', true);
/**
 * Starts another game on the storage of the current one, so only what was saved survives.
 */
const comeBack = async (): Promise<void> => {
  await play.step(2);
  play = await newGame({ storage: play.machine.storage });
  await play.tap('buttonContinue1');
  await play.appears('vHud', 60);
};
/** Finishes the step after which the floor is hollow. */
const hollow = (): void => {
  const { mgrPlot } = play.game;
  // Bound because the replacement calls it apart from its object. All other tasks keep their real
  // answer.
  const isTaskFinished = mgrPlot.isTaskFinished.bind(mgrPlot);
  Object.assign(mgrPlot, { isTaskFinished: (id: number) => id === HOLLOW_FLOOR || isTaskFinished(id) });
};
const walkOntoHole = async (): Promise<void> => {
  const hole = play.game.mgrGame.getWayTo('MuseumHole')!;
  // Sets the player down 260 units to the left, so that the hole is reached by walking.
  play.world.transmitToPos(hole.x - 260, hole.y + 10);
  await play.live({ seconds: 1 });
  role().move2Pos(hole);
};
/**
 * Being in the cave is not enough: the role must also be fully visible and no longer falling
 * before the test goes on.
 */
const below = () => play.until('the cave', () => museum().bInCollapseArea && role().opacity === 255 && !role().bInFalling2, 12);

beforeEach(async () => {
  play = await newGame({ slot: 1, day: 65, hour: 10, gold: 500 });
  // No other story begins during the test.
  Object.assign(play.game.mgrPlot, { isSeriesTaskCanStart: () => false });
  await play.closeAll();
});

describe('the cave below the museum', () => {
  it('the floor holds until it is hollow; then the player falls, digs up the best relic and climbs out', async () => {
    // Before hollow is called, walking over the place leaves the player in the hall with no hole
    // shown.
    await walkOntoHole();
    await play.live({ seconds: 4 });
    expect({ inMuseum: museum().bInAreaMuseumShow, holeShown: museum().isShowedHole(), underground: museum().bInCollapseArea }).toEqual({
      inMuseum: true,
      holeShown: false,
      underground: false,
    });

    hollow();
    for (const [itemId, amount] of [
      [HOE, 1],
      [DETECTOR, 2],
    ] as const)
      bring(itemId, amount);
    await walkOntoHole();
    await below();
    // The hoe is picked up by entering the cave; no one calls changeDigToolId here.
    expect([museum().isShowedHole(), museum().digToolId]).toEqual([true, HOE]);

    await play.tap('vHudDigMuseum/buttonDetector');
    const pit = museum().getPitInfo()!;
    // The first pit of a game holds the best lump, whatever the weights say. One of the two
    // detectors is gone.
    expect([pit.itemId, held(DETECTOR)]).toEqual([SHINING, 1]);
    // With a pit still open, the second tap must not cost a detector.
    await play.tap('vHudDigMuseum/buttonDetector');
    expect(held(DETECTOR)).toBe(1);

    // Three steps from the pit, digging does not count.
    await play.tap('vHudDigMuseum/buttonDig');
    // The stroke counts only when the animation calls back, so the test gives it time before it
    // looks.
    await play.live({ seconds: 3 });
    expect(museum().getPitInfo()!.digCount).toBe(0);
    // Standing 50 units beside the pit is near enough for strokes to count.
    role().setPosition(pit.x + 50, pit.y);
    await play.live({ seconds: 1 });
    // Four strokes reach the bottom of a pit of grade 4. The fifth leaves digCount at 4 and brings
    // the tip.
    for (let i = 0; i < 5; i++) {
      await play.tap('vHudDigMuseum/buttonDig');
      await play.live({ seconds: 3 });
    }
    expect([museum().getPitInfo()!.digCount, play.tips]).toEqual([4, expect.arrayContaining(['已经挖到底了!'])]);
    await play.tap('查看');
    await play.step(0.5);
    // Taking the find moves it to the bag and clears the pit together.
    expect([held(SHINING), museum().getPitInfo()]).toEqual([1, null]);
    await play.closeAll();

    const ladder = play.game.mgrGame.getWayTo('CaveLadder')!;
    role().setPosition(ladder.x, ladder.y - 40);
    await play.live({ seconds: 1 });
    await play.tap('梯子');
    await play.tap('爬上去');
    await play.until('daylight', () => !museum().bInCollapseArea);
    // Climbing out puts the hoe away, as digToolId is 0 outside the cave.
    expect(museum().digToolId).toBe(0);
    expect(await play.faults()).toEqual([]);
  });

  // The pit is saved and outlasts both ways of leaving. The flags are not: they drop after the
  // transition, but are set again after the restart, which finds the player still below.
  it.each([
    { how: 'a transition', leave: () => play.world.transmitToFunc('BuildingHospital') },
    { how: 'another start of the game', leave: comeBack, stays: true },
  ])('a player who leaves the cave by $how finds the same pit again', async ({ leave, stays = false }) => {
    bring(HOE);
    // Called directly, so the test needs no detector.
    museum().generatePit();
    // A copy, because getPitInfo returns the live object and comparing that with itself would
    // prove nothing.
    const pit = { ...museum().getPitInfo()! };
    play.world.transmitToPos(pit.x + 50, pit.y);
    await play.live({ seconds: 1 });
    expect({ underground: museum().bInCollapseArea, nearPit: museum().bNearPit, tool: museum().digToolId }).toEqual({
      underground: true,
      nearPit: true,
      tool: HOE,
    });
    await leave();
    await play.live({ seconds: 1 });
    expect({ underground: museum().bInCollapseArea, nearPit: museum().bNearPit, tool: museum().digToolId }).toEqual({
      underground: stays,
      nearPit: stays,
      tool: stays ? HOE : 0,
    });
    expect(museum().getPitInfo()).toEqual(pit);
  });
});

describe('identifying lumps of mud', () => {
  // The first two cases are refused and leave the bag as it was. In the others a chance of 0 gives
  // the lowest roll and so an upgrade, while 0.5 leads to a relic of the lump's own grade.
  it.each([
    { what: 'fewer than asked for', itemId: MUD, has: 9, asked: 10, chance: 0.9, says: '数量不足', found: [], left: 9 },
    { what: 'no mud at all', itemId: BOWL, has: 1, asked: 1, chance: 0.9, says: '不是未知文物', found: [], left: 1 },
    { what: 'a lump that is better than it looked', itemId: MUD, has: 1, asked: 1, chance: 0, says: undefined, found: [FINE_MUD], left: 0 },
    {
      what: 'the best, which is nearly always a colleague',
      itemId: SHINING,
      has: 2,
      asked: 1,
      chance: 0.5,
      says: undefined,
      found: [WORKER],
      left: 1,
    },
  ])('$what', ({ itemId, has, asked, chance, says, found, left }) => {
    bring(itemId, has);
    // Two values for one lump: the roll for the upgrade and the draw of the relic.
    play.machine.force(chance, chance);
    expect(museum().doIdentifyUnknownRelic(itemId, asked, true)).toEqual(found);
    // Where no message is expected, the last tip is compared with itself and so always fits.
    expect([held(itemId), play.tips.at(-1)]).toEqual([left, says ?? play.tips.at(-1)]);
  });

  it('finds each kind of relic once before any kind comes again', () => {
    const kinds = 8;
    bring(MUD, kinds + 1);
    // Two draws for each of the 8 lumps, all high enough to miss the upgrade. The relics differ
    // only because those already found are left out.
    play.machine.force(...Array.from({ length: 2 * kinds }, () => 0.99));
    const found = museum().doIdentifyUnknownRelic(MUD, kinds);
    expect(new Set(found).size).toBe(kinds);
    play.machine.force(0.99, 0.99);
    // Now every kind is known, so the ninth lump draws from all of them and must repeat one.
    expect(found).toContain(museum().doIdentifyUnknownRelic(MUD, 1)[0]);
  });

  it('a relic can be identified, donated and then seen in the hall', async () => {
    bring(SHINING);
    await play.open('vMuseumIdentifyDialog');
    await play.tap('vMuseumIdentifyDialog/nodeList/x1');
    await play.tap('vMuseumIdentifyDialog/buttonAll');
    expect(play.tips.at(-1)).toBe('数量不足');
    // The same values as in the table above, where they bring the worker.
    play.machine.force(0.5, 0.5);
    await play.tap('vMuseumIdentifyDialog/buttonOne');
    // The find is in the bag before it is shown, in case the page closes.
    expect([held(SHINING), held(WORKER)]).toEqual([0, 1]);
    await play.appears('vMuseumIdentifyResultDialog', 5);
    await play.settle();
    expect(play.texts()).toEqual(expect.arrayContaining(['搬砖俑', '镇馆']));
    await play.closeAll();

    await play.open('vMuseumDonateDialog');
    await play.tap('vMuseumDonateDialog/nodeList/x1');
    await play.tap('vMuseumDonateDialog/buttonAll');
    // One worker is worth 60 points, and the tip names the same sum.
    expect({ worker: held(WORKER), points: held(POINTS), tip: play.tips.at(-1) }).toEqual({
      worker: 0,
      points: 60,
      tip: '捐赠成功，获得博物馆积分x60',
    });
    await play.closeAll();

    // The name of a stand ends in the item id of its relic.
    const stand = play.game.mgrGame.getWayTo(`BuildingMuseumRelic${WORKER}`)!;
    play.world.transmitToPos(stand.x, stand.y - 50);
    await play.live({ seconds: 1 });
    await play.settle();
    await play.step(0.3);
    expect(play.texts()).toContain('4%');
    await play.tap('查看');
    await play.settle();
    expect(play.texts()).toContain('你送来的，一共1件');
  });
});

describe('what the museum pays and sells', () => {
  it('a complete collection is rewarded once', () => {
    const eating = [127_001_001, 127_001_002, 127_001_003, 127_001_004, 127_001_005, JUG];
    for (const id of eating) bring(id);
    // Leaves out the bowl, so the collection stands at 5 of 6 and cannot be claimed yet.
    for (const id of eating.slice(1)) museum().doDonateRelic(id, 1);
    // Taken after five donations, so the difference at the end holds only the bowl's 3 points and
    // the reward of 30.
    const before = held(POINTS);
    expect([museum().getCollectProgress(1), museum().isCanTakeCollectReward(1)]).toEqual([[5, 6], false]);
    museum().doDonateRelic(BOWL, 1);
    expect([museum().tryTakeCollectReward(1), museum().tryTakeCollectReward(1)]).toEqual([true, false]);
    expect(held(POINTS)).toBe(before + 3 + 30);
  });

  it('each new day brings points for the donated kinds, which can be taken once', async () => {
    bring(JUG, 3);
    museum().doDonateRelic(JUG, 3);
    // A donation brings no income on the same day; dailyRefresh has to work it out first.
    expect(museum().tryTakeIntegralIncome()).toBe(false);
    museum().dailyRefresh();
    const before = held(POINTS);
    expect({ taken: museum().tryTakeIntegralIncome(), takenAgain: museum().tryTakeIntegralIncome(), pointsGained: held(POINTS) - before }).toEqual({
      taken: true,
      takenAgain: false,
      pointsGained: 4,
    });
    await comeBack();
    // The flag is saved with the record, so a restart does not allow a second claim on the same
    // day.
    expect(museum().getIntegralTaked()).toBe(true);
  });

  it('the tenth blind box without the special item brings it, once in a life', () => {
    const { blindBoxShopId: box, ratioSpecialItemId: special } = museum().baseConfig;
    bring(POINTS, 1000);
    const buy = (count: number): void => {
      // Zeros keep the special item out of the ordinary drops, so it can come only from the
      // guarantee.
      play.machine.force(...Array.from({ length: 3 * count }, () => 0));
      expect(museum().doBuyShopItem(box, count)).toBe(true);
    };
    buy(8);
    // Eight boxes use up the limit, and the supply below opens the shop again without resetting
    // the count for the guarantee.
    expect(museum().canBuySopItem(box)).toBe(false);
    museum().doSupplyShopBuyCount(box);
    // The ninth box brings nothing special; the tenth, bought next, does.
    buy(1);
    expect(held(special)).toBe(0);
    buy(1);
    expect(held(special)).toBe(1);
    museum().doSupplyShopBuyCount(box);
    buy(8);
    museum().doSupplyShopBuyCount(box);
    buy(2);
    // Twenty boxes at 12 points cost 240. The twentieth would be due a second special item without
    // the cap of one.
    expect([held(special), held(POINTS)]).toEqual([1, 1000 - 20 * 12]);
  });

  it('the shop refuses a player with too few points or too few donated kinds', () => {
    const [DETECTORS, LUMP] = [2, 5];
    bring(POINTS, 11);
    expect([museum().canBuySopItem(DETECTORS, 1, false, true), play.tips.at(-1)]).toEqual([false, '博物馆积分 不足!']);
    // The price is ignored here, which leaves the number of donated kinds as the reason for the
    // refusal.
    expect([museum().canBuySopItem(LUMP, 1, true, true), play.tips.at(-1)]).toEqual([false, '展厅里有6种文物后开放']);
    // canBuySopItem only asks, so no points are spent.
    expect(held(POINTS)).toBe(11);
  });
});
