/*
 * Plays the game without a screen to check how bills are announced, put off, paid and repeated.
 * Before each test a fresh game is brought to the morning of day 78, with the story's debts paid
 * and a steady income on the last four days. From there a test moves the calendar with `wake`,
 * which runs the morning's check for bills, and goes through the evening's phone call with
 * `answerCall`. The order of these steps matters, because each morning builds on the record that
 * the earlier ones left. Tests about the son start a game of their own.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { sisterDebts } from '#content/tables/story/sister.story';
import { sonDebts } from '#content/tables/story/son.story';
import { newGame, type Play } from '@/headless';
import { closePage } from '../../../test/closedPage';
import { linesOnCard } from '../../../test/onCard';
import { readStory } from '../../../test/readStory';
import type { TaskRecord } from './taskRecord';

/** The bill for the braces of 小满, the sister's little brother: its base task, the day on whose evening it is due, and its 元. */
const [BRACES, EVENING, SUM] = [606_221_320, 82, 4000];
/**
 * `HAS`: 元 in the sister's purse. `EARNS`: 元 that she earned on each of the days before. At this rate she has just enough on the day before the bill
 * is due.
 */
const [HAS, EARNS] = [2000, 600];
/**
 * Two steps of the main story. The second one is made the current step, so that the story has
 * moved on from the house before any bill comes.
 */
const [HOME, AFTERWARDS] = [30_000_550, 30_000_600];

let play: Play;
/** Lets every call that announces a bill count as heard. */
const hearsAtOnce = ({ game }: Play) => vi.spyOn(game.mgrSpecialEvent, 'hasCome').mockReturnValue(true);
/** The sister has paid all debts and bought the old house. */
beforeEach(async () => {
  play = await newGame({ slot: 2, day: 60, hour: 9, gold: HAS });
  // Without this, `hasHeardOf` would be false on the day of an announcement until the call has
  // come or the day is over.
  hearsAtOnce(play);
  const { mgrHouseBuy, mgrPlot, mgrTask, mgrGameTimer } = play.game;
  for (const { baseTaskId } of sisterDebts) mgrTask.finishBaseTask(baseTaskId);
  mgrPlot.unlockNewTaskId(HOME);
  // `getData` gives the record that the game itself works on, so the assignment takes effect at
  // once. It has to come before the step is unlocked.
  mgrGameTimer.getData<TaskRecord>('mgrTask')!.mainTaskPoltId = AFTERWARDS;
  mgrPlot.unlockNewTaskId(AFTERWARDS);
  await play.closeAll();
  // Lets the message about new achievements pass, because no calls come before it.
  play.machine.pass(8000);
  // Days 75 to 78 are the four on which `cameIn` looks back from the morning of day 79. With 600
  // on each, the usual day is 600, none exceeds the cap of 900, and the sum is 2400. A day left
  // out would count as 0 and lower it to 1800.
  for (const day of [7, 6, 5, 4]) {
    wake(EVENING - day);
    mgrHouseBuy.addDailyIncome(EARNS);
  }
});
/** Begins the morning of a day. */
function wake(day: number): void {
  play.game.mgrGameTimer.setDayAndTime(day, 9 * 3600);
  play.game.mgrTask.tryResetRunningState();
}
/**
 * Ends the day at 20:54, picks up the phone and taps the given answers in order. It returns with
 * the closing prompt still open, so the caller has to deal with that prompt if the test goes on
 * into the next day.
 */
async function answerCall(...answers: readonly string[]): Promise<void> {
  play.game.mgrGameTimer.setDayAndTime(play.game.mgrGameTimer.getCurDayIndex(), 20.9 * 3600);
  play.game.mgrGameTimer.tryEndToday();
  await play.appears('vMobileDialog/nodeCall', 60);
  await play.live({ seconds: 2 });
  await play.tap('vMobileDialog/nodeCall');
  for (const answer of answers) {
    await play.appears(`vChatDialog/${answer}`, 30);
    await play.tap(`vChatDialog/${answer}`);
  }
  // Some payments are followed by a story.
  await play.until('the end of the evening', () => play.shows('vPromptDialog') || play.shows('vStoryDialog'), 60);
  // The prompt comes only after the story has been read to its end, so the wait below would run
  // out without this.
  if (play.shows('vStoryDialog')) await readStory(play);
  await play.appears('vPromptDialog', 60);
}

it('a bill is mentioned nowhere before the call that announces it', async () => {
  // Spying once more gets hold of the spy set up before the test, and restoring it brings back the
  // real `hasCome`. Here the call itself has to make the bill known.
  hearsAtOnce(play).mockRestore();
  const { mgrGameTimer, mgrTask } = play.game;
  mgrGameTimer.setDayAndTime(EVENING - 3, 7 * 3600);
  mgrTask.tryResetRunningState();
  await play.appears('vMobileDialog/nodeCall', 60);
  const told = () => [mgrTask.tellNearBill(), mgrTask.tellDebts(), mgrTask.tellRisk(300)];
  // By now the bill is on record for day 82, which is today + 3, so `hasHeardOf` holds it back.
  // The texts are read before the tap and once more after it, to show that the call makes the
  // difference.
  const before = told();
  await play.live({ seconds: 2 });
  await play.tap('vMobileDialog/nodeCall');
  await play.appears('vChatDialog', 10);
  expect([before, told()]).toEqual([
    ['', '', ''],
    [expect.stringContaining('牙套4000块'), expect.stringContaining('牙套4000块'), expect.stringContaining('多干')],
  ]);
});

it('a bill is announced three days ahead, stands on the task card, and is paid on its evening', async () => {
  const { mgrTask } = play.game;
  // Day 78 is one day too early: a bill for day 82 can be announced from 82 - 3 = 79 on.
  wake(EVENING - 4);
  expect(mgrTask.getDebts()).toEqual([]);
  wake(EVENING - 3);
  expect(mgrTask.tellDebts()).toBe('第82天晚上牙套4000块，还差2000块\n小满的新牙长斜了，陆医生给他做牙套。\n凑不齐能求宽限七天，头一回多还一成');
  await play.until('the doctor calls', () => play.dialogs().includes('vMobileDialog'), 30);
  await play.closeAll();
  // `DEBTDAYS` is about the aunt's debts only, and none is left. `OWES` counts the bill.
  expect(play.game.GameProxy.isOffered({ id: 1, name: '', Condition: 'DEBTDAYS>90&&OWES==1', effects: [] })).toBe(true);
  // The text of a wish says how much would be missing for the bill after buying it.
  expect(mgrTask.tellProgress('买条项链，%short1600')).toBe('买条项链，1600块，买了，牙套会差3600块');
  // 2000 - 1600 leaves 400, and 4000 - 400 = 3600.
  expect(mgrTask.tellRisk(1600)).toBe('买了，牙套会差3600块。');
  // The open bill sets `bAsked` in `announceBills`, so no other bill or size is picked this
  // morning and the date stays at 82.
  wake(EVENING - 1);
  play.gold = 4100;
  expect(mgrTask.coming().says, 'what was announced stays, whatever he earns').toBe('明晚牙套4000块，已经够了');
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  play.game.mgrPlot.settle();
  await play.closeAll();
  await play.step(4);
  const line = linesOnCard(play).coming!;
  const wishes = play.game.mgrPlot
    .getCard()
    .map((id) => mgrTask.tellStep(id))
    .filter((says) => says.includes('会差'));
  // 4100 covers the bill, but after the necklace only 4100 - 1600 = 2500 would be left, which is
  // 1500 short of 4000.
  expect([line, wishes], 'beside it stands what he could have in its place, with its own price').toEqual([
    '明晚牙套4000块，已经够了',
    ['买条项链，1600块，心态+20，牙套会差1500块'],
  ]);
  // Leaves nothing else on the card: no more story steps today, and no suggested work.
  const { mgrPlot, mgrOptions } = play.game;
  const rests = [
    vi.spyOn(mgrTask, 'tellNextDay').mockReturnValue('明天：到白马村班车站'),
    vi.spyOn(mgrPlot, 'isLine').mockReturnValue(false),
    vi.spyOn(mgrOptions, 'tellBestPaid').mockReturnValue(''),
    vi.spyOn(mgrOptions, 'tellFirstWork').mockReturnValue(''),
  ];
  play.game.mgrGameTimer.setDayAndTime(EVENING - 1, 17.2 * 3600);
  await play.step(4);
  expect(play.texts(), 'and below it, from the evening on, when her own story comes back').toEqual(
    expect.arrayContaining([line, '明天：到白马村班车站']),
  );
  for (const rest of rests) rest.mockRestore();
  await play.tap(line);
  // A tap on the card's line opens the list with the details already unfolded. The sentence about
  // seven days of grace, which was there on day 79, is gone because 4100 is enough.
  expect([play.dialogs(), play.view('vTaskDialog').labelDebt.string]).toEqual([
    ['vTaskDialog'],
    '第82天晚上牙套4000块，已经够了\n小满的新牙长斜了，陆医生给他做牙套。',
  ]);
  play.closeAll();
  // The list shows the tasks first, and the details about money after a tap.
  await play.open('vTaskDialog');
  const { labelDebt } = play.view('vTaskDialog');
  expect(labelDebt.string).toBe('第82天晚上牙套4000块，已经够了');
  await play.tap('vTaskDialog/buttonDebt');
  expect(labelDebt.string).toContain('陆医生给他做牙套');
  await play.live({ seconds: 0.5 });
  // The unfolded text must not stick out of its box at the top or the bottom. If it does, the
  // message gives both heights.
  const [told, box] = [labelDebt.node.worldBounds, play.view('vTaskDialog').nodeDebt.worldBounds];
  expect(told.y >= box.y && told.y + told.height <= box.y + box.height, `${told.height} in ${box.height}`).toBe(true);
  play.closeAll();
  wake(EVENING);
  await answerCall('这就给', 'buttonSure');
  expect([play.gold, mgrTask.getDebts()]).toEqual([4100 - SUM, []]);
  // A paid bill stays on record, so its `day` is in `known` and it isn't announced again.
  wake(EVENING + 1);
  expect(mgrTask.getDebts()).toEqual([]);
});

it('an expensive purchase names the missing sum, and asks first if it would take money needed for a bill', async () => {
  const { mgrTask, mgrBag, GameProxy } = play.game;
  wake(EVENING - 3);
  // Found by its name, so the test doesn't depend on the option's id.
  const gauge = Object.values(play.table('fix_NPC_option_db')).find(({ name }) => name === '给诊所添血压计')!;
  // With 2000 she can't even pay for the gauge, so both sums are added up: 2600 + 4000 - 2000 =
  // 4600.
  expect([GameProxy.tellOption(gauge), mgrTask.tellProgress('给诊所添血压计，%short2600')]).toEqual([
    '给诊所添血压计[2600块]\n连牙套还差4600块',
    '给诊所添血压计，2600块，连牙套还差4600块',
  ]);
  // Sets the purse, tries to buy the gauge and returns the question that appears. The prompt stays
  // open for the tap that follows.
  const asked = async (gold: number) => {
    play.gold = gold;
    await play.closeAll();
    GameProxy.tryUseOption(gauge, 'NPCYiSheng');
    await play.appears('vPromptDialog/button2', 5);
    return play.view('vPromptDialog').labelContent.string;
  };
  expect(await asked(HAS)).toMatch(/健康\+20。\n连牙套还差4600块$/);
  await play.tap('vPromptDialog/先攒着');
  // Now the gauge itself is affordable, so only the bill falls short: 4100 - 2600 = 1500, and 4000
  // - 1500 = 2500.
  expect(await asked(4100)).toContain('拿出2600块就差2500块');
  expect(GameProxy.tellOption(gauge), 'and so does its button').toBe('给诊所添血压计[2600块]\n买了，牙套会差2500块');
  await play.tap('vPromptDialog/买下');
  // The id of the bought item is taken from the option's first `items` effect.
  expect([play.gold, mgrBag.getItemAmount(gauge.effects.flatMap((effect) => (effect.do === 'items' ? effect.list : []))[0]![0])]).toEqual([1500, 1]);
});

it('a bill is just as large if the money is in the bank, and a tap on its line leads to the bank', async () => {
  const { mgrBank, mgrTask } = play.game;
  mgrBank.openAccount();
  mgrBank.deposit(HAS);
  wake(EVENING - 3);
  // The purse is empty, but `canPay` reads the total assets and not the purse.
  expect([play.gold, mgrTask.getDebts()]).toMatchObject([0, [{ amount: SUM }]]);
  // Purse and bank now hold 2000 each. Together they make up the 4000, so the line sends her to
  // the bank instead of to work.
  play.gold = SUM - HAS;
  expect(mgrTask.coming().says).toBe('第82天牙套4000块，还差2000块，去银行取');
  // Replaced by a stub that only counts, so the test ends at the closed list and not on the way to
  // the bank.
  const leads = vi.spyOn(mgrTask, 'leadToBank').mockReturnValue();
  await play.closeAll();
  await play.open('vTaskDialog');
  await play.tap('vTaskDialog/buttonDebt');
  expect([leads.mock.calls.length, play.dialogs()]).toEqual([1, []]);
});

it('a bill is no larger after the player has withdrawn money from the bank', () => {
  const { mgrBank, mgrTask } = play.game;
  mgrBank.openAccount();
  mgrBank.deposit(HAS);
  // Purse and bank are as they were at the start. Only a withdrawal booked as income could change
  // what `cameIn` finds for day 78.
  mgrBank.withdraw(HAS);
  wake(EVENING - 3);
  expect(mgrTask.getDebts()).toMatchObject([{ amount: SUM }]);
});

it('a bill is no larger after the player has sold jade and spent the money', () => {
  const { mgrHouseBuy, mgrTask } = play.game;
  // Day 78 now has 600 + 9000 = 9600, but the usual day is still 600, so it counts as 1.5 * 600 =
  // 900. The four days come to 2700 instead of 11,400.
  mgrHouseBuy.addDailyIncome(9000);
  mgrHouseBuy.addDailyExpend(9000);
  wake(EVENING - 3);
  expect(mgrTask.getDebts()).toMatchObject([{ amount: SUM }]);
});

it('braces that were already paid, earlier and for less, are not asked for again', () => {
  const { mgrTask, mgrGameTimer } = play.game;
  // The same braces in a smaller size. `announceBills` collects the `day` of each size on record,
  // so one paid size rules out the others.
  const fewer = BRACES - 300;
  mgrGameTimer.getData<TaskRecord>('mgrTask')!.bills[fewer] = EVENING - 9;
  mgrTask.finishBaseTask(fewer);
  wake(EVENING - 3);
  expect(mgrTask.getDebts()).toEqual([]);
});

it('a player without enough money for a bill pays a tenth more a week later, and the story goes on', async () => {
  const { mgrTask } = play.game;
  wake(EVENING - 3);
  wake(EVENING);
  play.gold = 500;
  await answerCall('等七天，多还一成');
  // A tenth of 4000 is 400, and seven days after day 82 is day 89.
  expect(mgrTask.getDebts()).toMatchObject([{ amount: 4400, day: EVENING + 7 }]);
  expect(mgrTask.getMainTaskRuningState()).toBe(1);
  await play.tap('vPromptDialog/确定');
  await play.until('the morning', () => play.game.mgrGameTimer.getCurDayIndex() === EVENING + 1 && play.dialogs().length === 0, 120);
  // Day 86 is three days before the new date, just like the morning of an announcement. A call on
  // this day would be the mistake to catch.
  wake(EVENING + 4);
  await play.live({ seconds: 30 });
  expect(play.dialogs(), 'nobody tells of it once more, for the old price').not.toContain('vMobileDialog');
  wake(EVENING + 7);
  play.gold = 5000;
  await answerCall('这就给', 'buttonSure');
  expect([play.gold, mgrTask.isBaseTaskFinised(BRACES)]).toEqual([5000 - 4400, true]);
});

it('no bill is asked for late, together with another one, or less than three days ahead', () => {
  const { mgrTask } = play.game;
  const owed = () => mgrTask.getDebts().map(({ title, day }) => [title, day]);
  // On day 82 the braces are no longer new, because `announceBills` wants a day later than today.
  wake(EVENING);
  const behind = owed();
  wake(EVENING + 9);
  const late = owed();
  // While something else has to be paid first the bill waits, and is then announced again.
  const { getTaskState } = play.game.mgrPlot;
  play.game.mgrPlot.getTaskState = () => 2;
  // On day 94 the waiting bill is put off to 94 + 3 = 97. That date still stands on day 96; a bill
  // announced afresh would be due on day 99.
  wake(EVENING + 12);
  const meanwhile = owed();
  play.game.mgrPlot.getTaskState = getTaskState;
  wake(EVENING + 14);
  expect({ behind, late, meanwhile, anew: owed() }).toEqual({ behind: [], late: [['出游费', 94]], meanwhile: [], anew: [['出游费', 97]] });
});

it('after the flood there are other bills, and those for the flooded rooms are dropped', async () => {
  const his = await newGame({ slot: 1, day: 110, hour: 9, gold: 0 });
  hearsAtOnce(his);
  const { mgrTask, mgrHouseBuy, mgrCataclysm2 } = his.game;
  for (const { baseTaskId } of sonDebts) mgrTask.finishBaseTask(baseTaskId);
  mgrHouseBuy.enterFirstPhase();
  mgrHouseBuy.isSisterComed = () => true;
  mgrTask.tryResetRunningState();
  const tell = () => mgrTask.tellDebts().split('\n')[0];
  const dry = tell();
  // Kept for the end of the test, because the desk stays on record after the flood.
  const [desk] = mgrTask.announced();
  mgrCataclysm2.setNewStartDay();
  mgrTask.tryResetRunningState();
  const firstMorning = tell();
  his.game.mgrGameTimer.setDayAndTime(122, 9 * 3600);
  mgrTask.tryResetRunningState();
  // In the first days after the flood there are no bills.
  expect([dry, firstMorning, tell()]).toEqual(['第113天晚上书桌1000块，还差1000块', '', '第125天晚上药费1800块，还差1800块']);
  // An open bill would block the next announcement, so the medicine is settled before the jump to
  // day 165.
  for (const { baseTaskId } of mgrTask.getDebts()) mgrTask.finishBaseTask(baseTaskId);
  his.game.mgrGameTimer.setDayAndTime(165, 9 * 3600);
  mgrTask.tryResetRunningState();
  // Each morning the unpaid desk is put off to today + 3, so its date alone would say 3 days.
  // `daysUntilBill` asks `isOwed` first and returns `NEVER`, and `announceBills` doesn't let such
  // a bill hold up the awning.
  expect(
    [mgrTask.daysUntilBill(desk!) === 3, tell()],
    'the desk that nobody needs any more is neither announced each morning nor waited for',
  ).toEqual([false, '第168天晚上凉棚1600块，还差1600块']);
});

it('a player who has learnt some trades reads on the task card what pays best now, and is led there', async () => {
  const his = await newGame({ slot: 1, day: 110, hour: 9, gold: 0 });
  hearsAtOnce(his);
  const { mgrTask, mgrHouseBuy, mgrCataclysm, mgrCataclysm2, mgrContracter } = his.game;
  // Story steps, stories and the contractor are switched off, so that they don't compete with the
  // line about work.
  Object.assign(his.game.mgrPlot, { isSeriesTaskCanStart: () => false });
  Object.assign(his.game.mgrStory, { playStory: () => null });
  mgrContracter.canLeadNow = () => false;
  for (const { baseTaskId } of sonDebts) mgrTask.finishBaseTask(baseTaskId);
  mgrHouseBuy.enterFirstPhase();
  mgrCataclysm2.setNewStartDay();
  mgrCataclysm._debugEnterStage(3);
  mgrTask.tryResetRunningState();
  his.closeAll();
  await his.live({ seconds: 2 });
  // A second round, for windows that open during the first two seconds.
  his.closeAll();
  await his.live({ seconds: 2 });
  expect(linesOnCard(his).work).toMatch(/^清洁街道，每小时60到150元$/);
  await his.tap(his.view('vHud').labelEarn.string);
  expect(his.tips.at(-1)).toContain('清洁街道');
  const offered = Object.values(his.table('fix_NPC_option_db')).filter(({ name }) => ['清洁街道', '重建永兴', '我来搬砖'].includes(name));
  // Of the three jobs on offer, the building has to mark the same one that the card names.
  const marked = () => his.game.mgrPlot.getMeant('BuildingConvenienceCenter', offered);
  expect(marked()).toMatchObject({ name: '清洁街道' });
});

it('the story after a payment is still shown if the game was closed right after paying', async () => {
  const [CALL, HOUSE] = [30_000_540, 606_201_540];
  const { mgrPlot, mgrTask, mgrGameTimer } = play.game;
  mgrTask.resetBaseTaskId(HOUSE);
  mgrGameTimer.getData<TaskRecord>('mgrTask')!.mainTaskPoltId = CALL;
  // Every step but the payment counts as finished, which leaves the payment as the one thing to
  // do.
  mgrPlot.isTaskFinished = (id) => id !== CALL;
  mgrTask.unlockBaskTaskId(HOUSE);
  play.gold = 30_000;
  // These are the steps of `answerCall`, written out because that function would also read the
  // story. Here the game has to close right after the last tap.
  mgrGameTimer.setDayAndTime(EVENING, 20.9 * 3600);
  mgrGameTimer.tryEndToday();
  await play.appears('vMobileDialog/nodeCall', 60);
  await play.live({ seconds: 2 });
  await play.tap('vMobileDialog/nodeCall');
  for (const button of ['这就给', 'buttonSure']) {
    await play.appears(`vChatDialog/${button}`, 30);
    await play.tap(`vChatDialog/${button}`);
  }
  // Starts again from what the closed game had stored, so the story can only come back if the save
  // knows that it is still untold.
  const again = await newGame({ storage: closePage(play) });
  await again.tap('buttonContinue2');
  await again.until('what they say to it', () => again.texts().some((line) => line.includes('炮仗还在耳朵里响')), 60);
  await readStory(again);
  await again.appears('vPromptDialog', 60);
  // 30,000 - 6000 = 24,000 was paid once and not again after the restart, and no story is left to
  // tell.
  expect([again.gold, again.game.mgrTask.untold]).toEqual([6000, 0]);
}, 60_000);

it('a bill waits while the next step of the story is a payment', async () => {
  const [CALL, HOUSE] = [30_000_540, 606_201_540];
  const { mgrPlot, mgrTask, mgrGameTimer, mgrDay } = play.game;
  wake(EVENING - 3);
  wake(EVENING);
  expect(mgrDay.isQuietDay()).toBe(false);
  // Reopens the house payment on the very evening on which the braces are due.
  mgrTask.resetBaseTaskId(HOUSE);
  mgrPlot.isTaskFinished = (id) => id !== CALL;
  mgrGameTimer.getData<TaskRecord>('mgrTask')!.mainTaskPoltId = CALL;
  mgrTask.unlockBaskTaskId(HOUSE);
  play.gold = 30_000;
  await answerCall('这就给', 'buttonSure');
  // The 6000 left would cover the braces at 4000, so they are open because they wait, not for lack
  // of money.
  expect({ gold: play.gold, house: mgrTask.isBaseTaskFinised(HOUSE), braces: mgrTask.isBaseTaskFinised(BRACES) }).toEqual({
    gold: 6000,
    house: true,
    braces: false,
  });
});

it('小满 goes on a paid trip two mornings later, and a neighbour speaks of it when he is back', () => {
  const [TO_THE_STATION, PAID] = [606_221_030, 94];
  const { mgrBrother, mgrTask, mgrGameTimer, GameProxy } = play.game;
  // Puts the paid bill straight into the record, which spares the test the announcement and the
  // evening call.
  mgrGameTimer.getData<TaskRecord>('mgrTask')!.bills[TO_THE_STATION] = PAID;
  mgrTask.finishBaseTask(TO_THE_STATION);
  const isTold = () => GameProxy.isOffered({ id: 1, name: '', Condition: `TRIPBACK(${TO_THE_STATION})==1`, effects: [] });
  // `tripNow` counts `day` as today - 94 - 2 + 1, so days 95 to 98 give 0 to 3. On 0 he is about
  // to leave, on 1 he is away, on 2 he is back and talked about, and 3 is past the end.
  const days = [1, 2, 3, 4].map((after) => {
    mgrGameTimer.setDayAndTime(PAID + after, 17 * 3600);
    return [mgrBrother.whereIs(), mgrBrother.tellLeft().slice(0, 9), isTold()];
  });
  expect(days).toEqual([
    ['withHer', '小满跟全班坐大巴走', false],
    ['onTrip', '', false],
    ['withHer', expect.anything(), true],
    ['withHer', expect.anything(), false],
  ]);
});

it('once all single bills are over, the yearly bills come in turn, at least twelve days apart', async () => {
  const his = await newGame({ slot: 1, day: 160, hour: 9, gold: 20_000 });
  const { mgrGameTimer, mgrTask } = his.game;
  // A family debt has no `title`, and one that is open makes `nextAgain` return nothing.
  mgrTask.tryResetRunningState();
  expect(mgrTask.announced(), 'nobody pays for lamps who still owes for his father').toEqual([]);
  for (const { baseTaskId } of sonDebts) mgrTask.finishBaseTask(baseTaskId);
  const asked: [day: number, title: string][] = [];
  for (let day = 161; day < 161 + 365; day++) {
    mgrGameTimer.setDayAndTime(day, 9 * 3600);
    mgrTask.tryResetRunningState();
    const [bill, ...others] = mgrTask.getDebts();
    expect(others).toEqual([]);
    // Bills are paid on their due day only. Until then the bill stays open, and the check above
    // makes sure that no second one joins it.
    if (bill?.day !== day) continue;
    asked.push([day, bill.title!]);
    expect(bill.bGrown, 'who has asked for time is forgiven by the next year').toBe(false);
    // Marks the bill as one for which time was asked. Only then does the check of `bGrown` mean
    // something when the same bill returns: `forget` has to have reset the grace as well.
    mgrTask.unlockBaskTaskId(bill.baseTaskId + 5);
    mgrTask.finishBaseTask(bill.baseTaskId + 5);
    mgrTask.finishBaseTask(bill.baseTaskId);
  }
  // Days since the bill with the same title was last due. The first of its kind is measured from
  // day 0 and so passes easily.
  const sinceLast = asked.map(([day, title], i) => day - (asked.slice(0, i).findLast((other) => other[1] === title)?.[0] ?? 0));
  // 31 is the most that fits: the first is due on 161 + 3 = 164, then one every 12 days up to 164
  // + 30 * 12 = 524, and the loop ends with day 525. So no turn was left out.
  expect([asked.length, Math.min(...sinceLast) >= 60]).toEqual([31, true]);
  const coldDays = asked.filter(([, title]) => title === '炉子煤').map(([day]) => day % 365);
  // Coal may fall due only outside days 59 to 304 of the year. The length is checked too, because
  // an empty list would pass without proving anything.
  expect([coldDays.length > 0, coldDays.filter((day) => day >= 59 && day < 305)]).toEqual([true, []]);
});
