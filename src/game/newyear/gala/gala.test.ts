/*
 * Drives the gala in a headless game through taps, teleports and direct changes to the state that
 * `feastOf` returns. The tests follow shows from the wait for an evening to the end, and cover
 * seats, answers, hunger, pauses and commands that fail. Some begin in the middle of a show with
 * `atShow`; others load the scene `galaWaits` and build up the situation themselves.
 */
import { expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { atShow, feastOf, toTheEnd } from '../../../../test/galaShow';

const GOLD = 2;

it('the gala waits for the player, plays each evening once, and makes up for missed ones', async () => {
  const play = await newGame({ slot: 1, day: 9 });
  await play.scene('galaWaits');
  const feast = feastOf(play);
  // `tryStartGala` does nothing until the stage is loaded, so the checks below would prove little
  // before that.
  await play.until('the stage', () => feast.nodeWuTai?.isLoaded() === true, 30);
  expect({
    performing: feast.isPerforming(),
    inGalaTime: feast.isInGalaTime(),
    countdownShown: feast.isCountdownShown(),
    countdownText: feast.getCountdownText(),
  }).toEqual({ performing: false, inGalaTime: false, countdownShown: true, countdownText: expect.stringMatching(/^00:59:5\d$|^01:00:00$/) });
  feast._debugNextShow();
  expect(feast.getCountdownText()).toMatch(/^00:0(1:00|0:59)$/);
  play.world.transmitToPos(18_300, -760);
  await play.step(1);
  // The jump makes two evenings due at once. No show may start yet, because `bInAreaGala` is false
  // away from the stage, and the countdown stops at zero instead of going negative.
  play.game.mgrGameTimer.deltaHour += 25;
  await play.step(5);
  expect({ performing: feast.isPerforming(), inGalaTime: feast.isInGalaTime(), countdownText: feast.getCountdownText() }).toEqual({
    performing: false,
    inGalaTime: true,
    countdownText: '00:00:00',
  });
  play.world.transmitToPos(20_200, 280);
  await play.until('the first evening', () => feast.curPlayingScript === 1, 10);
  await toTheEnd(play);
  expect(play.tips).toContain('庆典节目已结束!');
  // `endPerformance` sets a pause of 40 seconds before the next show that is due, so the limit of
  // 60 leaves some room.
  await play.until('the second one', () => feast.curPlayingScript === 2, 60);
  // An evening is marked when its show starts, so the second is already here while it still plays.
  expect(feast.record.playedTimeInfo).toEqual({ 1: true, 2: true });
});

it("there is only one stage, even after a tester's reset", async () => {
  const play = await newGame({ slot: 1, day: 9 });
  await play.scene('galaWaits');
  const feast = feastOf(play);
  await play.until('the stage', () => feast.nodeWuTai?.isLoaded() === true, 30);
  const old = feast.nodeWuTai!;
  feast._debugReset();
  await play.until('another one', () => feast.nodeWuTai?.isLoaded() === true, 30);
  // `generateWuTai` adds a stage only if there is no valid one, so the mount must hold a single
  // child.
  expect([old.isValid, feast.nodeWuTai!.parent!.children.length]).toEqual([false, 1]);
});

it('a player who gets too hungry during a show sees it to the end, then goes to hospital', async () => {
  const play = await atShow();
  play.game.mgrPlayerState.sendDoctor = () => {};
  play.body.full = 0;
  await toTheEnd(play);
  // This tip appears only if `bInAreaGala` is still true at the end, so it shows that hunger did
  // not take the player away early.
  expect(play.tips).toContain('庆典节目已结束!');
  await play.appears('vCureDialog', 40);
});

it('the player answers with a tap, and can beat the drum at most ten times a second', async () => {
  const play = await atShow();
  const { mgrBag } = play.game;
  await play.appears('buttonHuDong2', 90);
  await play.tap('buttonHuDong2');
  // Answers are stored from 0, so the second button gives 1.
  expect(Object.values(feastOf(play).hudongInfo)).toEqual([1]);
  await play.appears('vGotItemDialog', 10);
  // The show pauses while a dialog is open, so the drum would never come without closing this one.
  await play.tap('vGotItemDialog/buttonSure');
  await play.until('the drum', () => play.shows('buttonContinuousClick'), 90);
  const beats: boolean[] = [];
  // Seconds before each beat. The first counts, the second comes 0.05 after it and is refused, the
  // third comes 0.2 after the first and counts, and the last is 0.02 too soon after that.
  for (const wait of [0, 0.05, 0.15, 0.02]) {
    await play.step(wait);
    const before = mgrBag.getItemAmount(GOLD);
    feastOf(play).nodeWuTai!.clickNodeClick();
    beats.push(mgrBag.getItemAmount(GOLD) > before);
  }
  expect(beats).toEqual([true, false, true, false]);
  await play.tap('buttonContinuousClick');
  await play.step(5);
  expect(play.shows('buttonContinuousClick')).toBe(false);
});

it('the clock stands still during a show, and the show pauses under a dialog', async () => {
  const play = await atShow();
  const { mgrGameTimer } = play.game;
  const hour = mgrGameTimer.getHour();
  await play.step(5);
  // Both are taken before the dialog opens. A new group would replace `executingBehaviorInfo`, so
  // comparing the object itself shows that the script has not moved on.
  const { passTime, executingBehaviorInfo } = feastOf(play);
  await play.open('vSettingDialog');
  await play.step(5);
  expect({
    hour: mgrGameTimer.getHour(),
    passTime: feastOf(play).passTime,
    sameBehavior: feastOf(play).executingBehaviorInfo === executingBehaviorInfo,
  }).toEqual({ hour, passTime, sameBehavior: true });
  play.closeAll();
  await toTheEnd(play);
  await play.step(5);
  expect(mgrGameTimer.getHour()).toBeGreaterThan(hour);
});

// `ends` tells whether leaving also ends the show. Getting up or the night leaves it running, but
// once the player is elsewhere `update` gets `bHere` as false and ends it.
it.each<[how: string, leave: (play: Play) => unknown, ends: boolean]>([
  ['by the button', (play) => play.tap('vHudGala/buttonGetUp'), false],
  ['by a key', (play) => play.key('s', 0.3), false],
  ['by another way', (play) => play.world.transmitToFunc('BuildingYearGate'), true],
  ['by the night', (play) => play.game.mgrGameTimer.tryEndToday(), false],
])('when a player leaves the show %s, the seat is free again, and camera and vehicles work as before', async (_how, leave, ends) => {
  const play = await atShow();
  const feast = feastOf(play);
  const { mgrGame } = play.game;
  // The spy still calls the real method. The last call must lift the bar on vehicles again,
  // whatever came before.
  const barred = vi.spyOn(mgrGame, 'setVehicleNoneTag');
  await play.step(1);
  expect([feast.mySeatId, play.shows('vHud/buttonBag')]).toEqual([1, false]);
  await leave(play);
  // The night waits while a player claims what they have just earned.
  await play.until('the free seat', () => feast.mySeatId === 0, 10);
  await play.step(1);
  const { shifting } = play.world;
  expect({ seat: feast.mySeatId, shifting, performing: feast.isPerforming() }).toEqual({ seat: 0, shifting: { x: 0, y: 0 }, performing: !ends });
  expect(barred.mock.lastCall).toEqual(['GALASEAT2024', false]);
});

// In the first row both values are low, and the warning about health wins over the one about
// hunger.
it.each([
  { healthy: 19, full: 5, says: '我好像不太健康, 赶紧去看看吧!' },
  { healthy: 30, full: 19, says: '现在太饿了, 还是先去吃点东西吧!' },
  { healthy: 30, full: 30, says: null },
])('with health $healthy and fullness $full a player who wants a seat is told: $says', async ({ healthy, full, says }) => {
  const play = await newGame({ slot: 1, day: 9 });
  await play.scene('galaWaits');
  await play.until('the stage', () => feastOf(play).nodeWuTai?.isLoaded() === true, 30);
  play.game.mgrPlayerState.setStateByType(E_PLAYER_STATE.healthy, healthy);
  play.game.mgrPlayerState.setStateByType(E_PLAYER_STATE.full, full);
  play.world.transmitToPos(20_500, 322);
  await play.until('a free seat', () => play.texts().includes('坐下'), 10);
  await play.tap('vHud/buttonAction');
  await play.step(0.5);
  expect([feastOf(play).mySeatId, says === null || play.tips.includes(says)]).toEqual([says ? 0 : 2, true]);
});

it("other players take five seats, fifteen during a show, and never the player's", async () => {
  const play = await newGame({ slot: 1, day: 9 });
  await play.scene('galaWaits');
  const feast = feastOf(play);
  // Fifteen players with different ranks are needed below, so the list must be filled first.
  await play.until('the others', () => feast.generatedPlayerRankIds.length === 20, 30);
  feast.setMySeat(7);
  const fill = (): number => {
    // Each call seats at most one player, so 60 calls are more than enough to reach either limit.
    for (let i = 0; i < 60; i++) feast.generatePlayerSeat();
    return Object.keys(feast.galaSeatsInfos).length;
  };
  const calm = fill();
  // Set directly, without a script, so that only the limit of seats changes. `fill` then runs
  // before `ownSeat` is read, because the properties are evaluated in order.
  feast.bPerforming = true;
  expect({ calm, atShow: fill(), ownSeat: feast.getSeatInfoBySeatId(7) }).toEqual({ calm: 5, atShow: 15, ownSeat: undefined });
  const ranks = Object.values(feast.galaSeatsInfos).map(({ rank }) => rank);
  expect(new Set(ranks).size).toBe(15);
  feast.leaveSeat(feast.getSeatInfo(ranks[0]!)!.seatId);
  expect(feast.getSeatInfo(ranks[0]!)).toBeUndefined();
});

it("a show goes on after a command that can't be carried out", async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const play = await atShow();
  const feast = feastOf(play);
  const odd = { id: 9999, performerId: 0, cmdName: '翻跟头' as '幕布收起', cmdContent: [], duration: 0 };
  // Three ways to fail: a command unknown to the stage, a performer who isn't there, and a place
  // that is not in `points`. Performer 0 means the stage itself.
  const behaviors = [odd, { ...odd, performerId: 99 }, { ...odd, performerId: 1, cmdName: '移动位置' as const, cmdContent: ['月亮上'] }];
  // This group replaces the rest of the script. If one of its commands stayed undone,
  // `updatePerforming` would wait for it forever and the show would not end.
  feast.behaviorInfos = [{ behaviors: behaviors.map((behaviorData) => ({ behaviorData, executed: false })), duration: 0 }];
  await play.step(5);
  expect(feast.isPerforming()).toBe(false);
});
