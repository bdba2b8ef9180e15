/*
 * Plays the brick job from the notice board to the wage in a headless game, and checks pay, time,
 * hints, walking, baskets and tools through what the player would see or own. Most tests put a
 * running game into the shared `play`, which `hud` reads to find the open site, so `play` must be
 * assigned before a helper that uses `hud` is called. Tests shorten a shift by writing to the game
 * controller directly, for example its used time or its finished orders, and then let the game run
 * on, so that the normal end of a shift does the paying.
 */
import { expect, it, vi } from 'vitest';
import { engine } from '@/engine/engine';
import { overlaps } from '@/engine/geometry';
import { newGame, type Play } from '@/headless';
import type { HangingBasket } from '@/world/carrying/HangingBasket';
import { E_JOB_ID } from '@/zvframework/Const';
import { closePage, putAway, reopen } from '../../../test/closedPage';
import { readStory, skipTalk } from '../../../test/readStory';
import { warnOfLoad } from './site/whyNothing';

/**
 * Looks the site up anew at each call, because `play` is assigned again by each test and some
 * tests close the page and reopen it. A view kept in a constant would belong to an earlier game.
 */
const hud = () => play.view('vMoveBrickGameDialogV2');
/**
 * Starts on day 3 at 8:00 unless told otherwise. The expected times in the tests build on that
 * hour: half a shift ends at 9:00 and a whole one at 10:00. The game is returned and not stored,
 * so the caller has to assign it to `play`.
 */
async function inTown(hour = 8): Promise<Play> {
  const play = await newGame({ slot: 1, day: 3, hour });
  play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
  // Random events after a shift would cover the wage dialog.
  vi.spyOn(play.game.mgrSpecialEvent, 'getType2SpecialEventConfig').mockReturnValue([]);
  return play;
}

/** Opens the site for a player who has worked there before. */
async function atWork(context = {}): Promise<Play> {
  const play = await inTown();
  // Without this mark the shift would count as the first one, with its guide dialog and its
  // minimum pay of 40 元, and the sums expected below would not hold.
  play.game.mgrJob.setJobUsed(E_JOB_ID.moveBrick);
  // The 0.1 shows up in the pay: a basket of 30 元 leaves 27 in the tests that start here, while
  // tests that open the site without accepting the job get the full sum.
  play.game.mgrJob.acceptJob(E_JOB_ID.moveBrick, 0.1);
  await play.open('vMoveBrickGameDialogV2', context);
  return play;
}
/**
 * These are values of `type` in the basket table. Type 1, the orange one, is the hurried kind, as
 * in `isHurried`.
 */
const [BLUE, ORANGE] = [0, 1] as const;
/** Replaces all baskets by new ones of these types, which hang for 60 seconds. */
async function hang(...types: (typeof BLUE | typeof ORANGE)[]): Promise<HangingBasket[]> {
  const gameController = hud().gameController;
  // `Reflect.get` reads the method by its name, past TypeScript's check of access, and `call`
  // hands it the controller as `this`, which a method taken off its object would otherwise lose.
  const newBasket = (id: number): HangingBasket => Reflect.get(gameController, 'newBasket').call(gameController, id);
  // Runs over a copy, so that the loop still meets each basket if `destroy` takes it out of the
  // controller's list.
  for (const basket of [...gameController.hangingBaskets]) basket.destroy();
  // With no next kinds the controller adds no baskets of its own, so the test knows exactly which
  // ones compete for the bricks.
  Object.assign(gameController, { nextKinds: () => [] });
  const kinds = Object.values(play.table('move_brick_basket_db'));
  const baskets = types.map((type) => newBasket(kinds.find((kind) => kind.type === type)!.id));
  // Both fields get the same value, so the basket starts with its whole time left and doesn't
  // leave while the test is still loading the player.
  for (const basket of baskets) basket.timeLeft = basket.timeDuration = 60;
  gameController.hangingBaskets.push(...baskets);
  // New baskets first swing in. Callers rely on baskets that already run, so the helper waits up
  // to 5 seconds for the slowest one.
  await play.until('they hang', () => baskets.every((one) => one.isRuning()), 5);
  return baskets;
}
/** Adds a basket that has been filled and paid. */
const filled = (reward: number) => hud().gameController.finishedOrders.push({ basketId: 1, reward, exp: 20 });

// The wall needs both conditions, so three cases are read: 14:00 without experience, then 9:00 and
// 14:00 with it. Only the last may show the wall. This test keeps its game in a local `play`, so
// `hud` can't be used in it.
it('after the first shift a piece of wall stands at the site, on the first day from 13:00 on', async () => {
  const play = await newGame({ slot: 1, day: 1, hour: 9 });
  await play.standBeside('BuildingConstrabutionSite');
  const wallAt = async (hour: number): Promise<boolean> => {
    // The clock is set in seconds of the day, hence the factor 3600. The half second afterwards
    // gives the town time to show or hide the wall before it is looked for.
    play.game.mgrGameTimer.setDayAndTime(1, hour * 3600);
    await play.step(0.5);
    return play.shows('ownWall');
  };
  // Has to be read before the experience is set, because it stands for a player who hasn't worked
  // yet.
  const bare = await wallAt(14);
  play.game.mgrMoveBrick.setCurExp(20);
  expect([bare, await wallAt(9), await wallAt(14)]).toEqual([false, false, true]);
});

/**
 * Moves the clock of the shift to its middle without playing it. Tests that settle afterwards
 * expect one of the two hours to have passed, so 8:00 becomes 9:00.
 */
const halfOver = (): void => {
  const { gameController } = hud();
  gameController.gameUsedDuration = (gameController.stageData.stageDuration - 1) / 2;
};

/** Lets the player walk straight towards a point for one step. Returns whether they are there. */
function walk(x: number, y: number): boolean {
  // Meant as the condition of `play.until`, which calls it again and again: each call aims anew
  // from where the player is now, so a push to the side is corrected. The direction is scaled to
  // length 1. Within 6 units it becomes zero, which stops the player there instead of letting them
  // tremble around the point.
  const { player } = hud().gameController;
  const [dx, dy] = [x - player.node.x, y - player.node.y];
  const way = Math.hypot(dx, dy);
  player.moveDir = way < 6 ? { x: 0, y: 0 } : { x: dx / way, y: dy / way };
  player.face(player.moveDir.x);
  return way < 6;
}

/**
 * Assigned again by nearly each test. The tables of `it.each` are built before any test runs, so
 * their entries hold functions that read this variable only when they are called.
 */
let play: Play;
const video = (on: boolean): void => {
  play.game.mgrAd.bInVideo = on;
};
/** Ends the shift twice at once, as two fingers can. */
function twice(): void {
  // The view is fetched once and both calls go to it, since after the first call the dialog may no
  // longer be found among the open ones.
  const counting = play.view('vMoveBrickOverDialog');
  counting.onForcedClose();
  counting.onForcedClose();
}

// Goes the whole way of a newcomer without shortcuts: notice, start dialog, guide, press, basket,
// end of the shift and wage. Later tests set up single situations directly, so this one alone
// shows that the steps fit together.
it('the first shift can be played from the notice on the board to the promised pay', async () => {
  play = await inTown();
  await play.open('vRecruitDialog');
  await play.tap('buttonLook');
  await play.appears('vMoveBrickStartDialog/buttonStart');
  await play.live({ seconds: 0.5 });
  expect(play.texts().join()).toContain('装满一篮、干到收工，再添10元茶水钱');
  await play.tap('vMoveBrickStartDialog/buttonStart');
  await play.appears('vGameMoveBrickGuideDialog');
  await play.live({ seconds: 5 });
  // The label is still empty after five seconds, which proves that the clock of the shift hasn't
  // begun behind the guide. A newcomer would otherwise lose time by reading.
  expect(hud().labelLeftTime.string, 'nothing runs while it is explained').toBe('');
  await play.tap('vGameMoveBrickGuideDialog/buttonClose');

  await play.until('the front of the press', () => walk(-480, -26));
  await play.until('a full load', () => hud().gameController.player.brickAmount === 3);
  const { thoughts, fullWeightTip } = hud().gameController.player;
  const belts = hud().gameController.productionLines.map(({ node }) => node.zIndex);
  // A node with a higher `zIndex` is drawn later. Comparing with the highest belt covers them all,
  // and the check of the parent makes sure that the tip really lies in the layer whose order is
  // compared.
  expect([fullWeightTip.parent === thoughts, thoughts.zIndex > Math.max(...belts)], 'he reads it before all belts').toEqual([true, true]);
  await play.until('the first basket', () => walk(40, -66));
  await play.until('its side', () => walk(60, -100));
  await play.until('empty hands', () => hud().gameController.player.brickAmount === 0);

  // Long enough for the rest of the shift to run out by itself, which is needed for the tea money
  // and for `worked` to reach 1.
  await play.live({ seconds: 95 });
  await readStory(play);
  await play.appears('vMoveBrickOverDialog/buttonSure');
  expect(hud().gameController.worked, 'two hours are two hours').toBe(1);
  const { labelEarned, labelTea, labelTopUp } = play.view('vMoveBrickOverDialog');
  const carried = hud().gameController.finishedOrders[0]!.reward;
  // The top-up fills the gap to the 40 元 of a first shift after the tea money: 40 - 10 = 30, less
  // what the basket brought. A basket of 6 元 would show 6, +10 and +24.
  expect([labelEarned, labelTea, labelTopUp].map(({ string }) => string)).toEqual([String(carried), '+10', `+${30 - carried}`]);
  expect(play.texts().join(), 'why he comes again').toMatch(/再攒\d+经验升搬砖小工，每小时多挣约\d元/);
  // The stub keeps a further dialog from opening, so that the list of open dialogs can be expected
  // to be empty below. It also counts that the request comes once per shift.
  const review = vi.spyOn(play.game.mgrReview, 'tryShowReviewDialog').mockReturnValue();
  await play.tap('vMoveBrickOverDialog/buttonSure');
  expect(review).toHaveBeenCalledOnce();
  const { mgrGameTimer, mgrMoveBrick, mgrJob } = play.game;
  expect({ gold: play.gold, open: play.dialogs(), used: mgrJob.isJobUsed(E_JOB_ID.moveBrick), working: mgrJob.isInJob(E_JOB_ID.moveBrick) }).toEqual({
    gold: 40,
    open: [],
    used: true,
    working: false,
  });
  expect(mgrGameTimer.getHour()).toBeCloseTo(10, 1);
  expect(mgrMoveBrick.canBrickDrink()).toBe(true);
  // The shift ended at about 10:00, so ten more hours lead to about 20:00. That is past 19:00, the
  // last hour at which a shift may begin, and the dialog has to name the next morning.
  await play.pass({ hours: 10 });
  await play.open('vMoveBrickStartDialog');
  expect(play.texts()).toContain('明早7点开工');
});

// Compares two texts that are calculated in different places: the hourly pay in the foreman's
// option and the gain announced in the wage dialog. Players would notice if one promised more than
// the other.
it('a new title raises the hourly pay shown at the gate by as much as the wage dialog said', async () => {
  play = await inTown();
  const { mgrMoveBrick, mgrOptions } = play.game;
  const option = Object.values(play.table('fix_NPC_option_db')).find(({ name }) => name === '我来搬砖')!;
  const anHour = () => {
    // The option names a range, for slow and for steady players, and its middle is compared. A
    // text with 14 and 20 gives 17. The pattern takes runs of digits, so it relies on whole
    // numbers, with the range first in the text.
    const [clumsy, clever] = mgrOptions.tellHour(option).match(/\d+/g)!.map(Number);
    return (clumsy! + clever!) / 2;
  };
  // Has to be read before the shift is settled, because the 100 experience of that shift bring the
  // new title.
  const before = anHour();
  mgrMoveBrick.settleShift({ ...mgrMoveBrick.freshShift, finishOrders: [{ basketId: 1, reward: 40, exp: 100 }] });
  await play.settle();
  const more = Number(/多挣约(\d+)元/.exec(play.texts().join())![1]);
  await play.tap('vMoveBrickOverDialog/buttonSure');
  expect(more).toBeGreaterThan(0);
  // All numbers in these texts are whole, so each may be off by a fraction. A difference of up to
  // 1 元 is therefore no contradiction.
  expect(Math.abs(anHour() - before - more)).toBeLessThanOrEqual(1);
});

// Three ways to end a shift meet the same expectation: 27 元, 20 experience and one hour, neither
// twice nor not at all. `counted` tells whether the wage dialog is already open, because leaving
// the town must also pay when nobody has pressed anything.
it.each([
  {
    how: 'the player takes it, with two fingers',
    end: twice,
    counted: true,
  },
  { how: 'the day ends while it is counted', end: () => play.closeAll(), counted: true },
  { how: 'the town is left in the middle of the shift', end: () => play.closeAll(), counted: false },
])('a shift is paid once when $how', async ({ end, counted }) => {
  play = await atWork();
  filled(30);
  halfOver();
  if (counted) hud().openSettlement();
  await play.step(0.5);
  end();
  await play.step(1);
  const { mgrMoveBrick, mgrGameTimer } = play.game;
  // A glove sometimes holds a find, which opens a dialog.
  const open = play.dialogs().filter((name) => name !== 'vPromptDialog');
  expect({ gold: play.gold, exp: mgrMoveBrick.getCurExp(), open }).toEqual({ gold: 27, exp: 20, open: [] });
  // The hours of the shift pass as well.
  expect(mgrGameTimer.getHour()).toBeCloseTo(9, 1);
});

// Leaving early costs the tea money, so a basket of 30 元 brings 27 and no 10 on top, and the first
// shift isn't filled up to 40 either. Without a basket no wage dialog comes and no time passes,
// hence 8:00. The warning differs by what the player would lose.
it.each([
  { who: 'has filled a basket', baskets: 1, gold: 27, hour: 9, warned: '10元茶水钱，干到底才有。' },
  { who: 'has filled one for the first time', baskets: 1, gold: 27, hour: 9, warned: '到手27块，用时60分钟，', bFirst: true },
  { who: 'has brought nothing yet', baskets: 0, gold: 0, hour: 8, warned: '现在走就白来了。' },
])('a player who $who is told what leaving early costs, and can leave', async ({ baskets, gold, hour, warned, bFirst }) => {
  play = await atWork();
  // The first shift is simulated only after the site is open, so the guide doesn't appear, but the
  // warning is worded for a newcomer.
  if (bFirst) vi.spyOn(play.game.mgrJob, 'isJobUsed').mockReturnValue(false);
  await play.step(1);
  for (let i = 0; i < baskets; i++) filled(30);
  halfOver();
  await play.tap('vMoveBrickGameDialogV2/buttonClose');
  expect(play.texts().join()).toContain(warned);
  // Staying must really lead back to the shift, so the first question is declined and only the
  // second one ends the work.
  await play.tap('vPromptDialog/再搬会儿');
  await play.step(1);
  expect(play.dialogs()).toEqual(['vMoveBrickGameDialogV2']);
  await play.tap('vMoveBrickGameDialogV2/buttonClose');
  await play.tap('vPromptDialog/收工');
  if (baskets > 0) {
    await play.appears('vMoveBrickOverDialog/buttonSure', 20);
    await play.tap('vMoveBrickOverDialog/buttonSure');
  }
  await play.step(1);
  expect([play.gold, play.dialogs().filter((name) => name !== 'vPromptDialog')]).toEqual([gold, []]);
  expect(play.game.mgrGameTimer.getHour()).toBeCloseTo(hour, 0);
  expect(play.game.mgrJob.isInJob(E_JOB_ID.moveBrick)).toBe(false);
});

// The sums follow from the baskets plus 10 元 tea money: 3 + 6 + 10 = 19, and 25 with another 6. In
// the first shift 19 is raised to 40, but 3 + 5 × 6 + 10 = 43 is already above it and stays.
// Without any basket there is neither tea money nor a minimum.
it.each([
  { who: 'a slow hand of the first shift', bFirst: true, baskets: [3, 6], pay: 40 },
  { who: 'one more urgent basket in it', bFirst: true, baskets: [3, 6, 6, 6, 6, 6], pay: 43 },
  { who: 'a slow hand', baskets: [3, 6], pay: 19 },
  { who: 'one more urgent basket', baskets: [3, 6, 6], pay: 25 },
  { who: 'somebody who has only watched', baskets: [], pay: 0 },
])('for a full shift $who gets $pay 元', async ({ bFirst = false, baskets, pay }) => {
  play = await inTown();
  if (!bFirst) play.game.mgrJob.setJobUsed(E_JOB_ID.moveBrick);
  await play.open('vMoveBrickGameDialogV2');
  if (bFirst) await play.tap('vGameMoveBrickGuideDialog/buttonClose');
  for (const reward of baskets) filled(reward);
  // Jumps to the end of the shift, so that it counts as worked in full. The baskets have to be
  // added before, since the wage is calculated from them at the end.
  hud().gameController.gameUsedDuration = hud().gameController.stageData.stageDuration;
  if (bFirst) await readStory(play);
  await play.appears('vMoveBrickOverDialog/buttonSure', 20);
  await play.tap('vMoveBrickOverDialog/buttonSure');
  expect(play.gold).toBe(pay);
});

it('a doubled wage shows its bonus, and stays doubled when the page is closed before it is paid', async () => {
  play = await inTown();
  play.game.mgrJob.setJobUsed(E_JOB_ID.moveBrick);
  // Lets only the video that doubles the pay be offered, whatever the other conditions for videos
  // are.
  play.game.mgrAd.preCheckCanTriggerAdEvent = (advId) => advId === 'video_double_reard';
  await play.open('vMoveBrickGameDialogV2');
  filled(30);
  hud().gameController.gameUsedDuration = hud().gameController.stageData.stageDuration;
  await play.appears('vMoveBrickOverDialog/buttonDouble', 20);
  const bill = play.view('vMoveBrickOverDialog');
  // A hidden label counts as 0, whatever text it still holds. The bonus can thus be expected to be
  // 0 before the video, and no stale number is taken for a real one.
  const read = () =>
    [bill.labelEarned, bill.labelTea, bill.labelBonus, bill.labelWage].map(({ node, string }) => (node.activeInHierarchy ? Number(string) : 0));
  const before = read();
  await play.tap('vMoveBrickOverDialog/buttonDouble');
  await play.step(1);
  const [earned = 0, tea = 0, bonus, wage] = read();
  // For one basket of 30 元 the dialog first shows 30, 10, 0 and 40, afterwards 30, 10, 40 and 80.
  // The tea money is doubled too, because the bonus equals the whole wage.
  expect([before, bonus, wage]).toEqual([[earned, tea, 0, earned + tea], earned + tea, 2 * (earned + tea)]);
  const { gold } = play;
  // The page closes after the video but before the wage is taken, so the doubled sum can come only
  // from the stored shift. Gold is read before this point to compare with what the next start
  // pays.
  play = await reopen(closePage(play));
  await putAway(play, 'vMoveBrickOverDialog/buttonSure');
  expect(play.gold - gold).toBe(wage);
});

it('the player runs as long as the space key is held', async () => {
  play = await atWork();
  const speed = () => hud().gameController.player.moveSpeedAcce;
  const held = play.key(' ', 0.5);
  // Read before `held` is awaited, while the key is still down. After the await the key is up
  // again, and the same call shows the normal pace.
  const fast = speed();
  await held;
  await play.step(0.5);
  expect([fast, speed()]).toEqual([2, 1]);
});

it('tapping the run button shows a hint to hold it, and running is free in the last seconds', async () => {
  play = await atWork();
  await play.step(0.5);
  await play.tap('vMoveBrickGameDialogV2/nodeAccelarate');
  expect(play.tips).toContain('按住不放才有劲，松手就歇着。');
  const { gameController } = hud();
  // Leaves 11 seconds. The two steps of 0.9 end at about 10.1 and 9.2 seconds before the close,
  // one on each side of the border, so the pace goes from 1 to 2 although nobody holds the button.
  // The energy has to stay full meanwhile.
  gameController.gameUsedDuration = gameController.stageData.stageDuration - 11;
  const paces: number[] = [];
  for (let i = 0; i < 2; i++) {
    await play.step(0.9);
    paces.push(gameController.player.moveSpeedAcce);
  }
  expect([paces, hud().curAcceEnergy]).toEqual([[1, 2], hud().totalAcceEnergy]);
});

it('a newcomer soon gets a hurried basket in the middle, and the foreman announces it', async () => {
  play = await atWork();
  const { gameController, labelOverseerBubble } = hud();
  const hurried = () => gameController.hangingBaskets.find((one) => one.basketData.type === 1 && one.isRuning());
  await play.until('it hangs', () => hurried() !== undefined, 20);
  const { nodeRes, orderItems, rewardAmount } = hurried()!;
  const ways = gameController.productionLines.map(({ node }) => Math.abs(node.x - nodeRes.x));
  expect(ways[0], 'as near to one press as to the other').toBe(ways[1]);
  // A hurried basket pays 2 元 a brick, so one that wants 3 bricks brings 6.
  expect(rewardAmount).toBe(2 * orderItems.get(1)!.needAmount);
  await play.until('the foreman shouts', () => labelOverseerBubble.string.includes('急篮'), 10);
});

it('neither the sign nor the clock of a basket overlaps a player who stands near it', async () => {
  play = await atWork();
  await play.step(4);
  const { player, hangingBaskets } = hud().gameController;
  const { nodeRes } = hangingBaskets.find((one) => one.isRuning() && one.basketData.type === 1)!;
  const hidden: number[] = [];
  // Tries places in front of and behind the basket, because the sign and the clock could cover the
  // player at one distance and not at another. Failing distances are collected, so a failure lists
  // them all at once.
  for (const behind of [-90, -60, -45, 1, 15, 30, 45, 60, 75, 90, 105, 120]) {
    player.node.setPosition(nodeRes.x + 10, nodeRes.y + behind);
    await play.step(1);
    const { x, y } = player.node.toWorld({ x: -30, y: 30 });
    const body = { x, y, width: 60, height: 100 };
    if (['layout', 'progressBar'].some((part) => overlaps(nodeRes.find(part)!.worldBounds, body))) hidden.push(behind);
  }
  expect(hidden).toEqual([]);
});

it("the hints for a fully loaded player and the words of the foreman don't overlap", async () => {
  play = await atWork();
  await play.step(8);
  const { player, productionLines } = hud().gameController;
  player.node.setPosition(productionLines[1]!.getNearPos().x, productionLines[1]!.node.y);
  await play.until('his arms are full', () => player.brickAmount === player.maxAmount);
  player.node.setPosition(-60, -150);
  await play.step(2);
  const covered = () =>
    [player.fullWeightTip, player.whyTip].map((tip) => tip.active && overlaps(tip.worldBounds, hud().nodeOverseerBubble.worldBounds));
  // Where the tip lies while the foreman is silent. The later check that his bubble would cover
  // this very place gives the test its meaning: without it the test would also pass if both were
  // far apart anyway.
  const quiet = player.whyTip.worldBounds;
  hud().showOverseerDialogue('收工前这几步，不费劲！');
  await play.step(1.5);
  expect(overlaps(quiet, hud().nodeOverseerBubble.worldBounds), 'there it would lie').toBe(true);
  expect([player.whyTip.active, covered(), overlaps(player.whyTip.worldBounds, player.fullWeightTip.worldBounds)]).toEqual([
    true,
    [false, false],
    false,
  ]);
});

it('after the flood every basket pays at least 10 元', async () => {
  play = await inTown();
  play.game.mgrJob.setJobUsed(E_JOB_ID.moveBrick);
  Object.assign(play.game.mgrCataclysm2, { isAterCataclysm: () => true });
  await play.open('vMoveBrickGameDialogV2');
  await play.step(4);
  // The rule is `basketPay`: bricks worth 6 元 pay 10 + 4.2, rounded down to 14, while bricks worth
  // 40 keep their 40, as the formula would give only 38. More than one basket has to hang, or the
  // empty list of low pays would prove nothing.
  const pays = hud().gameController.hangingBaskets.map(({ rewardAmount }) => rewardAmount);
  expect([pays.length > 1, pays.filter((pay) => pay < 10)]).toEqual([true, []]);
});

it('a player beside a basket sees all carried bricks and their number', async () => {
  play = await atWork();
  await play.step(4);
  const { player, hangingBaskets, productionLines } = hud().gameController;
  const { nodeRes } = hangingBaskets.find((one) => one.isRuning())!;
  player.node.setPosition(productionLines[0]!.getNearPos().x, productionLines[0]!.node.y);
  await play.until('his arms are full', () => player.brickAmount === player.maxAmount);
  // Set only after the arms are full. What follows measures the bricks in the arms, so a delivery
  // beside the basket would leave fewer of them to be covered and weaken the check.
  vi.spyOn(player, 'searchBrick').mockReturnValue(undefined);
  player.face(1);
  const hidden: number[][] = [];
  for (const [aside, behind] of [
    [-80, 0],
    [-80, 20],
    [-50, 0],
    [-50, 10],
  ] as const) {
    player.node.setPosition(nodeRes.x + aside, nodeRes.y + behind);
    await play.step(1);
    const load = [...player.bricks.flat(2), player.load.node].map(({ worldBounds }) => worldBounds);
    if (load.some((part) => overlaps(part, nodeRes.find('layout')!.worldBounds))) hidden.push([aside, behind]);
  }
  expect(hidden).toEqual([]);
});

it.each([
  { where: 'a press', from: [-100, -60] },
  { where: 'a press, from behind a basket', from: [0, 46] },
  { where: 'the end of a belt under the sign of a basket', from: [-100, -60], dx: -105, dy: 40 },
])('a tap on $where leads the player to a place where they get bricks', async ({ from: [x, y], dx = 40, dy = 40 }) => {
  play = await atWork();
  const { player, productionLines, hangingBaskets, basketPos } = hud().gameController;
  await play.until('a basket', () => hangingBaskets[0]!.isRuning());
  const [first] = hud().gameController.hangingBaskets;
  const { node } = productionLines[1]!;
  // Only the third case has a negative `dx`. It hangs the basket at another place first, so that
  // the tapped end of the belt lies under its sign and the tap could be taken for the basket.
  if (dx < 0) first!.posNode.setPosition(basketPos[5]!.x, basketPos[5]!.y);
  player.node.setPosition(x!, y!);
  player.walkTo({ x: node.x + dx, y: node.y + dy });
  await play.until('the first brick', () => player.brickAmount > 0, 10);
});

it('a tap on a basket that still swings in leads to its place, and a tap on the pit empties the hands', async () => {
  play = await atWork();
  const { player, productionLines, nodeRoot, hangingBaskets } = hud().gameController;
  player.node.setPosition(productionLines[0]!.getNearPos().x, productionLines[0]!.node.y);
  // Polls the array that was taken at the start, which works as long as the controller adds
  // baskets to this array. If it stored a new one, the wait would look at an old list.
  await play.until('his arms are full, and a second basket comes', () => player.brickAmount === player.maxAmount && hangingBaskets.length > 1);
  const [first, coming] = hangingBaskets;
  // One brick less than a full load, so the basket can be filled completely and exactly one brick
  // remains. That remainder tells a finished delivery from one that went on, and it is what the
  // pit takes afterwards.
  Object.assign(coming!.orderItems.get(1)!, { needAmount: player.maxAmount - 1 });
  expect([coming!.isComing(), coming!.posNode.y < first!.posNode.y]).toEqual([true, true]);
  player.walkTo({ x: coming!.posNode.x, y: coming!.posNode.y + 130 });
  await play.until('it is full', () => player.brickAmount === 1, 10);
  expect(
    [...first!.orderItems.values()].map(({ haveAmount }) => haveAmount),
    'the other got nothing in passing',
  ).toEqual([0]);
  player.node.setPosition(coming!.posNode.x - 50, coming!.posNode.y + 10);
  await play.tap(nodeRoot.toWorld({ x: 0, y: -218 }));
  await play.until('his hands are empty', () => player.brickAmount === 0, 3);
});

it('the player gets no bricks that no basket wants, and only belts with wanted bricks have a ring', async () => {
  play = await inTown();
  play.game.mgrMoveBrick.setCurExp(1000);
  await play.open('vMoveBrickGameDialogV2');
  const { player, productionLines, hangingBaskets, nodeRoot } = hud().gameController;
  await play.step(0.1);
  const [red, grey] = productionLines;
  // Replaced on the prototype, so that each basket of the shift, also one that comes later, wants
  // nothing but brick 2. The prototype is shared beyond this test, which is why the spy is removed
  // at the end.
  const wants = vi
    .spyOn(Object.getPrototypeOf(hangingBaskets[0]), 'isNeedBrick')
    .mockImplementation((brick) => (brick as { brickId: number }).brickId === 2);
  player.node.setPosition(red!.getNearPos().x, red!.node.y);
  await play.step(2);
  // Rings are found by their `zIndex` of -10,000 and matched to a belt by the same `x`, as they
  // carry no other mark here.
  const ringed = () => productionLines.map(({ node }) => nodeRoot.children.some((one) => one.zIndex === -10_000 && one.active && one.x === node.x));
  expect([player.brickAmount, ringed(), player.whyLabel.string]).toEqual([0, [false, true], '眼下没人要这种砖']);
  player.node.setPosition(grey!.getNearPos().x, grey!.node.y);
  await play.until('a grey one', () => player.brickAmount > 0, 2);
  wants.mockRestore();
});

it('the foreman is never on the site and at its edge at the same time, and repeats no remark', async () => {
  play = await atWork();
  const { gameController, nodeOverseer, labelOverseerBubble } = hud();
  // The shift begins with a hurried basket, and the foreman announces it.
  expect(labelOverseerBubble.string).toContain('急篮');
  await play.live({ seconds: 7 });
  const away = nodeOverseer.y;
  const remarks = new Set<string>();
  let shown = 0;
  for (let time = 0, bWasThere = false; time < 87; time += 0.5) {
    await play.live({ seconds: 0.5 });
    // The foreman's resting height is taken after the first announcement, and more than 1 unit
    // above it counts as being at the edge. Remarks are counted only when he appears, so one that
    // stays for several half seconds counts once. Three visits must bring three different texts.
    const bThere = nodeOverseer.y > away + 1;
    expect(bThere && gameController.NpcGongtou.node.x > -800, `after ${time} s`).toBe(false);
    if (bThere && !bWasThere) {
      shown++;
      remarks.add(labelOverseerBubble.string);
    }
    bWasThere = bThere;
  }
  expect([shown, remarks.size]).toEqual([3, 3]);
});

it('a shift for the rebuilding puts the bricks into the bag and pays once', async () => {
  play = await atWork({ bTakeBrick: true });
  const { gameController } = hud();
  const [tool] = Object.keys(play.table('move_brick_buff_db')).map(Number);
  // Goes from no offer to an offer and back, since the number of kept bricks must not only
  // disappear but also return.
  const isCounted = [[], [tool!, tool!, tool!], []].map((tools) => {
    hud().updateTools(tools);
    return hud().nodeBrickAmount.active;
  });
  expect(isCounted, 'tools on offer lie over the kept bricks').toEqual([true, false, true]);
  gameController.rebuilding!.keep(1, 5);
  filled(30);
  hud().openSettlement();
  await play.step(0.5);
  play.closeAll();
  const { mgrBag, mgrMoveBrick } = play.game;
  // The same basket of 30 元 brings 27 and 20 experience in the ordinary job. Here the full 30 are
  // paid and no experience is gained, and the five kept bricks arrive in the bag once, although
  // the settlement is open while all dialogs are closed.
  expect({ bricks: mgrBag.getItemAmount(10_002_115), gold: play.gold, exp: mgrMoveBrick.getCurExp(), dialogs: play.dialogs() }).toEqual({
    bricks: 5,
    gold: 30,
    exp: 0,
    dialogs: [],
  });
});

it('names and effects of tools fit in at their full letter size', async () => {
  play = await atWork();
  const small: string[] = [];
  for (const { id, name } of Object.values(play.table('move_brick_buff_db'))) {
    // Empties the offer before each tool, so that the labels are filled anew and not left over
    // from the tool before.
    hud().updateTools([]);
    hud().updateTools([id, id, id]);
    const { labelToolName1, labelToolDoes1 } = hud();
    // A label that is too long for its place is drawn smaller than its set size, so a smaller
    // `drawnSize` shows that a text doesn't fit.
    if ([labelToolName1, labelToolDoes1].some(({ drawnSize, fontSize }) => drawnSize < fontSize)) small.push(name);
  }
  expect(small).toEqual([]);
});

it('gift boxes found in gloves are opened at the next start if the page was closed', async () => {
  play = await atWork({ bTakeBrick: true });
  hud().gloveGiftNum = 3;
  hud().keepShift();
  // Reads `play` at each call, so after `reopen` it counts the things in the reopened game.
  const things = () => play.game.mgrBag.getAllItems().reduce((sum, { itemId }) => sum + play.game.mgrBag.getItemAmount(itemId), 0);
  const before = things();
  play = await reopen(closePage(play));
  await putAway(play, 'vWorkEndDialog/buttonOk');
  const after = things();
  // More than `before` + 2 means at least three new things, one for each box. What is in them may
  // vary, so no exact sum is expected. The second reopening then proves that opened boxes aren't
  // kept and opened again.
  expect(after).toBeGreaterThan(before + 2);
  play = await reopen(closePage(play));
  await putAway(play, 'vWorkEndDialog/buttonOk');
  expect(things()).toBe(after);
});

it.each([
  { what: 'a question', begin: () => play.game.mgrTip.alertPrompt('?', '?', '好'), end: () => play.tap('vPromptDialog/button2') },
  { what: 'a video', begin: () => video(true), end: () => video(false) },
])('the clock and the player stand still during $what', async ({ begin, end }) => {
  play = await atWork();
  await play.step(1);
  const { player } = hud().gameController;
  begin();
  // The direction is set while the game is held, so a player who isn't stopped would visibly move.
  // It stays set, which is why the player walks off as soon as the question or video ends.
  player.moveDir = { x: 1, y: 0 };
  const before = [hud().labelLeftTime.string, player.node.x];
  await play.step(4);
  expect([hud().labelLeftTime.string, player.node.x]).toEqual(before);
  await end();
  await play.step(2);
  expect(player.node.x).toBeGreaterThan(before[1] as number);
});

it('a player whose hands neither take nor give bricks is told why', async () => {
  play = await atWork();
  await play.step(4);
  const { player } = hud().gameController;
  const says = async (x: number, y: number): Promise<string> => {
    await play.until(`${x} | ${y}`, () => walk(x, y));
    // Two seconds of standing still give the hint time to appear. An empty string stands for no
    // hint, so a wrong silence shows in the comparison too.
    await play.step(2);
    return player.whyTip.active ? player.whyLabel.string : '';
  };
  expect(await says(100, -20)).toBe('先去砖机那儿拿砖');
  const wants = hud().gameController.hangingBaskets.flatMap((one) => (one.isRuning() ? one.nodeRes.find('layout')!.worldBounds : []));
  expect([wants.length > 0, wants.filter((sign) => overlaps(sign, player.whyTip.worldBounds))], 'hides no number').toEqual([true, []]);
  expect(await says(-230, player.node.y)).toBe('再走近一步');
  expect(await says(-370, -182), 'below the belts').toBe('再走近一步');
  expect([await says(-310, -50), player.brickAmount]).toEqual(['送到吊篮下面去', player.maxAmount]);
  const baskets = () => hud().gameController.hangingBaskets;
  await play.until('all baskets', () => baskets().length >= hud().gameController.stageData.basketAmount);
  // Keeps the baskets from leaving meanwhile.
  for (const one of baskets()) one.timeDuration = one.timeLeft = 60;
  // Replaced on the prototype, so that baskets that come only now don't want these bricks either.
  const others = vi.spyOn(Object.getPrototypeOf(baskets()[0]), 'isNeedBrick').mockReturnValue(false);
  expect(await says(-300, player.node.y)).toBe('眼下没人要这种砖，坑边能扔');
  player.moveDir = { x: 1, y: 0 };
  await play.step(0.2);
  expect([player.whyTip.active, player.whyLabel.string], 'also on his way').toEqual([true, '眼下没人要这种砖，坑边能扔']);
  // The arms get room for one brick more than they hold. The bricks are still unwanted, but as
  // another kind would fit in, the advice changes from the pit to keeping them.
  const arms = vi.spyOn(player, 'maxAmount', 'get').mockReturnValue(player.brickAmount + 1);
  expect(warnOfLoad(player), 'with a free hand').toBe('先留着，手里还能再拿别的');
  arms.mockRestore();
  // Marks each order as complete. Now it isn't the kind of brick that is wrong, the baskets just
  // have no room, so throwing the load away would be bad advice.
  for (const item of baskets().flatMap(({ orderItems }) => [...orderItems.values()])) item.haveAmount = item.needAmount;
  expect(warnOfLoad(player), 'these are full, and others come').toBe('抱着别放，下一篮就来');
  others.mockRestore();
  await says(60, -20);
  await play.until('a brick in the next basket', () => player.brickAmount < player.maxAmount);
});

it.each([
  { belts: 2, exp: 0 },
  { belts: 3, exp: 3000 },
])('with $belts belts the player reaches one from everywhere, and on the way to a belt gets no bricks from the others', async ({ belts, exp }) => {
  play = await inTown();
  play.game.mgrMoveBrick.setCurExp(exp);
  await play.open('vMoveBrickGameDialogV2');
  const { productionLines, player } = hud().gameController;
  expect(productionLines.length).toBe(belts);
  // Heights from 60 down to -168 in steps of 4. At the `x` of each belt, some belt must be within
  // reach at each of them, so there is no gap in which a player stands before the presses and gets
  // nothing.
  const steps = Array.from({ length: 58 }, (_, i) => 60 - 4 * i);
  for (const line of productionLines) {
    const { x } = line.getNearPos();
    expect(steps.filter((y) => !productionLines.some((one) => one.isNear({ x, y }, player.extendWidth)))).toEqual([]);
    // On the way to each belt, no other belt fills the player's arms.
    const { y } = line.node;
    // Follows the straight way from the middle of the site in 100 small steps, at the height of
    // the belt. The first place at which any belt is within reach must belong to the belt that is
    // the goal.
    const comes = Array.from({ length: 100 }, (_, i) => ({ x: (x * i) / 100, y }));
    const first = comes.find((at) => productionLines.some((one) => one.isNear(at, player.extendWidth)))!;
    expect(line.isNear(first, player.extendWidth), `belt ${line.lineId}`).toBe(true);
  }
});

// Work begins from 7:00 to 19:00. The border itself still counts, so 19:00 is allowed and 19.1,
// which is 19:06, is not.
it.each([
  { hour: 6.9, may: false },
  { hour: 19, may: true },
  { hour: 19.1, may: false },
])('whether a shift can begin at $hour: $may', async ({ hour, may }) => {
  play = await inTown();
  play.game.mgrGameTimer.setDayAndTime(3, hour * 3600);
  expect(play.game.mgrMoveBrick.checkCanMoveBrick()).toBe(may);
});

it('a tap on the ground leads the player there, and keys override it', async () => {
  play = await atWork();
  await play.live({ seconds: 3 });
  while (play.dialogs().length > 1) {
    play.view(play.dialogs().at(-1) as 'vGameMoveBrickGuideDialog').closeDialog();
    await play.live({ seconds: 1 });
  }
  const { node } = hud().gameController.player;
  const from = { x: node.x, y: node.y };
  const ground = { x: from.x + 200, y: from.y - 60 };
  await play.tap(node.parent!.toWorld(ground));
  await play.live({ seconds: 4 });
  expect(Math.hypot(node.x - ground.x, node.y - ground.y)).toBeLessThan(12);
  // Sends the player back to the start, then the key interrupts. The last check comes two seconds
  // after the key is released: the walk must have been given up, not just paused, or the player
  // would go on towards the tapped place.
  await play.tap(node.parent!.toWorld(from));
  await play.step(0.2);
  await play.key('d', 0.3);
  const { x } = node;
  await play.live({ seconds: 2 });
  expect(node.x).toBeCloseTo(x, 0);
});

it('the basket nearest to the player is filled first, and no brick is lost', async () => {
  play = await atWork();
  const { gameController } = hud();
  const { player, basketPos, productionLines } = gameController;
  const items = (await hang(BLUE, BLUE)).map(({ orderItems }) => orderItems.get(1)!);
  player.node.setPosition(productionLines[0]!.getNearPos().x, productionLines[0]!.node.y);
  await play.until('his arms are full', () => player.brickAmount === player.maxAmount);
  const [lower, upper] = items;
  // The player carries 3 bricks. The nearer basket takes 2 and is full, and until then the other
  // must have 0. The remaining brick may be in the hands or in the other basket a second later, so
  // only the sum is checked.
  Object.assign(upper!, { needAmount: 2 });
  Object.assign(lower!, { needAmount: 3 });
  player.node.setPosition(basketPos[3]!.x - 20, -40);
  await play.until('the first is full', () => upper!.haveAmount === 2);
  expect(lower!.haveAmount, 'the nearest first').toBe(0);
  await play.step(1);
  expect([player.brickAmount, ...items.map(({ haveAmount }) => haveAmount)].reduce((sum, one) => sum + one)).toBe(player.maxAmount);
});

it('a player who runs past an orange basket within its ring delivers to it, even if another basket is nearer', async () => {
  play = await atWork();
  const { gameController } = hud();
  const { player, basketPos, productionLines, nodeRoot } = gameController;
  const [, orange] = await hang(BLUE, ORANGE);
  const { x } = orange!.nodeRes;
  const ring = () => nodeRoot.children.find((one) => one.zIndex === -10_000 && one.active && one.x === x)?.opacity ?? 0;
  player.node.setPosition(productionLines[0]!.getNearPos().x, productionLines[0]!.node.y);
  await play.until('his arms are full', () => player.brickAmount === player.maxAmount);
  const [first] = basketPos;
  const shines = [];
  for (const away of [90, 200]) {
    player.node.setPosition(x - away, first!.y - 75);
    // One very short step is enough to update the ring, but too short for a delivery to empty the
    // arms and change what is compared.
    await play.step(0.04);
    shines.push(ring());
  }
  expect(shines[0], 'where he is near enough').toBeGreaterThan(shines[1]!);
  player.moveSpeedScale = 2;
  await play.until('he is past it', () => {
    player.moveDir = { x: 1, y: 0 };
    return player.node.x > x + 130;
  });
  const { haveAmount, needAmount } = orange!.orderItems.get(1)!;
  // The basket gets as much as fits or as much as was carried, whichever is less, even though the
  // player runs at double speed and never stops.
  expect(haveAmount).toBe(Math.min(needAmount, player.maxAmount));
});

it('on the way to an orange basket a blue one gets nothing until the player stops beside the blue one', async () => {
  play = await atWork();
  const { gameController } = hud();
  const { player, productionLines } = gameController;
  const [blue, orange] = (await hang(BLUE, ORANGE)) as [HangingBasket, HangingBasket];
  for (const { orderItems } of [blue, orange]) orderItems.get(1)!.needAmount = 2;
  player.node.setPosition(productionLines[0]!.getNearPos().x, productionLines[0]!.node.y);
  await play.until('his arms are full', () => player.brickAmount === player.maxAmount);
  const side = Math.sign(blue.nodeRes.x - orange.nodeRes.x);
  // Starts 130 units beyond the blue basket, on the side away from the orange one, so the way to
  // the orange one leads past the blue one wherever the two happen to hang.
  player.node.setPosition(blue.nodeRes.x + 130 * side, -50);
  await play.until('the orange one is full', () => {
    player.moveDir = { x: -side, y: 0 };
    return !orange.isRuning();
  });
  // Of 3 bricks the orange basket takes its 2, so one is left. If the blue one had taken any in
  // passing, the orange one couldn't have been filled.
  expect([blue.orderItems.get(1)!.haveAmount, player.brickAmount]).toEqual([0, 1]);
  player.node.setPosition(blue.nodeRes.x, -50);
  player.moveDir = { x: 0, y: 0 };
  await play.until('the last one finds its way', () => player.brickAmount === 0, 5);
});

it('a tapped basket is filled first, and an orange one on the way gets the rest', async () => {
  play = await atWork();
  const { gameController } = hud();
  const { player, productionLines } = gameController;
  const [blue, orange] = (await hang(BLUE, ORANGE)) as [HangingBasket, HangingBasket];
  player.node.setPosition(productionLines[0]!.getNearPos().x, productionLines[0]!.node.y);
  await play.until('his arms are full', () => player.brickAmount === player.maxAmount);
  // The tapped basket wants one brick less than a full load, while the orange one would take 9,
  // more than the player has. Only the tap can therefore explain that the orange one still has 0
  // when the blue one is full.
  Object.assign(blue.orderItems.get(1)!, { needAmount: player.maxAmount - 1 });
  Object.assign(orange.orderItems.get(1)!, { needAmount: 9 });
  player.node.setPosition(orange.nodeRes.x - 150, orange.nodeRes.y - 60);
  await play.tap(blue.nodeRes.toWorld({ x: 0, y: 10 }));
  expect(player.taker).toBe(blue);
  await play.until('it is full', () => !blue.isRuning(), 10);
  expect([orange.orderItems.get(1)!.haveAmount, player.brickAmount], 'and one is left').toEqual([0, 1]);
  player.node.setPosition(orange.nodeRes.x, orange.nodeRes.y - 60);
  await play.until('the last one finds its way', () => player.brickAmount === 0, 5);
});

it('a player who wanders beside the belt with empty hands is told where the bricks are', async () => {
  play = await atWork();
  const { player, productionLines } = hud().gameController;
  const { x, y } = productionLines[1]!.getNearPos();
  player.node.setPosition(x - 240, y - 70);
  // Turns round every 0.8 seconds, so the player keeps moving but stays in the same area, out of
  // reach of the belt. The hint must not wait for a player to stand still.
  for (let turn = 0; turn < 6; turn++) {
    player.moveDir = { x: turn % 2 ? -1 : 1, y: 0 };
    await play.step(0.8);
  }
  expect([player.brickAmount, player.isMoving(), player.whyTip.active]).toEqual([0, true, true]);
});

it.each([0, 1000])('with %i experience the whole site stays on the screen, wherever the player runs', async (exp) => {
  play = await inTown();
  play.game.mgrJob.setJobUsed(E_JOB_ID.moveBrick);
  play.game.mgrMoveBrick.setCurExp(exp);
  await play.open('vMoveBrickGameDialogV2');
  await play.step(4);
  const { player, productionLines, hangingBaskets } = hud().gameController;
  const places = () => [player, ...productionLines].map(({ node }) => node).concat(hangingBaskets.map(({ posNode }) => posNode));
  for (const x of [-1, 1]) {
    player.moveDir = { x, y: 0 };
    player.node.y = -170;
    await play.step(6);
    // Each place must be at least 20 units inside the left and right edge of the screen, measured
    // from its middle. The player has run for 6 seconds to each side before, when the view has
    // moved as far as it goes.
    for (const { x: seen } of places().map((place) => place.toWorld())) expect(Math.abs(seen - engine.width / 2)).toBeLessThan(engine.width / 2 - 20);
  }
});

it('the second shift has two kinds of bricks, and 雷叔, the foreman, announces them', async () => {
  play = await inTown();
  play.game.mgrJob.setJobUsed(E_JOB_ID.moveBrick);
  play.game.mgrMoveBrick.setCurExp(50);
  await play.open('vMoveBrickGameDialogV2');
  await play.until('he speaks of paving', () => play.texts().join().includes('铺路砖'));
  expect(new Set(hud().gameController.productionLines.map(({ lineId }) => lineId)).size).toBe(2);
});

it('three shifts in a row begin with different baskets', async () => {
  play = await inTown();
  play.game.mgrJob.setJobUsed(E_JOB_ID.moveBrick);
  play.game.mgrMoveBrick.setCurExp(300);
  const begun = new Set<string>();
  for (let shift = 0; shift < 3; shift++) {
    await play.open('vMoveBrickGameDialogV2');
    const { gameController } = hud();
    // Talks can hold up the first basket, so they are skipped until one hangs. The key built from
    // it holds the type and the wanted kinds: a basket of type 1 that wants bricks 1 and 2 gives
    // "1,1,2".
    for (; gameController.hangingBaskets.length === 0; await play.step(0.2)) await skipTalk(play);
    const { basketData, orderItems } = gameController.hangingBaskets[0]!;
    begun.add([basketData.type, ...orderItems.keys()].join());
    play.closeAll();
  }
  expect(begun.size).toBe(3);
});

it('a player with the wrong bricks is told which ones the basket wants, before any other hint', async () => {
  play = await atWork();
  const { player } = hud().gameController;
  const basket = (brickId: number, reach: number) => ({
    isNear: (_: unknown, margin: number) => margin >= reach,
    isRuning: () => true,
    isComing: () => false,
    orderItems: new Map([[brickId, { brickId, needAmount: 3, haveAmount: 1 }]]),
  });
  const [red, grey] = [basket(1, 50), basket(2, 0)];
  const says = (hangingBaskets: object[]): string => {
    const fields = { brickAmount: 2, maxAmount: 3, wantedLines: [basket(1, 50)], takers: [red], controller: { productionLines: [], hangingBaskets } };
    // Creates an object that inherits from the real player and covers some fields with fixed
    // values. Defining them also works for those that are getters, such as `maxAmount`, where an
    // assignment would fail, and the real player stays unchanged.
    return Object.create(player, Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, { value }]))).whyNothing();
  };
  expect([says([red, grey]), says([red])]).toEqual(['这篮要灰砖', '再走近一步']);
});

it('a fully loaded player who takes a pannier at the press is told to wait, then gets more bricks', async () => {
  play = await atWork();
  const PANNIER = 708_001_003;
  const { player, productionLines } = hud().gameController;
  player.node.setPosition(productionLines[0]!.getNearPos().x, productionLines[0]!.node.y);
  await play.until('his arms are full', () => player.brickAmount === 3);
  player.tryTakeBuff([PANNIER], player.node);
  await play.step(1);
  // The message must change at once, while the load is still 3 and the arms are as full as before.
  // Telling the player that they are full would send them away just before the pannier doubles the
  // load to 6.
  expect([player.fullWeightTip.active, player.fullWeightLabel.string]).toEqual([true, '等一下，马上能多装']);
  await play.until('twice as many', () => player.brickAmount === 6, 6);
  await play.step(0.1);
  expect(player.fullWeightLabel.string).toBe('满了!');
});

it('a player who runs against a basket slips past it', async () => {
  play = await atWork();
  await play.step(4);
  const { player, hangingBaskets } = hud().gameController;
  const { x, y } = hangingBaskets.find((one) => one.isRuning())!.nodeRes;
  // Starts almost level with the basket, so the player runs straight into it. In 2.5 seconds they
  // must get from 120 units before it to more than 60 behind it, which a player who sticks to it
  // can't.
  player.node.setPosition(x - 120, y - 6);
  player.moveDir = { x: 1, y: 0 };
  await play.step(2.5);
  expect(player.node.x).toBeGreaterThan(x + 60);
});

it('the cart stays in the hands of a player who also drinks tea, until it is worn out', async () => {
  const play = await newGame();
  await play.scene('bricksCart');
  await play.live({ seconds: 1 });
  const player = () => play.view('vMoveBrickGameDialogV2').gameController.player;
  const motion = () => player().roleSkeletonBack.animation;
  await play.until('he has the cart', () => player().getBuffs().length === 1, 10);
  await play.step(0.1);
  expect(motion()).toBe('banyun_cart_idle02');
  const TEA = 708_002_004;
  player().tryTakeBuff([TEA], player().node);
  await play.until('he has his tea', () => player().getBuffs().length === 2, 10);
  await play.step(0.1);
  // Taking the tea is a second buff and must not replace the motion of the first one.
  expect(motion()).toBe('banyun_cart_idle02');
  // The tea was taken last, so its entry is the last child of the layout, and the width of the
  // inner node is the rest of its time. It is looked up at each call because the entries may be
  // built anew.
  const left = () => play.view('vMoveBrickGameDialogV2').nodeLayoutBuffs.children.at(-1)!.children[1]!.children[0]!.width;
  const fresh = left();
  await play.live({ seconds: 4 });
  expect([fresh > 60, left() < fresh], 'the bar shows what is left of the tea').toEqual([true, true]);
  await play.live({ seconds: 28 });
  // About 32 seconds after the tea both buffs have ended, and the motion must return to the one
  // without a cart.
  expect([player().getBuffs(), motion()]).toEqual([[], 'banyun_idle02']);
});
