/*
 * Plays the lottery through a headless game: buying, scratching, paying, medals, daily limits and
 * saved records. Prizes are mostly drawn at random, so the tests read the drawn amount from the
 * open dialog and compare the gold with it. Tests about a closed game chain `closePage` and
 * `reopen`, and go on with the game that these return. Where a day or a medal matters, the method
 * that supplies it is replaced on the game object.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { replaceLottery } from '@/world/role/slotTables';
import { closePage, reopen } from '../../../test/closedPage';
import { press } from '../../../test/press';
import { scratch } from '../../../test/Stroller';

// The ticket costs 8 gold and brings 8 points, so 100 gold becomes 92. The close button stays
// hidden until the whole ticket is scratched, and a half scratched one shows a hint instead of
// paying.
it('a ticket from the counter can only be left when all of it is scratched, and pays once', async () => {
  const play = await newGame({ slot: 1, day: 20, hour: 10, gold: 100 });
  const { mgrLottery, mgrGameTimer } = play.game;
  await play.closeAll();
  await play.open('vGeneralShopDialog', { type: 7 });
  const hour = mgrGameTimer.getHour();
  await play.tap('vGeneralShopDialog/buttonBuy');
  await play.settle();
  expect({ gold: play.gold, score: mgrLottery.lottery2Score, canClose: play.shows('vLotteryDialog/buttonClose') }).toEqual({
    gold: 92,
    score: 8,
    canClose: false,
  });
  // Buying takes about five minutes of game time. One digit of precision allows a difference below
  // 0.05 hours, so anything between roughly 2 and 8 minutes passes.
  expect(mgrGameTimer.getHour() - hour).toBeCloseTo(5 / 60, 1);
  await scratch(play, 'vLotteryDialog', 'areaLeft', 0.5);
  expect([play.gold, play.shows('vLotteryDialog/buttonClose'), play.texts().includes('八格和倍数，都刮开才兑。')]).toEqual([92, false, true]);
  await scratch(play, 'vLotteryDialog', 'areaLeft');
  await play.step(2);
  // The prize differs from run to run, so it is read from the view. The cast is needed because
  // `play.view` does not expose this field by type.
  const { totalIncome } = play.view('vLotteryDialog') as unknown as { totalIncome: number };
  expect([play.gold, play.shows('vLotteryDialog/buttonClose')]).toEqual([92 + totalIncome, true]);
  expect(await play.faults()).toEqual([]);
  // The next ticket can be bought in the same dialog.
  await play.tap('vLotteryDialog/buttonBuy');
  await play.settle();
  // A second ticket takes another 8 gold from 92 plus the prize, hence 84, and raises the points
  // from 8 to 16.
  expect({ gold: play.gold, score: mgrLottery.lottery2Score, dialogs: play.dialogs().at(-1) }).toEqual({
    gold: 84 + totalIncome,
    score: 16,
    dialogs: 'vLotteryDialog',
  });
});

// The gold and the 80 points would pay for another ticket, so an unwanted purchase could really
// happen here and would be noticed.
it.each([1, 2, 3] as const)('ticket %i can be scratched open with a key, and one press too many buys no further ticket', async (kind) => {
  const play = await newGame({ slot: 1, day: 20, hour: 10, gold: 100 });
  const { mgrLottery } = play.game;
  await play.closeAll();
  mgrLottery.addLottery2Score(80);
  mgrLottery.open(kind, { bShowAgain: true });
  await play.step(2);
  const name = kind === 1 ? 'vLotteryDialog' : `vLottery${kind}Dialog`;
  // Stops as soon as the ticket can be closed. The limit of 20 keeps a ticket that never opens
  // from hanging the test; the check at the end then fails.
  for (let presses = 0; presses < 20 && !play.shows(`${name}/buttonClose`); presses++) await press(play, ' ');
  const gold = play.gold;
  for (let presses = 0; presses < 2; presses++) {
    await play.step(0.9);
    await press(play, ' ');
  }
  // The gold may still grow while a prize comes in, so only a loss counts as a purchase. The list
  // of dialogs must hold just this one ticket.
  expect([play.shows(`${name}/buttonClose`), play.gold >= gold, play.dialogs()]).toEqual([true, true, [name]]);
});

it('the large ticket costs only points, and its star collects the amounts of all cards', async () => {
  const play = await newGame({ slot: 1, day: 20, hour: 10, gold: 0 });
  const { mgrLottery } = play.game;
  await play.closeAll();
  // One point more than the price of 40, so that 1 is left and the next large ticket is refused.
  mgrLottery.addLottery2Score(41);
  // The debug switch makes the draw use the chosen result, here one with a star, which a random
  // ticket would show only sometimes.
  Object.assign(mgrLottery, { bDebug: true, tempLottery2Info: { bShowNum3: true } });
  mgrLottery.open(2);
  await play.settle();
  await scratch(play, 'vLottery2Dialog', 'areaCards');
  await play.until('it is paid', () => play.gold > 0, 6);
  const { lottery2Infos } = play.view('vLottery2Dialog') as unknown as { lottery2Infos: { amount: number }[] };
  await play.step(3);
  // With the star the amounts of all cards are added, not just those of the winning ones.
  expect([play.gold, mgrLottery.lottery2Score]).toEqual([lottery2Infos.reduce((sum, { amount }) => sum + amount, 0), 1]);
  expect(mgrLottery.whyNot(2)).toBe('剩余积分不足!');
});

it('medals keep their value when a new month begins', async () => {
  // Months count from 0 in `Date`, so this is 31 January, and the later `setDate` moves the
  // machine to 1 February.
  const play = await newGame({ slot: 1, day: 20, now: new Date(2027, 0, 31, 12).getTime() });
  const { mgrLottery } = play.game;
  for (const medalId of [1, 2, 3]) mgrLottery.addLottery3MedalNum(medalId);
  const worth = mgrLottery.getLottery3MedalRewards();
  play.machine.setDate(new Date(2027, 1, 1, 12).getTime());
  expect(mgrLottery.getLottery3MedalRewards()).toBe(worth);
  play.game.mgrGameTimer.getCurDayIndex = () => 27;
  // The array is evaluated from left to right, so the pool is read after the medals have been
  // cashed.
  expect([mgrLottery.cashMedals(), mgrLottery.getLottery3RewardPool()]).toEqual([worth, 210]);
});

it('the balls pay at once, and the medal is paid once, in a later week', async () => {
  const play = await newGame({ slot: 1, day: 20, hour: 10, gold: 0 });
  const { mgrLottery, mgrGameTimer } = play.game;
  await play.closeAll();
  // Fixes the drawn medal to number 1, so that the counts below can be checked by its id.
  mgrLottery.startLottery3Medal = () => 1;
  mgrLottery.open(3);
  await play.settle();
  await scratch(play, 'vLottery3Dialog', 'areaLeft');
  // The left area alone isn't enough: the ticket stays open and asks for the medal field.
  expect([play.shows('vLottery3Dialog/buttonClose'), play.texts().includes('奖章那块也刮开。')]).toEqual([false, true]);
  await scratch(play, 'vLottery3Dialog', 'areaRight');
  await play.step(2);
  expect([mgrLottery.getLottery3MedalNum(1), play.shows('vLottery3Dialog/buttonClose')]).toEqual([1, true]);
  // Nothing is paid on the day the medal is won. Day index 27, a week after day 20, makes it
  // payable.
  expect(mgrLottery.cashMedals()).toBe(0);
  mgrGameTimer.getCurDayIndex = () => 27;
  expect(mgrLottery.cashMedals()).toBe(Math.ceil(mgrLottery.getLottery3RewardPool() / 10));
  // Cashing uses the medals up, so a second call pays 0 and the count is back at 0.
  expect([mgrLottery.cashMedals(), mgrLottery.getLottery3MedalNum(1)]).toEqual([0, 0]);
});

// The game is closed twice. The first restart pays the open ticket and tells so in a tip; the
// second one shows that neither the gold nor the medal is given again. Only ticket 3 has a medal,
// hence one medal after both restarts for it and none for the others.
it.each([1, 2, 3] as const)('ticket %i still pays its whole prize, once, if the game is closed before it is scratched', async (kind) => {
  const play = await newGame({ slot: 1, day: 20, hour: 10, gold: 0 });
  const { mgrLottery } = play.game;
  await play.closeAll();
  mgrLottery.startLottery3Medal = () => 2;
  mgrLottery.open(kind);
  await play.settle();
  const { totalIncome } = play.view(kind === 1 ? 'vLotteryDialog' : `vLottery${kind}Dialog`) as unknown as { totalIncome: number };
  const later = await reopen(closePage(play));
  await later.until('it is paid', () => later.tips.some((tip) => tip.includes('没刮完的那张')), 60);
  const medal = later.game.mgrLottery.getLottery3MedalNum(2);
  const again = await reopen(closePage(later));
  // Leaves time for a second payment to appear, as no tip is expected that the test could wait
  // for.
  await again.live({ seconds: 10 });
  expect({ gold: again.gold, medals: [medal, again.game.mgrLottery.getLottery3MedalNum(2)] }).toEqual({
    gold: totalIncome,
    medals: kind === 3 ? [1, 1] : [0, 0],
  });
});

// There is no `settle` between opening and closing, so the ticket is paid for but not yet on the
// screen. The first restart shows it. Closed again without scratching, it is paid by a tip at the
// second restart and does not open any more.
it('a paid ticket is opened at the next start if the game was closed before it opened', async () => {
  const play = await newGame({ slot: 1, day: 20, hour: 10, gold: 100 });
  await play.closeAll();
  play.game.mgrLottery.payFor(1);
  play.game.mgrLottery.open(1);
  const later = await reopen(closePage(play));
  await later.appears('vLotteryDialog', 60);
  const { totalIncome: won } = later.view('vLotteryDialog') as unknown as { totalIncome: number };
  const again = await reopen(closePage(later));
  await again.until('it is paid', () => again.tips.some((tip) => tip.includes('没刮完的那张')), 60);
  expect([again.gold, again.shows('vLotteryDialog')]).toEqual([92 + won, false]);
});

// A found ticket also brings 8 points. Using up the two finds blocks further finds but leaves
// buying possible, and five purchases block buying, even for ticket 3. A new day index frees both.
it('a player can find two tickets and buy five a day, and both are counted separately', async () => {
  const play = await newGame({ slot: 1, day: 20, hour: 10, gold: 100 });
  const { mgrLottery, mgrGameTimer } = play.game;
  mgrLottery.openLotterDialog();
  expect(mgrLottery.lottery2Score).toBe(8);
  for (let i = 0; i < 2; i++) mgrLottery.addShowLotteryCount();
  expect([mgrLottery.isCanShowLottery(), mgrLottery.whyNot(1)]).toEqual([false, null]);
  await play.closeAll();
  await play.open('vGeneralShopDialog', { type: 7 });
  expect(play.texts()).toContain('刮刮乐');
  for (let i = 0; i < 5; i++) mgrLottery.addBuyedLotteryCount();
  expect(mgrLottery.whyNot(3)).not.toBeNull();
  mgrGameTimer.getCurDayIndex = () => 21;
  expect([mgrLottery.isCanShowLottery(), mgrLottery.whyNot(1)]).toEqual([true, null]);
});

it('a damaged record costs the player their points, but the game goes on', async () => {
  const play = await newGame({ slot: 1, day: 20 });
  const { mgrGameTimer, mgrLottery } = play.game;
  // Every field has a wrong type: text for a number, a number for an object, and null inside a
  // list and a day record. `onLoad` has to replace them by usable defaults without throwing.
  mgrGameTimer.setData('mgrLottery', {
    lottery2Score: 'many',
    showLotteryCountInfo: 7,
    lottery3MedalNums: [null],
    buyedLotteryCountInfo: { curDayIndex: null },
  });
  mgrLottery.onLoad();
  expect({ score: mgrLottery.lottery2Score, medals: mgrLottery.getLottery3MedalNum(1), canBuy: mgrLottery.isCanBuyLottery() }).toEqual({
    score: 0,
    medals: 0,
    canBuy: true,
  });
});

it('a ticket has the same name as in the bag, where scratch cards are called something else', async () => {
  const play = await newGame({ slot: 1, day: 20, hour: 10, gold: 100 });
  // The names have to be replaced before the dialog opens, as it shows them at once.
  replaceLottery(play.game.mgrGameRole.allCfg!);
  play.game.mgrLottery.openLotterDialog();
  await play.settle();
  expect(play.texts()).toEqual(expect.arrayContaining(['幸运宝箱', '永兴幸运宝箱']));
  expect(play.texts().filter((text) => text.includes('刮刮乐'))).toEqual([]);
});
