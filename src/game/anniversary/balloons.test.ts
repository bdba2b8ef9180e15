/*
 * Plays the balloon festival of 2027 in a headless game and checks the shooting, the return of
 * burst balloons, the marbles earned by jobs, the prize cards, the clothes exchange and the
 * notice. Each test starts its own life through `feast`; the shooting tests then go through
 * `below`, which brings the player under the balloons, and `paint`, which fixes their kinds before
 * the shot. Time and chance come from `play.machine`, so a test sets the date or the next random
 * numbers before the call that uses them. Tests about reloading start a second game on the storage
 * of the first.
 */
import { expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { SERIES, SLINGSHOT_TASK, balloon_state as state } from './mgrAnniversary2024';

const { ITEM_ID_SLINGSHOT: SLINGSHOT, ITEM_ID_SLINGSHOT_BULLET: BULLET, ITEM_ID_ANNIVERSARY_2024_TICKET: TICKET } = Item;
const { ITEM_ID_ANNIVERSARY_2024_CLOTHES_FRAGMENT: SCRAP, ITEM_ID_ANNIVERSARY_2024_CLOTHES: CLOTHES } = Item;
/**
 * Noon in local time. The month counts from 0, so 6 is July and `july(10)` is 10 July 2027 at
 * 12:00.
 */
const july = (day: number): number => new Date(2027, 6, day, 12).getTime();
const held = (play: Play, id: number): number => play.game.mgrBag.getItemAmount(id);
const GIFT = 129_031_010;

/** Starts a life during the festival. Its opening guide still runs, so that no invitation opens. */
async function feast(now = july(10), slot: 1 | 2 = 1): Promise<Play> {
  return newGame({ slot, day: 9, hour: 13, now });
}
/** Places the player left of the third balloon, facing it with the slingshot in hand. */
async function below(play: Play): Promise<{ aim(degrees: number): void }> {
  const { mgrAnniversary2024: balloons, mgrGame, mgrBag } = play.game;
  play.closeAll();
  // The first shot is checked against this number: 30 marbles less one leaves 29.
  mgrBag.addItemAmount(BULLET, 30, '', true);
  const { x, y } = mgrGame.getPathPointData('balloon3')!;
  play.world.transmitToPos(x - 150, y - 40);
  // Both neighbours must float at rest before the shot, since the tests aim with fixed angles. The
  // wait covers balloon 4 too because the fuse test needs it.
  await play.until('they have risen', () => [3, 4].every((id) => balloons.getBalloonInfo(id)?.state === state.idle), 20);
  // `null` means that shooting has begun; any other result is a refusal.
  expect(balloons.enterShoot()).toBeNull();
  play.closeAll();
  play.world.role!.forward(1);
  await play.step(0.5);
  return {
    aim: (degrees) => {
      // Angles count from straight up, so `upAngle` makes the number smaller and `downAngle` makes
      // it larger. One of the two loops does the work, depending on the side from which the angle
      // comes. The wanted angle must be within reach of the slingshot: a loop whose step no longer
      // changes the angle would not end.
      while (balloons.getShootAngle() > degrees) balloons.upAngle();
      while (balloons.getShootAngle() < degrees) balloons.downAngle();
    },
  };
}
const paint = (play: Play, types: Record<number, number>): void => {
  // Writes the kind straight into the live record, so the balloon must exist already.
  // `Object.entries` turns the spots into strings, hence `Number`.
  for (const [spot, type] of Object.entries(types)) play.game.mgrAnniversary2024.getBalloonInfo(Number(spot))!.type = type;
};

it('a marble bursts the balloon in its way, and the gift lies on the pavement until the next morning', async () => {
  const play = await feast();
  const { mgrAnniversary2024: balloons, mgrGarbage, mgrTask } = play.game;
  const { aim } = await below(play);
  // Two ordinary balloons: neither has a fuse, so one hit can add just one entry to `burst`.
  paint(play, { 3: 1, 4: 1 });
  const burst: number[] = [];
  // The original method is kept and called with `mgrTask` as its `this`, so tasks still receive
  // their messages while the test listens in.
  const { commitData } = mgrTask;
  Object.assign(mgrTask, {
    commitData: (...told: Parameters<typeof commitData>) => {
      if (told[0] === 'MSG_FINISH_BOOM_BALLOON') burst.push(told[1]);
      commitData.apply(mgrTask, told);
    },
  });
  // 80 degrees from straight up is almost level, so this marble passes below the balloons. It is
  // spent all the same, and after 2.5 seconds it is no longer in the list of flying marbles.
  aim(80);
  await play.tap('vGameShootBalloonUi/buttonShoot');
  await play.step(2.5);
  expect({ burst, bullets: balloons.bullets, bullet: held(play, BULLET) }).toEqual({ burst: [], bullets: [], bullet: 29 });
  // A steep shot at 18 degrees meets the third balloon from the place chosen in `below`.
  aim(18);
  await play.tap('vGameShootBalloonUi/buttonShoot');
  await play.step(2);
  const gifts = Object.values(mgrGarbage.garbages).filter(({ itemId }) => itemId === GIFT);
  // Life began on day 9, so a gift that disappears on day 10 lasts until the next morning.
  expect({ burst, balloon: balloons.getBalloonInfo(3)!.state, giftsGoOnDay: gifts.map(({ disappearDayIndex }) => disappearDayIndex) }).toEqual({
    burst: [1],
    balloon: state.hide,
    giftsGoOnDay: [10],
  });
  // Marbles that are still in the air disappear when the player goes back.
  await play.tap('vGameShootBalloonUi/buttonShoot');
  // No time passes between the shot and this tap, so the marble has not landed yet.
  await play.tap('vGameShootBalloonUi/buttonBack');
  await play.step(0.5);
  expect({ shooting: balloons.isInShoot(), bullets: balloons.bullets, backInStreet: play.shows('vHud/buttonBag') }).toEqual({
    shooting: false,
    bullets: [],
    backInStreet: true,
  });
  // The bag receives what is in the gift, not the gift.
  const [gift] = Object.values(mgrGarbage.garbages).filter(({ itemId }) => itemId === GIFT);
  // Adds up four possible contents, so that the check holds whichever of them the gift brings.
  const things = (): number => [TICKET, BULLET, 2, 104001303].reduce((sum, id) => sum + held(play, id), 0);
  const before = things();
  mgrGarbage.take(gift!, ['', '', '']);
  expect({
    gotThings: things() > before,
    giftsInBag: held(play, GIFT),
    giftInStreet: Object.values(mgrGarbage.garbages).some(({ itemId }) => itemId === GIFT),
  }).toEqual({ gotThings: true, giftsInBag: 0, giftInStreet: false });
}, 60_000);

it('a balloon with a fuse bursts its neighbour too, and one with a cactus hurts the player', async () => {
  const play = await feast();
  const { mgrAnniversary2024: balloons } = play.game;
  const { aim } = await below(play);
  // Kind 7 has the fuse and kind 6 the cactus. One marble is shot, at balloon 3, so balloon 4 can
  // burst only through its neighbour.
  paint(play, { 3: 7, 4: 6 });
  const before = play.body.healthy;
  aim(18);
  balloons.shoot();
  await play.step(4);
  expect([3, 4].map((id) => balloons.getBalloonInfo(id)!.state)).toEqual([state.hide, state.hide]);
  // A lower limit instead of an exact loss, so that other small changes of health during the four
  // seconds do not matter.
  expect(before - play.body.healthy).toBeGreaterThanOrEqual(50);
}, 60_000);

it('a burst balloon comes back after some time, and each failed try makes it likelier', async () => {
  const play = await feast();
  const { mgrAnniversary2024: balloons } = play.game;
  balloons.tryUpdateBalloonInfo(1);
  balloons.changeBalloonState(1, state.hide);
  // No time has passed since the burst, so the balloon must stay hidden.
  balloons.tryUpdateBalloonInfo(1);
  expect(balloons.getBalloonInfo(1)!.state).toBe(state.hide);
  // Five minutes later, in milliseconds.
  play.machine.setDate(july(10) + 300_000);
  play.machine.force(0.35);
  balloons.tryUpdateBalloonInfo(1);
  const waits = balloons.getBalloonInfo(1)!.state;
  // The same number is drawn again at the same time. It fails at first and succeeds now, so the
  // chance must have grown through the failed try.
  play.machine.force(0.35);
  balloons.tryUpdateBalloonInfo(1);
  expect([waits, balloons.getBalloonInfo(1)!.state]).toEqual([state.hide, state.showing]);
  balloons.changeBalloonState(1, state.hide);
  play.machine.setDate(july(8));
  // A draw of 0 succeeds with any chance above zero, so the result shows whether a try takes place
  // at all. A wait counted from the later date would last for two days.
  play.machine.force(0);
  balloons.tryUpdateBalloonInfo(1);
  expect(balloons.getBalloonInfo(1)!.state, 'the date was two days ahead, and is put right').toBe(state.showing);
});

// The cases stand on both sides of the limits: 2 July is too early and 3 July is in time, while 1
// August is too late. `as const` keeps `slot` as 1 or 2, which `feast` demands, instead of a plain
// number.
it.each([
  { when: 'before them', now: july(2), slot: 1, marbles: false },
  { when: 'among them', now: july(3), slot: 1, marbles: true },
  { when: 'after them', now: new Date(2027, 7, 1).getTime(), slot: 1, marbles: false },
  { when: 'in her town', now: july(10), slot: 2, marbles: false },
] as const)('jobs bring marbles $when: $marbles', async ({ now, slot, marbles }) => {
  const play = await feast(now, slot);
  play.game.mgrAnniversary2024.getBulletReward();
  expect(held(play, BULLET) > 0).toBe(marbles);
  expect(play.game.mgrAnniversary2024.enterShoot() === null).toBe(marbles);
});

it.each([
  { what: 'a shift with bricks', bill: 'vMoveBrickOverDialog', paid: 1 },
  { what: 'a massage', bill: 'vMassageSettlementDialog', paid: 0 },
])('$what brings marbles $paid times', async ({ bill, paid }) => {
  const play = await feast();
  // The spy still runs the real method and merely counts its calls.
  const marbles = vi.spyOn(play.game.mgrAnniversary2024, 'getBulletReward');
  await play.open(bill);
  play.closeAll();
  expect(marbles).toHaveBeenCalledTimes(paid);
});

it('a card is paid once, and the main prize opens the next round', async () => {
  const play = await feast();
  const { mgrAnniversary2024: balloons, mgrBag } = play.game;
  const cards = balloons.getRewardArrByRound(1);
  // The properties are evaluated from top to bottom, so `tip` is read after the refused try that
  // causes it.
  expect({
    cards: cards.length,
    round: balloons.getCurMaxRewardRound(),
    opened: balloons.tryOpenReward(cards[0]!, () => {}),
    tip: play.tips.at(-1),
  }).toEqual({ cards: 15, round: 1, opened: false, tip: '券不足！' });
  // Exactly the price of one card, so opening the main prize leaves 0 tickets.
  mgrBag.addItemAmount(TICKET, 10, '');
  const big = cards.find(({ itemId }) => itemId === 104002102)!;
  expect({
    opened: balloons.tryOpenReward(big, () => {}),
    openedAgain: balloons.tryOpenReward(big, () => {}),
    tickets: held(play, TICKET),
    prizes: held(play, 104002102),
  }).toEqual({ opened: true, openedAgain: false, tickets: 0, prizes: 1 });
  // The main prize alone opens round 2; the other 14 cards of round 1 are still closed.
  expect([balloons.isRewardedBigReward(1), balloons.getCurMaxRewardRound()]).toEqual([true, 2]);
  // Gives the first game time to save, since the second one knows only what is in the storage.
  await play.step(2);
  const again = await newGame({ storage: play.machine.storage, now: july(11) });
  await again.tap('buttonContinue1');
  await again.appears('vHud', 60);
  const later = again.game.mgrAnniversary2024;
  // The cards must come back in the same order, so a reload does not deal round 1 anew.
  expect([later.getCurMaxRewardRound(), later.getRewardArrByRound(1).map(({ itemId }) => itemId)]).toEqual([2, cards.map(({ itemId }) => itemId)]);
});

it('the special pool can be dealt again once its last card is open', async () => {
  const play = await feast();
  const { mgrAnniversary2024: balloons, mgrBag } = play.game;
  const [first] = balloons.baseConfig.specialRewardIds;
  mgrBag.addItemAmount(TICKET, 5000, '', true);
  const chances = [balloons.getSpecialRewardRatio(first!)];
  // With cards still closed the pool may not be dealt again, even though there are plenty of
  // tickets.
  expect({
    refreshes: balloons.getSpecialRefreshCount(),
    hasReward: balloons.isHaveRewardInSpecial(first!),
    refreshed: balloons.tryRefreshSpecialReward(),
  }).toEqual({ refreshes: 1, hasReward: false, refreshed: false });
  for (const card of balloons.getSpecialReward()) expect(balloons.tryOpenSpecialReward(card, () => {})).toBe(true);
  expect(balloons.tryRefreshSpecialReward()).toBe(true);
  chances.push(balloons.getSpecialRewardRatio(first!));
  expect(balloons.getSpecialReward().filter(({ bRewarded }) => !bRewarded)).toHaveLength(16);
  // The chance of the first prize starts at 0.2. After one pool it may have grown or be back at
  // its start, and the limit allows for both.
  expect([chances[0], chances[1]! >= 0.2]).toEqual([0.2, true]);
});

// The clothes cost 100 scraps: 99 are too few, and 101 leave 1. Whoever owns the clothes already
// keeps all 100. `says` is undefined where the exchange succeeds.
it.each([
  { scraps: 99, had: 0, owns: 0, left: 99, says: '碎片不足！' },
  { scraps: 100, had: 1, owns: 1, left: 100, says: '已拥有该衣服！' },
  { scraps: 101, had: 0, owns: 1, left: 1, says: undefined },
])('exchanges $scraps scraps for festive clothes with $had of them owned', async ({ scraps, had, owns, left, says }) => {
  const play = await feast();
  const { mgrAnniversary2024: balloons, mgrBag } = play.game;
  mgrBag.addItemAmount(SCRAP, scraps, '');
  if (had) mgrBag.addItemAmount(CLOTHES, had, '');
  expect({ changed: balloons.changeClothes(), scrap: held(play, SCRAP), clothes: held(play, CLOTHES) }).toEqual({
    changed: says === undefined,
    scrap: left,
    clothes: owns,
  });
  if (says) expect(play.tips.at(-1)).toBe(says);
});

it('the sixth gift in a row without a scrap brings a handful of them, and the count starts again', async () => {
  const play = await feast();
  const { mgrAnniversary2024: balloons } = play.game;
  // Each round counts one gift without a scrap and then asks. The sixth answer is true and sets
  // the count back, so the last two rounds stand at 1 and 2 and answer false.
  const tries = Array.from({ length: 8 }, () => {
    balloons.addNoFragmentCount();
    return balloons.tryTriggerGuaranteed();
  });
  expect(tries).toEqual([false, false, false, false, false, true, false, false]);
});

it('the notice leads to a slingshot, and all wishes begin anew next year, with or without a reload', async () => {
  const play = await feast();
  const { mgrPlot, mgrTask, mgrAnniversary2024: balloons } = play.game;
  await play.open('vAnniversary2024StartDialog');
  expect([mgrPlot.isTaskExecuting(SLINGSHOT_TASK), play.shows('vAnniversary2024StartDialog/buttonGo')]).toEqual([true, true]);
  mgrTask.finishBaseTask(629_031_010);
  mgrPlot.obtainTaskReward(SLINGSHOT_TASK);
  expect([held(play, SLINGSHOT), balloons.mayLook()]).toEqual([1, true]);
  mgrPlot.unlockNewTaskId(19_019_901);
  await play.step(2);
  const september = new Date(2027, 8, 1).getTime();
  // Two ways into September: this game loads the saved record at the later date, while the first
  // one keeps running and meets the date at its next morning. Both must forget the finished
  // wishes.
  const again = await newGame({ storage: play.machine.storage, now: september });
  await again.tap('buttonContinue1');
  await again.appears('vHud', 60);
  play.machine.setDate(september);
  play.game.mgrDay.startMorning();
  for (const { game } of [again, play]) expect(SERIES.filter((id) => game.mgrPlot.isTaskObtain(id))).toEqual([]);
});
