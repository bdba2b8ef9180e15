/*
 * Plays the festival in a headless game: the dragon lantern, wishes, the couplet stall and the
 * ways to their dialogs. Most tests begin with `celebrate` or `withDragon`, give items straight to
 * the bag and then compare what the managers report. Time is moved by `goBy` within a life or by
 * `comeBack` across a reload. Where chance, server time or the day matters, a test replaces the
 * manager's method with a fixed one, which lasts for that game.
 */
import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { HOUR } from '@/zvframework/tools/time';

const [GOLD, KNOTS, WOOD, LANTERN, BOX, RED, ENVELOPE] = [2, 129_000_012, 129_000_010, 129_000_008, 129_000_009, 129_000_011, 129_000_013];
/**
 * Built from local date fields, so it is noon in whatever time zone the tests run. Month 0 is
 * January.
 */
const NOON = new Date(2027, 0, 25, 12).getTime();

async function celebrate(options: Parameters<typeof newGame>[0] = {}): Promise<Play> {
  // The options are spread last, so a test can replace the slot, the day or the time.
  const play = await newGame({ slot: 1, day: 9, now: NOON, ...options });
  const { mgrPlot, mgrTask } = play.game;
  mgrPlot.unlockNewTaskId(19_000_101);
  mgrTask.finishBaseTask(629_001_010);
  return play;
}
/** Saves, closes the page, and continues the same life at this time. */
async function comeBack({ game, machine }: Play, now: number): Promise<Play> {
  // The new game shares nothing but the storage, so whatever isn't written by now is lost to it.
  game.mgrRecord.forceRecord();
  const again = await newGame({ storage: machine.storage, now });
  await again.tap('buttonContinue1');
  await again.appears('vHud', 60);
  return again;
}
/** Begins a life with a lit dragon lantern. */
async function withDragon(): Promise<Play> {
  const play = await celebrate();
  play.game.mgrBag.addItemAmount(KNOTS, 10, '');
  expect(play.game.mgrNewYear2024.raiseDragonLight()).toBe(null);
  return play;
}
/**
 * Moves the game's clock and then lets the lantern count its gifts. The 0 adds no time of its own,
 * and negative hours set the clock back.
 */
const goBy = ({ game }: Play, hours: number): void => {
  game.mgrGameTimer.deltaHour += hours;
  game.mgrNewYear2024.tryGenerateDragonLightReward(0);
};
/**
 * Returns the live record, so a test that compares it later has to copy it first. It needs a lit
 * lantern, because the info is null before that.
 */
const bellyOf = ({ game }: Play) => game.mgrNewYear2024.record.dragonLightRewardedInfo!.giftInfo;

it('ten 福结 light the dragon lantern, and more of them raise its level', async () => {
  const { game } = await celebrate();
  const { mgrNewYear2024: feast, mgrBag } = game;
  mgrBag.addItemAmount(KNOTS, 9, '');
  // A lantern that isn't lit must not collect anything, however much time is passed in.
  feast.tryGenerateDragonLightReward(1000);
  expect({ refused: feast.raiseDragonLight(), lit: feast.isOpenedDragonLight(), rewarded: feast.record.dragonLightRewardedInfo }).toEqual({
    refused: '福结不够!',
    lit: false,
    rewarded: null,
  });
  // 9 + 311 = 320 pays for exactly four levels. The fifth try is made with 0 knots and is still
  // refused because of the level, so the level is checked before the price.
  mgrBag.addItemAmount(KNOTS, 311, '');
  const levels = [1, 2, 3, 4].map(() => [feast.raiseDragonLight(), feast.getDragonLightLevel()]);
  expect({ levels, refused: feast.raiseDragonLight(), knots: mgrBag.getItemAmount(KNOTS) }).toEqual({
    levels: [1, 2, 3, 4].map((level) => [null, level]),
    refused: '它已经长大了!',
    knots: 0,
  });
});

it("a quick second tap doesn't raise the lantern's level again", async () => {
  const play = await withDragon();
  const { mgrNewYear2024: feast, mgrBag } = play.game;
  mgrBag.addItemAmount(KNOTS, 300, '');
  const level = feast.getDragonLightLevel();
  await play.open('v2024YearDragonLightDialog');
  // The position is read once, so the second tap hits the same spot whatever the first one has
  // changed on the screen.
  const { at } = play.inReach().find(({ name }) => name.endsWith('buttonRaise'))!;
  await play.tap(at);
  await play.tap(at);
  expect(feast.getDragonLightLevel()).toBe(level + 1);
});

it('the lantern collects gifts for at most eight hours, and can be emptied once', async () => {
  const play = await withDragon();
  const { mgrNewYear2024: feast, mgrBag, mgrDrop } = play.game;
  // With a fixed drop the red packets count the draws: 15 means three of them and 20 means four.
  mgrDrop.drop = () => [{ itemId: RED, amount: 5 }];
  // The hours add up to 7.99, 8.01 and 38.01, so the last two must show the same full belly.
  const seen = [7.99, 0.02, 30].map((hours) => {
    goBy(play, hours);
    return [feast.getDragonLightOfflinePassedTime() === 8 * HOUR, feast.isDragonLightOfflineTimeFull(), { ...bellyOf(play) }];
  });
  // Gold comes in portions of 7 for each 24 minutes. Eight hours hold 20 portions, which makes
  // 140, while 7.99 hours hold only 19 whole ones, which makes 133.
  const full = { [GOLD]: 140, [KNOTS]: 24, [WOOD]: 60, [RED]: 20 };
  expect(seen).toEqual([
    [false, false, { [GOLD]: 133, [KNOTS]: 23, [WOOD]: 59, [RED]: 15 }],
    [true, true, full],
    [true, true, full],
  ]);
  const gold = play.gold;
  // The second call finds nothing left, so the gain stays at 140 and the last tip says so.
  for (let i = 0; i < 2; i++) feast.receiveDragonLightOfflineReward();
  expect({ goldGained: play.gold - gold, red: mgrBag.getItemAmount(RED), tip: play.tips.at(-1) }).toEqual({
    goldGained: 140,
    red: 20,
    tip: '暂无奖励可领取',
  });
  const had = play.gold;
  // The emptied belly must be saved too, or a reload would hand out the same gifts again.
  const again = await comeBack(play, NOON);
  again.game.mgrNewYear2024.receiveDragonLightOfflineReward();
  expect([again.gold, again.game.mgrBag.getItemAmount(RED)]).toEqual([had, 20]);
});

it('collected gifts stay while the time is unknown, or when the clock is set back', async () => {
  const play = await withDragon();
  const { mgrNewYear2024: feast, mgrGameTimer } = play.game;
  goBy(play, 2);
  const eaten = { ...bellyOf(play) };
  // The clock goes from 2 hours after the start to 46 before it, and then to 44 before it. The
  // gifts and the 2 hours already counted must survive both steps.
  goBy(play, -48);
  goBy(play, 2);
  expect([bellyOf(play), feast.getDragonLightOfflinePassedTime()]).toEqual([eaten, 2 * HOUR]);
  const gold = play.gold;
  // A server time of 0 stands for an unknown time. Receiving must then fail with a tip and leave
  // the gifts where they are.
  mgrGameTimer.getServerTime = (callback) => callback(0);
  feast.receiveDragonLightOfflineReward();
  feast.tryGenerateDragonLightReward(1000);
  expect({ gold: play.gold, bellyOf: bellyOf(play), tip: play.tips.at(-1) }).toEqual({ gold, bellyOf: eaten, tip: '领取失败,请检查网络后重试！' });
});

it("raising the lantern's level while it collects neither removes gifts nor gives them twice", async () => {
  const play = await withDragon();
  goBy(play, 4);
  const before = bellyOf(play)[GOLD]!;
  play.game.mgrBag.addItemAmount(KNOTS, 110, '');
  for (let i = 0; i < 2; i++) play.game.mgrNewYear2024.raiseDragonLight();
  // Ten portions of 24 minutes were counted. With the new level four hours are twelve portions of 20.
  expect([before, bellyOf(play)[GOLD]]).toEqual([70, 70 + 2 * 8]);
});

it('at most three gifts lie in the street, within reach, and each can be opened once', async () => {
  const play = await withDragon();
  const { mgrNewYear2024: feast, mgrGarbage, mgrGame, mgrDrop } = play.game;
  // Six rounds could bring more than three boxes, so this shows that the limit holds and that no
  // time is saved up while the street is full.
  for (let i = 0; i < 6; i++) feast.tryGenerateDragonLightReward(301);
  const boxes = Object.values(mgrGarbage.garbages).filter(({ itemId }) => itemId === BOX);
  expect({ boxes: boxes.length, allReachable: boxes.every((box) => mgrGame.isWalkable(box)), passedTime: feast.passedDragonLightGiftTime }).toEqual({
    boxes: 3,
    allReachable: true,
    passedTime: 0,
  });
  // The first box draws nothing and the second 3 gold, so opening both must bring 3 in all. The
  // box itself must not end up in the bag.
  const drawn = [[], [{ itemId: GOLD, amount: 3 }]];
  mgrDrop.drop = () => drawn.shift()!;
  const gold = play.gold;
  for (const box of boxes.slice(0, 2)) mgrGarbage.take(box, ['', '', '']);
  expect({ goldGained: play.gold - gold, boxesInStreet: mgrGarbage.getItemAmountInMap(BOX), box: play.game.mgrBag.getItemAmount(BOX) }).toEqual({
    goldGained: 3,
    boxesInStreet: 1,
    box: 0,
  });
});

// An empty `says` marks the case in which the wish succeeds.
it.each([
  { lanterns: 0, time: true, says: '没有祈愿花灯了！' },
  { lanterns: 1, time: false, says: '祈愿失败!请检查网络后重试！' },
  { lanterns: 1, time: true, says: '' },
])('a wish needs a lantern and a known time: $lanterns lanterns, time known $time', async ({ lanterns, time, says }) => {
  const play = await celebrate();
  const { mgrNewYear2024: feast, mgrBag, mgrGameTimer } = play.game;
  mgrBag.addItemAmount(LANTERN, lanterns, '');
  if (!time) mgrGameTimer.getServerTime = (callback) => callback(0);
  feast.startBless(1);
  expect([feast.isInBlessing(), mgrBag.getItemAmount(LANTERN)]).toEqual(says ? [false, lanterns] : [true, 0]);
  if (says) expect(play.tips.at(-1)).toBe(says);
  // A second try must not change the number of lanterns, whether the first was refused or is now
  // running.
  feast.startBless(1);
  expect(mgrBag.getItemAmount(LANTERN)).toBe(says ? lanterns : 0);
});

it('each failed wish raises the chance of the next one of its kind, until one comes true', async () => {
  const { game } = await celebrate();
  const { mgrNewYear2024: feast, mgrBag } = game;
  mgrBag.addItemAmount(LANTERN, 3, '');
  // Rounded to whole percent, so that floating-point noise can't break the comparison.
  const chances = () => [2, 4].map((pool) => Math.round(100 * feast.getBlessingPoolSuccessRatio(pool)));
  const seen = [chances()];
  feast.startBless(2);
  feast.setAdBlessing(true);
  seen.push(chances());
  feast.openBlessingFail(() => {});
  seen.push(chances());
  feast.startBless(2);
  expect([feast.receiveBlessReward(), feast.receiveBlessReward()]).toEqual([true, false]);
  seen.push(chances());
  // The video adds 20 points to both kinds. The failure takes that away but leaves 15 more for
  // pool 2, and pool 4 is back at 10. The fulfilled wish then returns pool 2 to 25.
  expect(seen).toEqual([
    [25, 10],
    [45, 30],
    [40, 10],
    [25, 10],
  ]);
});

it('a wish takes two hours, even if the page is reloaded, and pays once', async () => {
  const play = await celebrate();
  play.game.mgrBag.addItemAmount(LANTERN, 2, '');
  const open = async (one: Play) => {
    one.game.mgrDirector.openDialog('v2024YearBlessingDialog');
    await one.appears('v2024YearBlessingDialog');
    await one.step(1);
  };
  await open(play);
  // No kind is chosen yet, so this tap must only bring the tip. One of the two lanterns is spent
  // later, by the tap after the choice.
  await play.tap('v2024YearBlessingDialog/buttonBless');
  expect(play.tips.at(-1)).toBe('请先选择祈愿类型！');
  await play.tap('v2024YearBlessingDialog/buttonPoolProp');
  await play.tap('v2024YearBlessingDialog/buttonBless');
  await play.step(2);
  expect([play.game.mgrNewYear2024.getBlessInfo()?.poolId, play.game.mgrBag.getItemAmount(LANTERN)]).toEqual([3, 1]);
  expect(await play.faults()).toEqual([]);

  // `HOUR` is in seconds and the clock in milliseconds, hence the factor of 1000. 2.1 hours are
  // just past the two that a wish takes.
  const again = await comeBack(play, NOON + 2.1 * HOUR * 1000);
  const { mgrNewYear2024: feast, mgrDrop, mgrBag } = again.game;
  // The drop and the outcome are fixed, so the result doesn't depend on chance.
  mgrDrop.drop = () => [{ itemId: ENVELOPE, amount: 2 }];
  feast.openBlessingResult = () => true;
  await open(again);
  await again.tap('v2024YearBlessingDialog/buttonReward');
  await again.step(1);
  expect({
    envelopes: mgrBag.getItemAmount(ENVELOPE),
    drifting: feast.isInBlessing(),
    canFetchMore: again.shows('v2024YearBlessingDialog/buttonReward'),
  }).toEqual({ envelopes: 2, drifting: false, canFetchMore: false });
});

it.each([
  { red: 59, good: 1, says: '红包数量不足' },
  { red: 130, good: 1, says: null },
])('the couplet stall answers a player with $red red packets: $says', async ({ red, good, says }) => {
  const { game } = await celebrate();
  const { mgrNewYear2023: shop, mgrBag } = game;
  mgrBag.addItemAmount(RED, red, '');
  expect([shop.buy(good), mgrBag.getItemAmount(RED)]).toEqual([says, says ? red : red - 60]);
  // After the first purchase 130 - 60 = 70 red packets are left, enough for another one. The
  // refusal therefore comes from the stock and not from the price, and it costs nothing.
  if (!says) expect([shop.buy(good), mgrBag.getItemAmount(RED)]).toEqual(['已售罄', red - 60]);
});

it('the couplet stall offers three videos each game day', async () => {
  const play = await celebrate();
  const { mgrNewYear2023: shop, mgrGameTimer, mgrBag } = play.game;
  const watch = () => {
    shop.handleOpenNewYearDialog();
    let seen = 0;
    // Ends when the manager allows no more videos. Three of them at 100 red packets each make 300.
    for (; shop.canLookAd(); seen++) shop.payForAd();
    return [seen, mgrBag.getItemAmount(RED)];
  };
  const days = [watch(), watch()];
  // Another day index stands for a new game day, and the next opening of the stall must allow
  // three videos again.
  mgrGameTimer.getCurDayIndex = () => 99;
  expect([...days, watch()]).toEqual([
    [3, 300],
    [0, 300],
    [3, 600],
  ]);
});

it.each([
  { at: 'BuildingDragonLightReal', choice: '看看它的肚子', view: 'v2024YearDragonLightDialog' },
  { at: 'BuildingWishPool', choice: '放一盏花灯', view: 'v2024YearBlessingDialog' },
  { at: 'BuildingYearCouplet', choice: '用红包换点什么', view: 'vNewYear2023Dialog' },
])('a player at $at can open $view', async ({ at, choice, view }) => {
  const play = await celebrate();
  // Puts the player at the place from which the building is reached, so the action button offers
  // its choices.
  const { x, y } = play.game.mgrGame.getWayTo(at)!;
  play.world.transmitToPos(x, y);
  await play.step(1);
  await play.tap('vHud/buttonAction');
  // The choice may take a while to appear, so the test waits for its text before tapping it.
  await play.until(choice, () => play.texts().includes(choice), 10);
  await play.tap(choice);
  await play.appears(view, 10);
  await play.step(2);
  expect(await play.faults()).toEqual([]);
});
