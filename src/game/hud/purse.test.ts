/*
 * Runs whole games headless and checks that the money texts on the card, in the purse and in the
 * task list agree with the amounts booked before. Each test starts its own game, sets the clock,
 * books income and expenses through the bag, and then compares dialog texts or the daily accounts.
 * The clock is moved before `tryEnterNextDay`, and bookings after that call count for the new day.
 * Methods that would lead the player away are replaced by spies, so a tap leaves a recorded call
 * to check.
 */
import { expect, it, vi } from 'vitest';
import { sonDebts } from '#content/tables/story/son.story';
import { PAID_FOR, ITEM_REASON_DB_ID as REASON } from '@/cfgIds';
import { newGame } from '@/headless';
import type { TaskRecord } from '../tasks/taskRecord';

const GOLD = 2;
const SCOOTER = 206_004_220;
/** The step that waits for the brother's last debt. */
const LAST_DEBT = 20_504;

it("the purse lists a week's income by source, and what to save for, and leads there", async () => {
  const play = await newGame({ slot: 2, day: 69, hour: 10 });
  const { mgrBag, mgrPlot, mgrHouseBuy, mgrGameTimer } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  // Four incomes must end up as three sources: `guardPost` and `patrol` share one line, and the
  // empty reason falls under the last one. The broken amounts test the rounding: 391.2, 95.7 and
  // 12.3 cut down one by one give 498, but together they make 499.2.
  mgrBag.addItemAmount(GOLD, 310.6, REASON.guardPost);
  mgrBag.addItemAmount(GOLD, 95.7, PAID_FOR.waiter);
  mgrGameTimer.setDayAndTime(70, 10 * 3600);
  mgrHouseBuy.tryEnterNextDay();
  mgrBag.addItemAmount(GOLD, 80.6, REASON.patrol);
  mgrBag.addItemAmount(GOLD, 12.3, '');
  mgrBag.addItemAmount(GOLD, -42, REASON.purchase);
  mgrPlot.unlockNewTaskId(SCOOTER);
  await play.live({ seconds: 2 });
  play.closeAll();
  await play.tap('buttonPurse');
  const { labelEarned, labelSources, labelSums, labelWish1 } = play.view('vPurseDialog');
  const sums = labelSums.string.split('\n').map(Number);
  expect(labelSources.string.split('\n')).toEqual(['保安', '餐厅跑堂', '别的']);
  // `Number` gives NaN for a text with a thousands comma, so the sums in this test must stay below
  // 1000.
  expect(sums.reduce((all, sum) => all + sum)).toBe(Number(labelEarned.string.split('\n').at(-1)));
  expect(labelWish1.string).toMatch(/^买辆电瓶车，1600块.*还差\d+块，再干约\d+(天|个钟头)\n比自行车还快/);
  expect(await play.faults()).toEqual([]);
  // The wish is read before the tap, so that the recorded call can be compared with it: one call
  // with this one argument, and no dialog left open.
  const [, second] = mgrPlot.getWishes();
  const leads = vi.spyOn(mgrPlot, 'leadToTask').mockImplementation(() => {});
  await play.tap('buttonWish2');
  expect([leads.mock.calls, play.dialogs()]).toEqual([[[second]], []]);
  // Sums to pay are listed with their day, the next one first.
  play.gold = 700;
  play.game.mgrRentHouse.rentHose(1);
  // The loan falls due between the debt of day 70, which is today and reads as tonight, and the
  // rent of day 100. Its 3 remaining periods and its price of 2000 reappear in the expected lines.
  const loan = { periodPrice: 2000, nextRepayDayIndex: 72, restRepaymentPeriods: 3, sellDayIndex: 0 };
  vi.spyOn(mgrHouseBuy, 'getLoanDue').mockReturnValue(loan as never);
  vi.spyOn(play.game.mgrTask, 'getDebts').mockReturnValue([{ baseTaskId: 1, amount: 600, day: 70, called: '还婶婶' }]);
  await play.tap('buttonPurse');
  const { labelDue, labelToPay, labelOwed } = play.view('vPurseDialog');
  expect([labelDue, labelToPay, labelOwed].map(({ string }) => string.split('\n'))).toEqual([
    ['今晚', '第72天晚上', '第100天'],
    ['还婶婶', '房贷，还剩3期', '下个月房租'],
    ['600', '2,000', '625'],
  ]);
  // A player with a better bed needn't extend the rent of an empty room.
  await play.closeAll();
  vi.spyOn(play.game.mgrNight, 'getHome').mockReturnValue('BuildingYongxingXiaoqu');
  await play.open('vPurseDialog');
  expect(play.view('vPurseDialog').labelToPay.string).not.toContain('房租');
});

it('the results of past evenings in the purse add up to its content, despite broken amounts', async () => {
  const play = await newGame({ slot: 2, day: 2, hour: 10, gold: 90 });
  const { mgrBag, mgrHouseBuy, mgrGameTimer } = play.game;
  // Takes the starting 90 out of the first day's income. The check below adds it separately.
  mgrHouseBuy.addDailyIncome(-90);
  const told: (string | undefined)[] = [];
  const days = [
    { scrap: 9.6, wage: 204, spent: 57.3 },
    { scrap: 7.8, wage: 195, spent: 60.7 },
    { scrap: 0, wage: 0, spent: 0.7 },
    { scrap: 4.5, wage: 0, spent: 340.6 },
    { scrap: 8.9, wage: 61.2, spent: 18 },
  ];
  for (const [i, { scrap, wage, spent }] of days.entries()) {
    mgrGameTimer.setDayAndTime(2 + i, 10 * 3600);
    // The game already starts on day 2, so the first round has no day to close.
    if (i > 0) mgrHouseBuy.tryEnterNextDay();
    mgrBag.addItemAmount(GOLD, scrap, REASON.patrol);
    mgrBag.addItemAmount(GOLD, wage, PAID_FOR.waiter);
    mgrBag.addItemAmount(GOLD, -spent, REASON.purchase);
    // Collected while the day still runs, to be compared with the closed accounts later. A text
    // that doesn't mention earning or spending counts as 0.
    told.push(...['挣了', '花了'].map((what) => new RegExp(`${what}(\\d+)块`).exec(mgrHouseBuy.tellToday())?.[1] ?? '0'));
  }
  mgrGameTimer.setDayAndTime(7, 10 * 3600);
  mgrHouseBuy.tryEnterNextDay();
  const listed = days.map((_, i) => mgrHouseBuy.moneyOf(2 + i));
  expect(listed.flatMap(({ earned, spent }) => [String(earned), String(spent)])).toEqual(told);
  const all = mgrHouseBuy.moneyOf(2, 3, 4, 5, 6);
  // Rounding both totals alone would fail here: 491 earned and 477.3 spent would leave 90 + 491 -
  // 477 = 104, while the bag holds 103.7, shown as 103.
  expect(90 + all.earned - all.spent).toBe(Math.floor(play.gold));
  expect(mgrHouseBuy.sourcesOf([2, 3, 4, 5, 6]).reduce((sum, one) => sum + one.sum, 0)).toBe(all.earned);
  const wages = [2, 3, 6].map((day) => mgrHouseBuy.sourcesOf([day]).find(({ name }) => name === '餐厅跑堂')?.sum);
  expect(wages, 'as the pay slips have named them').toEqual([204, 195, 61]);
});

// A case without `purse` expects the card's words in the purse too. In the first case 4000 - 3000
// = 1000 stays in the pocket, so of 2000 + 27 there are 1027 missing.
it.each([
  {
    what: 'the instalment of tonight',
    card: '今晚房贷2000块，还差1027块，含今晚的账27块，去银行取',
    purse: '九点要付2027块，口袋里还差1027块，快去银行取',
  },
  { what: 'a missed instalment', sellDayIndex: 61, card: '今天去银行补房贷2000块，保住房子' },
  { what: 'a missed instalment before the debt of tonight', sellDayIndex: 61, bOwes: true, card: '今天去银行补房贷2000块，保住房子' },
])('card, purse and task list name $what, and lead to the bank', async ({ card, purse = card, sellDayIndex = 0, bOwes }) => {
  const play = await newGame({ slot: 1, day: 55, hour: 10, gold: 4000 });
  const { mgrBank, mgrGameTimer, mgrHouseBuy, mgrPlot, mgrTask } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrPlot.unlockNewTaskId(226_005_010);
  mgrHouseBuy.enterFirstPhase();
  mgrHouseBuy.buyHouseByInstallment(1);
  mgrBank.openAccount();
  mgrBank.deposit(3000);
  mgrGameTimer.setDayAndTime(60, 10 * 3600);
  mgrHouseBuy.getInInstallmentHouseInfo()!.sellDayIndex = sellDayIndex;
  // Leaves just the last debt open. With `bOwes` the main story also stands at the step for it,
  // and the missed instalment must still come first.
  for (const { baseTaskId } of sonDebts.slice(0, -1)) mgrTask.finishBaseTask(baseTaskId);
  if (bOwes) mgrGameTimer.getData<TaskRecord>('mgrTask')!.mainTaskPoltId = LAST_DEBT;
  const leads = vi.spyOn(mgrTask, 'leadToBank').mockImplementation(() => {});
  play.closeAll();
  await play.live({ seconds: 3 });
  const says = [play.view('vHud').labelOwed.string];
  await play.tap('vHud/nodeOwed');
  await play.open('vPurseDialog');
  says.push(play.view('vPurseDialog').labelBest.string);
  await play.tap('vPurseDialog/buttonBest');
  await play.open('vTaskDialog');
  says.push(play.view('vTaskDialog').labelDebt.string);
  await play.tap('vTaskDialog/buttonDebt');
  expect(says).toEqual([card, purse, card]);
  // One call for each of the three taps: on the card, in the purse and in the task list.
  expect([leads.mock.calls.length, play.dialogs()]).toEqual([3, []]);
});
