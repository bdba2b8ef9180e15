/*
 * Plays the New Year festival in whole headless games and checks what the player gets, loses and
 * sees. Most tests start from `celebrate`, or from `inStreet`, which builds on it and waits until
 * other players stand in the street. They then call the festival's manager directly or tap through
 * its pages, and compare the bag, the saved record and the open dialogs. Time passes in two ways:
 * `deltaDay` jumps over game days, while `step` and `live` let the running game go on. Tests about
 * the exact end of the festival set the real date instead.
 */
import { expect, it, vi } from 'vitest';
import type { Point } from '@/engine/geometry';
import { newGame, type Play } from '@/headless';
import { ItemConst } from '@/zvframework/ItemConst';
import { closePage, reopen } from '../../../test/closedPage';
import { readStory } from '../../../test/readStory';
import { stretchOf } from './strip';

const [GOLD, WOOD, ENVELOPE, HAT] = [2, 129_000_010, 129_000_013, 10_000_250];
/**
 * The plot task that opens the festival for a player. The next task of the story is `FIRST + 1`.
 */
const FIRST = 19_000_101;
/** Begins on a festival morning, after 方主任 has told the player about the street. */
async function celebrate(options: Parameters<typeof newGame>[0] = {}): Promise<Play> {
  // `options` comes last in the spread, so a test can replace the slot or the day, or add gold or
  // a date.
  const play = await newGame({ slot: 1, day: 9, ...options });
  const { mgrGameTimer, mgrPlot, mgrTask } = play.game;
  mgrGameTimer._visitFeast('newYear');
  mgrPlot.unlockNewTaskId(FIRST);
  // The order counts: the task must be unlocked before its base task is finished, and the street
  // stays closed while only the first of the two is done.
  mgrTask.finishBaseTask(629_001_010);
  return play;
}
async function inStreet(): Promise<Play> {
  const play = await celebrate();
  play.world.transmitToPos(18_300, -760);
  // The figures appear some time after the arrival, so tests that use them may start only when
  // their ranks are known.
  await play.until('the others', () => play.game.mgrNewYear2024.generatedPlayerRankIds.length > 0, 10);
  return play;
}

it("damaged parts of the festival's record are reset, and the others kept", async () => {
  const play = await newGame({ slot: 1, day: 9 });
  const { mgrGameTimer, mgrNewYear2024: feast } = play.game;
  // Each field is damaged in another way: a level of 0, a list with foreign entries, a text
  // instead of an object, and a list instead of a map. Only the list keeps something, its numbers
  // 5 and 7.
  const spoilt = { dragonLightLevel: 0, submittedDragonWoods: [5, 'x', null, 7], blessInfo: 'a fish', playedTimeInfo: [] };
  // Every number here is sound and only `giftInfo` is null. `mended` must still drop the whole
  // object, because it would otherwise call `Object.entries` on null, which throws.
  const dragonLightRewardedInfo = { startTime: 5, moneyCount: 0, fuJieCount: 0, cloudCount: 0, giftCount: 0, giftInfo: null };
  mgrGameTimer.setData('mgrNewYear2024', { ...spoilt, dragonLightRewardedInfo });
  feast.loadRecord();
  expect(feast.record).toMatchObject({ dragonLightLevel: 1, submittedDragonWoods: [5, 7], blessInfo: null, playedTimeInfo: {} });
  expect(feast.record.dragonLightRewardedInfo).toBeNull();
});

it('the festival comes once in a life, for a player who was told of it, and leaves no open task', async () => {
  const play = await newGame({ slot: 1, day: 9 });
  const { mgrGameTimer, mgrDay, mgrPlot, mgrTask, mgrNewYear2024: feast } = play.game;
  mgrGameTimer._visitFeast('newYear');
  // The festival and its street open separately, so both answers are noted at each stage and
  // compared as one table at the end.
  const open = () => [feast.isOpen(), feast.isStreetOpen()];
  const seen = [open()];
  mgrPlot.unlockNewTaskId(FIRST);
  seen.push(open());
  mgrTask.finishBaseTask(629_001_010);
  mgrPlot.obtainTaskReward(FIRST);
  seen.push(open());
  feast.getTaskIds();
  // 45 days lead past the end of the festival, though its street was open until then.
  mgrGameTimer.deltaDay += 45;
  seen.push(open());
  mgrDay.startMorning();
  // The reward of the first task was taken, so its follower would be the one left open after the
  // festival.
  expect(mgrPlot.getAllNeedShowTaskIds().map(({ curTaskId }) => curTaskId)).not.toContain(FIRST + 1);
  // Together with the 45 days this makes 365: the same season a year later, when the festival must
  // stay closed for this player.
  mgrGameTimer.deltaDay += 320;
  seen.push(open());
  expect(seen).toEqual([
    [false, false],
    [true, false],
    [true, true],
    [false, false],
    [false, false],
  ]);
});

it('a delivery of wood counts fully for the player, but for the town at most 2000 and with pauses', async () => {
  const { game } = await celebrate();
  const { mgrNewYear2024: feast, mgrBag, mgrSdk } = game;
  const added: number[] = [];
  // Stands in for the call to the host and notes what would be added to the town's total. `void`
  // makes the callback return nothing, although `push` returns a length.
  mgrSdk.requireAddUserScore = (_board, _uid, amount) => void added.push(amount);
  // With no wood in the bag a delivery is refused.
  expect(feast.submitDragonWood()).toBe(false);
  for (const amount of [2500, 3000, 500, 400]) {
    mgrBag.addItemAmount(WOOD, amount, '');
    expect([feast.submitDragonWood(), mgrBag.getItemAmount(WOOD)]).toEqual([true, 0]);
  }
  // 2500 reaches the town as 2000, 3000 falls into a pause and adds nothing, 500 counts in full,
  // and 400 falls into a pause again. The player's own sum still has all four: 2500 + 3000 + 500 +
  // 400 = 6400.
  expect({ added, submitted: feast.record.submittedDragonWoods, sum: feast.calcSubmittedDragonWoodNum() }).toEqual({
    added: [2000, 500],
    submitted: [2500, 3000, 500, 400],
    sum: 6400,
  });
});

it("wood isn't accepted while the time is unknown", async () => {
  const { game } = await celebrate();
  game.mgrBag.addItemAmount(WOOD, 10, '');
  // A server time of 0 means that it is unknown. The delivery must then fail before it takes the
  // 10 pieces from the bag.
  game.mgrGameTimer.getServerTime = (callback) => callback(0);
  expect([game.mgrNewYear2024.submitDragonWood(), game.mgrBag.getItemAmount(WOOD)]).toEqual([false, 10]);
});

it('earning and spending money brings dragon wood, with a limit each time and each day', async () => {
  const { game } = await celebrate();
  const { mgrBag, mgrNewYear2024: feast } = game;
  // Measures what really arrives in the bag for one change of money. Calls add up within a day, so
  // their order matters.
  const found = (change: number) => {
    const before = mgrBag.getItemAmount(WOOD);
    feast.getRebateDragonCloud(change);
    return mgrBag.getItemAmount(WOOD) - before;
  };
  // Spending counts like earning, whatever the sign: 20 元 bring 1 piece and 100 bring 3. From 700
  // on the limit of 20 for one change applies. These six calls bring 44 pieces in all.
  expect([0, 19, 20, -100, -700, 5000].map(found)).toEqual([0, 0, 1, 3, 20, 20]);
  // Nine more calls could bring 180, far more than the day's limit leaves, so the count has to
  // stop at exactly 100.
  for (let i = 0; i < 9; i++) found(5000);
  expect(feast.record.rebateDragonCloudNum).toBe(100);
  expect(found(5000)).toBe(0);
  game.mgrGameTimer.deltaDay++;
  expect(found(5000)).toBe(20);
});

// Cell 2 begins to fill halfway between its neighbour's 100 and its own 200. So 150 gives 0, 175
// gives 25 × 0.76 = 19, and 190 gives 40 × 0.76 = 30.4. At the same 150 cell 1 has reached 76.
it.each([
  { have: 150, cell: 1, body: 76, begin: 25 },
  { have: 150, cell: 2, body: 0, begin: 0 },
  { have: 175, cell: 2, body: 19, begin: 0 },
  { have: 190, cell: 2, body: 30.4, begin: 0 },
  { have: 20, cell: 1, body: 0, begin: 12.6 },
])('with a total of $have the progress bar fills $body of cell $cell', ({ have, cell, body, begin }) => {
  const needs = [0, 100, 200, 300] as const;
  // A cell needs the amounts of both neighbours. The leading 0 in `needs` is the lower neighbour
  // of cell 1, and cell 2 is the last one with an upper neighbour.
  const stretch = stretchOf(have, [needs[cell - 1]!, needs[cell]!, needs[cell + 1]!], cell === 1, false);
  expect([stretch.body, stretch.begin]).toEqual([expect.closeTo(body), expect.closeTo(begin)]);
});

it('the player hands in wood, and takes each reward once', async () => {
  const play = await celebrate();
  const { mgrBag, mgrNewYear2024: feast, mgrNewPet } = play.game;
  // Enough for both personal great rewards at once: the hat needs 5000 and the pet 10,000.
  mgrBag.addItemAmount(WOOD, 10_000, '');
  await play.step(3);
  await play.tap('vHud/buttonNewYear2024');
  await play.tap('v2024YearActivityDialog/buttonProgress');
  await play.tap('v2024YearProgressRewardDialog/buttonUse');
  await play.step(2);
  expect(feast.calcSubmittedDragonWoodNum()).toBe(10_000);
  await play.tap('v2024YearProgressRewardDialog/buttonOneKeyTake');
  await play.step(1);
  expect({ hat: mgrBag.getItemAmount(HAT), hasPet: mgrNewPet.isHavePet(6), takenAgain: feast.recervePersonalProgressReward(1) }).toEqual({
    hat: 1,
    hasPet: true,
    takenAgain: false,
  });
  // With nothing left to take, the button for taking everything disappears.
  expect(play.shows('v2024YearProgressRewardDialog/buttonOneKeyTake')).toBe(false);
  expect(await play.faults()).toEqual([]);
});

it('there are three tasks each day, and they begin at zero', async () => {
  const { game } = await celebrate();
  const { mgrNewYear2024: feast, mgrTask, mgrBag } = game;
  // The first task is fixed; the other two are drawn, so only their number can be checked.
  const [must, ...others] = feast.getTaskIds();
  expect([must, others.length]).toEqual([1, 2]);
  expect(feast.tryReceiveTaskReward(1)).toBe(false);
  mgrTask.commitData('MSG_SUBMIT_DRAGON_CLOUD', 1);
  expect({ rewarded: feast.tryReceiveTaskReward(1), rewardedAgain: feast.tryReceiveTaskReward(1), wood: mgrBag.getItemAmount(WOOD) }).toEqual({
    rewarded: true,
    rewardedAgain: false,
    wood: 30,
  });
  game.mgrGameTimer.deltaDay++;
  // The base task was at 1 of 1 yesterday. Asking for the new day's tasks must set it back to 0 of
  // 1, or the reward could be had without doing anything.
  expect([feast.getTaskIds()[0], mgrTask.getBaseTaskProgress(629_002_010)]).toEqual([1, [0, 1]]);
});

// Months count from 0 in `Date`, so these are 5 and 6 February 2027, the eve and the first day of
// the lunar year.
it.each([
  { date: new Date(2027, 1, 5, 12), before: true },
  { date: new Date(2027, 1, 6, 12), before: false },
])('on $date tasks of the days before New Year can be drawn: $before', async ({ date, before }) => {
  const play = await newGame({ slot: 1, day: 9, now: date.getTime() });
  const drawn = new Set<string>();
  // Tasks are drawn at random, so one draw proves little. Sixty make it very unlikely that a
  // possible title is missed, and an unsuitable one would most likely show up.
  for (let i = 0; i < 60; i++) {
    play.game.mgrNewYear2024.generateDailyTask();
    for (const id of play.game.mgrNewYear2024.getTaskIds()) drawn.add(play.table('year2024_task_db')[id]!.title);
  }
  expect(['年前把活干完一份', '扫扫旧年，捡八件废品'].map((title) => drawn.has(title))).toEqual([before, before]);
});

it('the greeting task leads to a neighbour who can be greeted, and the gift task to where gifts fall', async () => {
  const play = await inStreet();
  const { mgrOptions, mgrGame, mgrGarbage, mgrNewYear2024: feast, GameProxy } = play.game;
  const placeOf = (title: string) => Object.values(play.table('year2024_task_db')).find((row) => row.title === title)!.pathPoint;
  const offers = mgrOptions.offersOf(placeOf('给三位街坊拜年'));
  expect(offers.filter(GameProxy.isOffered).map(({ name }) => name)).toContain('拜年');
  feast.record.bDragonLightLit = true;
  // One more than the interval, so that a gift is due at this single call.
  feast.tryGenerateDragonLightReward(feast.baseConfig.dragonLightGiftOnlineInterval + 1);
  const gift = Object.values(mgrGarbage.garbages).find(({ itemId }) => itemId === ItemConst.ITEM_ID_DRAGON_LIGHT_GIFT)!;
  const place = mgrGame.getWayTo(placeOf('捡龙灯吐出来的礼物'))!;
  // Gifts are scattered, so the task's place needs only to be near: within 400 units across and
  // 150 up or down.
  expect([Math.abs(gift.x - place.x) <= 400, Math.abs(gift.y - place.y) <= 150]).toEqual([true, true]);
});

it('the red packet task leads to a neighbour who takes one', async () => {
  const GIVE = 19_000_104;
  const play = await inStreet();
  const { mgrPlot } = play.game;
  Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
  mgrPlot.unlockNewTaskId(GIVE);
  mgrPlot.leadToTask(GIVE);
  // The option's text on the screen is the proof: the player was led close enough to a neighbour
  // for the packet to be offered.
  await play.until('a neighbour', () => play.texts().includes('送个红包'), 60);
});

it("rewards that weren't taken come by themselves: of tasks at midnight, and all others after the festival", async () => {
  const play = await celebrate();
  const { mgrNewYear2024: feast, mgrTask, mgrBag, mgrGameTimer, mgrDay } = play.game;
  const gold = () => mgrBag.getItemAmount(GOLD);
  feast.getTaskIds();
  mgrTask.commitData('MSG_SUBMIT_DRAGON_CLOUD', 1);
  mgrGameTimer.deltaDay++;
  // Asking for the tasks on a new day also pays yesterday's finished but untaken one, hence the 30
  // pieces of wood.
  feast.getTaskIds();
  expect(mgrBag.getItemAmount(WOOD)).toBe(30);

  // Written straight into the record, so the hat at 5000 is earned but not taken, and nothing is
  // reported to the town.
  feast.record.submittedDragonWoods.push(5000);
  feast.record.dragonLightRewardedInfo = { startTime: 1, moneyCount: 1, fuJieCount: 0, cloudCount: 0, giftCount: 0, giftInfo: { [GOLD]: 70 } };
  feast.record.blessInfo = { poolId: 1, startTime: 1 };
  // Two boxes, because the list shrinks as they are taken: a loop that skipped entries would still
  // pass with one.
  for (const x of [1, 2]) feast.addFireworksEggBox({ x, y: 0 });
  // The spy still runs the real method and only counts its calls, over all the mornings below.
  const opened = vi.spyOn(feast, 'openFireworksEggBox');
  const before = gold();
  mgrDay.startMorning();
  // While the festival lasts, a morning hands out nothing: the player can still take these things.
  expect([gold() - before, mgrBag.getItemAmount(HAT), opened.mock.calls.length]).toEqual([0, 0, 0]);
  mgrGameTimer.deltaDay += 45;
  mgrDay.startMorning();
  const held = [gold(), mgrBag.getItemAmount(HAT)];
  // At least 70, the lantern's gold, since the blessing and the boxes may bring more.
  expect({ paid: held[0]! - before >= 70, hats: held[1], blessing: feast.record.blessInfo }).toEqual({ paid: true, hats: 1, blessing: null });
  mgrDay.startMorning();
  // Another morning must change nothing; whatever was handed out has to be marked as taken or
  // cleared in the record.
  expect([gold(), mgrBag.getItemAmount(HAT)]).toEqual(held);
  expect([opened.mock.calls.length, feast.record.fireworksEggBoxes], 'boxes that lay on the square').toEqual([2, []]);
});

it("a player who was away at the end gets the town's reward, and what the lantern collected until then", async () => {
  const [DRESS, KNOTS] = [104_005_012, 129_000_012];
  const play = await newGame({ slot: 1, day: 9, now: new Date(2027, 1, 28, 21, 55).getTime() });
  play.game.mgrPlot.unlockNewTaskId(FIRST);
  play.game.mgrNewYear2024.getTaskIds();
  play.game.mgrBag.addItemAmount(KNOTS, 10, '');
  play.game.mgrNewYear2024.raiseDragonLight();
  // Noted before the page closes, so the difference shows what came for the time away.
  const { gold } = play;
  // The festival ends at midnight, 125 minutes after 21:55. That holds five full portions of 24
  // minutes, so 5 × 7 = 35. Counting on until 25 March would give far more.
  const march = await reopen(closePage(play), new Date(2027, 2, 25, 12).getTime());
  // The town's total must first arrive from the host before the dress can be given, so the game
  // runs a few seconds.
  await march.live({ seconds: 6 });
  // 7 元 for each 24 minutes of the last two hours.
  expect({ dress: march.game.mgrBag.getItemAmount(DRESS), gold: march.gold - gold }).toEqual({ dress: 1, gold: 35 });
});

it('a neighbour answers every greeting, and gives one envelope', async () => {
  const play = await celebrate();
  const { mgrNewYear2024: feast, mgrBag } = play.game;
  const { x, y } = play.game.mgrGame.getNpcPos('NPCBaozi');
  play.world.transmitToPos(x - 60, y - 40);
  await play.step(1);
  for (let i = 0; i < 2; i++) {
    feast.yearGreetingNpc('NPCBaozi');
    await play.step(6);
  }
  // Two greetings, but one entry and one envelope: the neighbour's tag in the record prevents a
  // second gift.
  expect([feast.record.sendRedPacketIds, mgrBag.getItemAmount(ENVELOPE)]).toEqual([['NPCBaozi'], 1]);
});

it('other players fill the street, and one brings a red packet wherever the player is', async () => {
  const play = await inStreet();
  const { mgrNewYear2024: feast, mgrBag } = play.game;
  expect(feast.generatedPlayerRankIds).toHaveLength(20);
  expect(play.game.mgrSound.getPlayingMusicSoundId()).toBe(729_001_000);
  const others = [...play.world.dynamicActors.values()].filter(({ name }) => name === 'Year2024Player');
  // Picks the figure farthest from the player along the street, who stands at x 18,300.
  const far = others.reduce((a, b) => (Math.abs(a.x - 18_300) > Math.abs(b.x - 18_300) ? a : b));
  far.setPosition(20_900, 900);
  // With one rank left in the list, `generateRedPacket` has no choice but this distant figure, who
  // must then come 2600 units across to the player.
  feast.generatedPlayerRankIds = [far.interactiveName];
  const gold = mgrBag.getItemAmount(GOLD);
  feast.generateRedPacket();
  expect(feast.bPlayerSendingRedPacket).toBe(true);
  await play.appears('v2024YearGetRedPacketDialog', 40);
  expect({ sending: feast.bPlayerSendingRedPacket, packets: feast.getPacketCount().got, gotGold: mgrBag.getItemAmount(GOLD) > gold }).toEqual({
    sending: false,
    packets: 1,
    gotGold: true,
  });
});

it("the players in the street stay when the board changes, and the player's own figure isn't among them", async () => {
  const play = await celebrate();
  const { mgrNewYear2024: feast, mgrBag, mgrSdk } = play.game;
  const bring = (amount: number) => {
    mgrBag.addItemAmount(WOOD, amount, '');
    feast.submitDragonWood();
  };
  // Looks up uids, because a rank may belong to someone else once the board has changed.
  const others = () => feast.generatedPlayerRankIds.map((rank) => feast.getPlayerInfoByRank(rank)!.uid);
  bring(85);
  play.world.transmitToPos(18_300, -760);
  await play.until('the others', () => feast.generatedPlayerRankIds.length > 0, 10);
  const before = others();
  // With 85 pieces the player is on the board too. The player's own place is left out, so 19
  // figures stand there instead of 20.
  expect([before.length, before.includes(String(mgrSdk.uuid))]).toEqual([19, false]);
  // Such a delivery moves the player up and shifts the ranks of those who are overtaken.
  bring(100_000);
  // More than five minutes, so that regular updates of the street get their turn before the uids
  // are compared.
  await play.live({ seconds: 310 });
  expect(others()).toEqual(before);
});

it('a new red packet can come after the figure with the last one was removed with the world', async () => {
  const play = await inStreet();
  const { mgrNewYear2024: feast } = play.game;
  feast.generateRedPacket();
  expect(feast.bPlayerSendingRedPacket).toBe(true);
  play.game.mgrDirector.enterScene('vGameScene');
  await play.settle();
  // The figure can no longer finish its errand, so its removal has to clear the flag; otherwise
  // the festival would go on waiting for it.
  expect(feast.bPlayerSendingRedPacket).toBe(false);
});

it('a red packet is dropped if the player leaves the street, so that another can come', async () => {
  const play = await inStreet();
  const { mgrNewYear2024: feast } = play.game;
  feast.generateRedPacket();
  play.world.transmitToFunc('BuildingYearGate');
  await play.step(5);
  // Dropping the packet means no money, no count and no dialog that opens later in the old town.
  expect({ sending: feast.bPlayerSendingRedPacket, got: feast.getPacketCount().got, dialogs: play.dialogs() }).toEqual({
    sending: false,
    got: 0,
    dialogs: [],
  });
  expect(play.game.mgrSound.getPlayingMusicSoundId()).toBe(4);
});

it.each([
  { money: 0, word: 0, gold: 0, says: '红包额度不能为0哦!' },
  { money: 500, word: 0, gold: 400, says: '请选择祝福语哦!' },
  { money: 500, word: 1, gold: 400, says: '余额不足!' },
  { money: 500, word: 1, gold: 600, says: null },
])('a red packet of $money 元 with $gold 元 in the purse: $says', async ({ money, word, gold, says }) => {
  const play = await celebrate({ gold });
  const { mgrNewYear2024: feast } = play.game;
  // The elements are evaluated from left to right, so the purse is read after the attempt. A
  // refusal leaves it untouched; the last row pays 600 − 500 = 100. The second row lacks both
  // words and money, which shows that the words are checked first.
  expect([feast.giveRedPacket(money, word), play.gold]).toEqual([says, says ? gold : gold - money]);
  expect(feast.getPacketCount()).toMatchObject(says ? { sent: 0 } : { sent: 1, sentMoney: money });
});

it("the morning's invitation leads through the gate to a neighbour who returns the greeting", async () => {
  const play = await newGame({ slot: 1, day: 9, hour: 8, gold: 300, now: new Date(2027, 0, 25, 12).getTime() });
  const { mgrGame, mgrPlot, mgrNewYear2024: feast } = play.game;
  await play.until('the question', () => play.texts().includes('龙差一副骨头'), 20);
  await play.step(1);
  await play.tap('现在就去');
  /** Goes to a person, talks to them, and chooses this answer. */
  const ask = async (at: Readonly<Point>, choice: string) => {
    // People who stroll about may have walked on or come between.
    for (let tries = 0; tries < 10 && !play.texts().includes(choice); tries++) {
      play.closeAll();
      play.world.transmitToPos(at.x, at.y);
      await play.step(0.8);
      // The button is there only when someone is in reach; without it the next try starts from a
      // new position.
      if (play.shows('vHud/buttonAction')) await play.tap('vHud/buttonAction');
      await play.live({ seconds: 3 });
    }
    await play.tap(choice);
  };
  await ask(mgrGame.getPathPointData('BuildingConvenienceCenter')!, '方主任，龙的身子呢？');
  await readStory(play);
  expect(mgrPlot.isTaskFinished(FIRST)).toBe(true);
  await ask(mgrGame.getPathPointData('BuildingYearGate')!, '进新年街');
  await play.until('the others', () => feast.generatedPlayerRankIds.length > 0, 10);
  // The figure itself is passed as the place. `ask` reads its `x` and `y` anew at each try and so
  // follows it when it walks on.
  await ask([...play.world.dynamicActors.values()].find(({ name }) => name === 'Year2024Player')!, '拜年');
  await readStory(play);
  // The envelope comes some time after the talk, so the test waits for the record rather than for
  // a dialog.
  await play.until('an envelope', () => feast.record.sendRedPacketIds.length > 0, 20);
  await play.step(1);
  play.closeAll();
  await ask({ x: 16_800, y: -620 }, '回老街');
  await play.until('the town', () => !feast.isInYear2024Area(), 10);
}, 60_000);

it.each([
  'v2024YearActivityDialog',
  'v2024YearProgressRewardDialog',
  'v2024YearDragonLightDialog',
  'v2024YearBlessingDialog',
  'vNewYear2023Dialog',
  'v2024YearFireworksSaleDialog',
] as const)('%s closes with a message when the festival ends', async (page) => {
  const play = await celebrate({ now: new Date(2027, 1, 28, 23, 59).getTime() });
  play.closeAll();
  await play.open(page);
  await play.live({ seconds: 3 });
  // A minute before the end the page must still be open, or its closing below would prove nothing.
  expect(play.dialogs()).toEqual([page]);
  // Three seconds into 1 March. The real date moves while the page stays open, so the page has to
  // notice the end by itself.
  play.machine.setDate(new Date(2027, 2, 1, 0, 0, 3).getTime());
  await play.live({ seconds: 3 });
  expect([play.shows(page), play.tips.includes('新年街锁门了。没领的礼，明早送到')]).toEqual([false, true]);
});
