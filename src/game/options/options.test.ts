/*
 * Uses options in a headless game and checks what they cost, when they are offered again and to
 * which work a player is led. `beforeEach` puts a new game into the shared `play`, at nine o'clock
 * with 20 coins; a test that needs another start makes its own game. The tests set clock, purse
 * and position by hand, use a row of the tables or one written in place, and read the outcome from
 * the bag, the clock, the last tip or the dialogs. After a reopening `play` holds another game, so
 * the helpers look it up at every call.
 */
import { beforeEach, expect, it } from 'vitest';
import type { PlotMainTaskRow } from '@/game/story/rows';
import { newGame } from '@/headless';
import { E_JOB_ID } from '@/zvframework/Const';
import { closePage, reopen } from '../../../test/closedPage';
import { bringUp, readStory } from '../../../test/readStory';
import type { Effect, OptionRow } from './rows';

type Play = Awaited<ReturnType<typeof newGame>>;

let play: Play;
beforeEach(async () => {
  play = await newGame({ slot: 1, hour: 9, gold: 20 });
});
/**
 * Item 2 is the money: 20 coins less a price of 16 read as 4 here. It is a function, because a
 * value taken once would be stale after the next purchase or reopening.
 */
const gold = () => play.game.mgrBag.getItemAmount(2);

it('an option is paid, feeds the player and takes its time, but not without money', () => {
  const { GameProxy, mgrGameTimer } = play.game;
  const full = play.body.full;
  GameProxy.useOption({ id: 1, name: '吃', needCoin: 16, fullNum: 10, needMins: 30 });
  // Hours are compared in rounded tenths: nine o'clock plus 30 minutes is 9.5, thus 95, and a few
  // seconds more on the clock don't matter.
  expect({ gold: gold(), fed: play.body.full > full, tenthsOfHour: Math.round(mgrGameTimer.getHour() * 10) }).toEqual({
    gold: 4,
    fed: true,
    tenthsOfHour: 95,
  });
  // The 4 coins left don't cover 16, so the second meal is refused with a tip and the purse stays
  // as it was.
  GameProxy.useOption({ id: 1, name: '吃', needCoin: 16 });
  expect([gold(), play.tips.at(-1)]).toEqual([4, '没有钱了']);
});

// The wait lasts an hour unless the stall opens sooner: from 16:00 it ends at 17:00, but from
// 17:30 it stops at 18:00. The button has to name the shortened 30 minutes, too.
it.each([
  [16, 60, 17],
  [17.5, 30, 18],
])("waiting by the grill from %i o'clock takes %i minutes, at most until it opens", (hour, minutes, ends) => {
  const { GameProxy, mgrGameTimer } = play.game;
  // The clock takes seconds since midnight, so 17.5 becomes 63,000.
  mgrGameTimer.setDayAndTime(3, hour * 3600);
  const wait = play.table('fix_NPC_option_db')[503_001_335]!;
  expect(GameProxy.tellOption(wait)).toContain(`${minutes}分钟`);
  GameProxy.useOption(wait);
  // Two digits allow a difference below 0.005 hours, which is 18 seconds.
  expect(mgrGameTimer.getHour()).toBeCloseTo(ends, 2);
});

// Both ends of the working hours count as open: at 10 and at 19 the text starts with the pay at
// once. At 9.9 it names today's opening first, at 19.5 tomorrow's.
it.each([
  { hour: 9.9, opens: '今天10点开工，能坐着等 ' },
  { hour: 10, opens: '' },
  { hour: 19, opens: '' },
  { hour: 19.5, opens: '明早10点开工 ' },
])('the button of a job tells at $hour when work begins: "$opens"', ({ hour, opens }) => {
  const { GameProxy, mgrGameTimer } = play.game;
  mgrGameTimer.setDayAndTime(3, hour * 3600);
  const [, below] = GameProxy.tellOption(play.table('fix_NPC_option_db')[510_001_010]!).split('\n');
  // The `^` matters for the rows with an empty `opens`: it rules out a notice in front of the pay.
  expect(below).toMatch(new RegExp(`^${opens}每小时`));
});

// Work begins at ten, so 9.9 leaves 6 minutes and 7.5 leaves 2 hours 30 minutes. `waits` names the
// answer that passes the time. It is empty where sitting isn't offered: to a player whose `full`
// is 20 instead of the default 60, and in the evening, when the next opening is tomorrow.
it.each([
  { hour: 9.9, says: /^今天10点开工，还有6分钟。$/, answers: ['知道了', '等一会儿'], waits: '等一会儿' },
  { hour: 7.5, says: /^今天10点开工，还有2小时30分钟。\n旁边能坐。坐到开工，饱腹−\d+。$/, answers: ['坐着等', '去人才市场'], waits: '坐着等' },
  {
    hour: 7.5,
    full: 20,
    says: /^今天10点开工，还有2小时30分钟。\n等到那会儿就饿得干不动了，先吃点东西。$/,
    answers: ['知道了', '去人才市场'],
    waits: '',
  },
  { hour: 19.9, says: /^明早10点开工。$/, answers: ['知道了', '去人才市场'], waits: '' },
])('a player who comes for work at $hour reads when it opens, and may sit until then', async ({ hour, full = 60, says, answers, waits }) => {
  const { GameProxy, mgrGameTimer } = play.game;
  play.body.full = full;
  mgrGameTimer.setDayAndTime(3, hour * 3600);
  GameProxy.tryUseOption(play.table('fix_NPC_option_db')[510_001_010]!);
  await play.appears(`vPromptDialog/${answers[0]}`);
  await play.live({ seconds: 5 });
  const { labelContent, labelBtn1, labelBtn2 } = play.view('vPromptDialog');
  expect(labelContent.string).toMatch(says);
  expect([labelBtn1.string, labelBtn2.string]).toEqual(answers);
  if (waits) {
    await play.tap(`vPromptDialog/${waits}`);
    // One digit allows three minutes either way.
    expect(mgrGameTimer.getHour()).toBeCloseTo(10, 1);
    await play.settle();
    expect(play.dialogs(), 'and is asked to begin').toEqual(['vPlateStartDialog']);
  }
  play.closeAll();
});

it('an option that the bicycle VIP makes free costs nothing', () => {
  const { GameProxy, mgrGame } = play.game;
  const row = { id: 5, name: '借车', type: 9, needCoin: 5, effects: [] };
  GameProxy.useOption(row);
  // Replaced only after the first use, so one price is paid and one is waived: 20 less 5 is 15,
  // while two payments would leave 10.
  mgrGame.isBycycleVip = () => true;
  GameProxy.useOption(row);
  expect(gold()).toBe(15);
});

it('an option with one impossible effect takes nothing', () => {
  const { GameProxy } = play.game;
  // The player can't hand over the first item, so the option fails as a whole: the price of 5
  // isn't taken, the 100 coins aren't given, and there is a single tip.
  GameProxy.useOption({
    id: 2,
    name: '换',
    needCoin: 5,
    effects: [
      {
        do: 'items',
        list: [
          [104001001, -1],
          [2, 100],
        ],
      },
    ],
  });
  expect([gold(), play.tips.length]).toEqual([20, 1]);
});

it('an option that exists once a day is back on the next day', () => {
  const { GameProxy, mgrGameTimer } = play.game;
  const row = { id: 3, name: '坐', once: 'day', feelNum: 1, effects: [] } as const;
  // `as const` makes the empty list of `row` readonly, which `Effect[]` doesn't accept; hence a
  // new list for each call.
  const offered = () => GameProxy.isOffered({ ...row, effects: [] });
  GameProxy.useOption({ ...row, effects: [] });
  // Kept before the clock moves on, because `offered` answers for the current day.
  const after = offered();
  mgrGameTimer.setDayAndTime(2, 30_000);
  expect([after, offered()]).toEqual([false, true]);
});

it('a story cut off by closing the game is offered again, and gives its reward once', async () => {
  const [STORY, BUN] = [306_001_010, 104001002];
  const row: OptionRow = { id: 6, name: '听听', once: 'save', effects: [{ do: 'story', id: STORY, after: [{ do: 'items', list: [[BUN, 2]] }] }] };
  const seen: [boolean, number][] = [];
  // The first start is cut off after a second, the second reads the story to its end, and the
  // third finds the option used up.
  for (let start = 0; start < 3; start++) {
    if (start > 0) play = await reopen(closePage(play));
    const { GameProxy, mgrBag } = play.game;
    // Counted anew at each start, since the buns of the start before are still in the bag;
    // otherwise the last pair would show 2 instead of 0.
    const before = mgrBag.getItemAmount(BUN);
    if (GameProxy.isOffered(row)) GameProxy.useOption(row, 'NPCZhiyejieshaoren');
    if (start === 1) await readStory(play);
    else await play.live({ seconds: 1 });
    seen.push([GameProxy.isOffered(row), mgrBag.getItemAmount(BUN) - before]);
  }
  expect(seen).toEqual([
    [true, 0],
    [false, 2],
    [false, 0],
  ]);
});

// `arrive` waits until the effect has really happened. It is a function because this table is
// built before `beforeEach` has filled `play`, and because it has to look at the game that was
// reopened.
it.each<[what: string, effect: Effect, arrive: () => Promise<unknown>]>([
  ['a story', { do: 'story', id: 306_001_010 }, () => readStory(play)],
  ['a view', { do: 'open', view: 'vOddJobDialog', context: { jobId: E_JOB_ID.bathReception } }, () => play.appears('vOddJobDialog/figureRole', 10)],
  ['a ride', { do: 'ride', to: 'BuildingSubway' }, () => play.until('the arrival', () => !play.shows('vBycleDialog'), 30)],
])('%s costs money, time and the only try of the day once, and nothing if the game is closed before it', async (_what, effect, arrive) => {
  const row: OptionRow = { id: 8, name: '去', once: 'day', needCoin: 6, needMins: 90, effects: [effect] };
  // Whole hours are enough here: 90 minutes charged too soon would turn 9 into 10.5, which rounds
  // to 11.
  const state = () => [play.gold, Math.round(play.game.mgrGameTimer.getHour()), play.game.GameProxy.isOffered(row)];
  play.gold = 20;
  const before = state();
  play.game.GameProxy.useOption(row);
  // Closed right after the choice, before the arrival, so neither money nor time nor the try of
  // the day may be gone.
  play = await reopen(closePage(play));
  expect(state()).toEqual(before);
  play.closeAll();
  const hour = play.game.mgrGameTimer.getHour();
  play.game.GameProxy.useOption(row);
  // Chosen again before the first choice has arrived. This must not charge twice: 20 less 6 leaves
  // 14.
  play.game.GameProxy.useOption(row);
  await arrive();
  expect([play.gold, play.game.GameProxy.isOffered(row)]).toEqual([14, false]);
  // Zero digits allow half an hour either way, for time that passes until the arrival. A second
  // charge of 90 minutes would give 3 hours and fail.
  expect(play.game.mgrGameTimer.getHour() - hour).toBeCloseTo(1.5, 0);
});

it('a step that asks for an offer waits until the player has really had it', async () => {
  const [POT, SCHOOL] = [503_001_490, 512_009_090];
  // Starts the step whose `param` is the id of the offer, written as text, and returns a question
  // for its state. The question reads `play` when it is asked, so it also works after a reopening.
  const begin = (offer: number) => {
    const { id } = Object.values(play.table('base_task_db')).find(({ param }) => param === String(offer))!;
    play.game.mgrTask.unlockBaskTaskId(id);
    return () => play.game.mgrTask.isBaseTaskFinised(id);
  };
  const isFed = begin(SCHOOL);
  const isSeated = begin(POT);
  const use = (offer: number, tag: string) => play.game.GameProxy.tryUseOption(play.table('fix_NPC_option_db')[offer]!, tag);
  // Tried first with the 20 coins of the start, far below the 12,000 that the purchase takes
  // later. Neither this nor the declined question may finish the step.
  use(SCHOOL, 'BuildingSchool');
  play.closeAll();
  play.gold = 12_000;
  use(SCHOOL, 'BuildingSchool');
  await play.tap('vPromptDialog/先留着');
  expect(isFed()).toBe(false);
  use(SCHOOL, 'BuildingSchool');
  await play.tap('vPromptDialog/买下');
  expect([isFed(), gold()]).toEqual([true, 0]);

  // Sixteen coins are the exact price. Closing before the story is read leaves purse and step as
  // they were; reading it changes both together.
  play.gold = 16;
  use(POT, 'BuildingRestaurantChina');
  play = await reopen(closePage(play));
  expect([isSeated(), gold()]).toEqual([false, 16]);
  use(POT, 'BuildingRestaurantChina');
  await readStory(play);
  expect([isSeated(), gold()]).toEqual([true, 0]);
});

it('the mood from a repeated treat fades until it is refused, and is back the next day', () => {
  const { GameProxy, mgrGameTimer, mgrPlayerState, mgrOptions } = play.game;
  const row = { id: 4, name: '投币', needCoin: 2, feelNum: 5, fades: '腻了', effects: [] };
  mgrPlayerState.setStateByType(1, 50);
  const mood = () => play.body.feel;
  const joys = () =>
    [1, 2, 3, 4].map(() => {
      const before = mood();
      GameProxy.useOption(row);
      return mood() - before;
    });
  // Each use brings half of the one before, rounded down: 5, 2, 1, 0. The use that would bring
  // nothing is refused and free, so three payments of 2 leave 14. `joys` has to stand first,
  // because purse and tip are read after its four uses.
  expect({ joys: joys(), gold: gold(), tip: play.tips.at(-1) }).toEqual({ joys: [5, 2, 1, 0], gold: 14, tip: '腻了' });
  // Loading again on the same day must not bring the mood back: four more tries yield nothing and
  // cost nothing.
  mgrOptions.onLoad();
  expect([joys(), gold()]).toEqual([[0, 0, 0, 0], 14]);
  mgrGameTimer.setDayAndTime(2, 30_000);
  expect(joys()).toEqual([5, 2, 1, 0]);
});

it("each morning a newcomer is led to an odd job that they haven't done yet", () => {
  const { mgrOptions, mgrGameTimer, mgrJob } = play.game;
  mgrJob.setJobUsed(E_JOB_ID.moveBrick);
  const done: (number | undefined)[] = [];
  for (const day of [1, 2]) {
    mgrGameTimer.setDayAndTime(day, 9 * 3600);
    const { jobId } = mgrOptions.workToDo()!.row.work;
    mgrJob.finishedJob(jobId!, 20, 1);
    done.push(jobId);
  }
  mgrGameTimer.setDayAndTime(3, 9 * 3600);
  // Two different values also show that `jobId` wasn't undefined on both mornings.
  expect(done[0]).not.toBe(done[1]);
  expect(done).not.toContain(mgrOptions.workToDo()!.row.work.jobId);
});

it('a newcomer who has only carried bricks reads about other work, and is led to the first job named', async () => {
  const { mgrOptions, mgrGameTimer, mgrJob, mgrGame, mgrPlot, mgrTask } = play.game;
  // Asked at three moments: before any work, after the bricks and on the third day. Only the
  // middle one gives a text.
  const told = [mgrOptions.tellFirstWork()];
  mgrJob.setJobUsed(E_JOB_ID.moveBrick);
  told.push(mgrOptions.tellFirstWork());
  mgrPlot.unlockNewTaskId(mgrTask.getMainTaskPoltTaskId());
  await play.live({ seconds: 3 });
  play.closeAll();
  await play.step(1);
  // Kept now, because the clock is set to the third day further down and the advice may be another
  // one then.
  const { tag, row } = mgrOptions.workToDo()!;
  // The button is found by the label it shows at the moment, so the test doesn't depend on the
  // wording.
  await play.tap(play.view('vHud').labelEarn.string);
  const goal = play.world.role!.target;
  expect(play.tips.at(-1), 'why he is sent to what brings less').toMatch(/试试合不合适$/);
  mgrGameTimer.setDayAndTime(3, 9 * 3600);
  told.push(mgrOptions.tellFirstWork());
  // The lookaheads accept the three jobs in whatever order, but the last line has to be the pay.
  expect(told).toEqual(['', expect.stringMatching(/^(?=.*网吧)(?=.*澡堂)(?=.*发传单).*\n每小时约20元$/), '']);
  // The first two characters of the text belong to the job named first, and the row to which the
  // player is led has to contain them.
  expect([goal, row.name]).toEqual([mgrGame.getWayTo(tag), expect.stringContaining(told[1]!.slice(0, 2))]);
});

it('the job that is named first stays the first until the player has done it', () => {
  const { mgrGame, mgrJob, mgrOptions } = play.game;
  mgrJob.setJobUsed(E_JOB_ID.moveBrick);
  const doors = ['BuildingInternetBar', 'BuildingBath', 'BuildingTalentMarket'];
  // Puts the player at a door and returns the job named first together with the place to which the
  // lead goes, so that text and lead are checked against each other.
  const firstAt = (door: string) => {
    mgrGame.getRolePos = () => mgrGame.getPathPointData(door)!;
    return [mgrOptions.tellFirstWork().split('、')[0]!, mgrOptions.workToDo()!.tag];
  };
  // The nearest door makes no difference: the internet bar comes first even for a player at the
  // bath. Only after its timed work has been used does the bath move up.
  expect(doors.map(firstAt)).toEqual(doors.map(() => ['网吧', 'BuildingInternetBar']));
  for (const row of mgrOptions.timedOf('BuildingInternetBar')) mgrOptions.use(row);
  expect(firstAt('BuildingBath')).toEqual(['澡堂', 'BuildingBath']);
});

it('the barbecue stall is named as work when it opens, unless the way there is too long', () => {
  const { mgrOptions, mgrGame, mgrGameTimer } = play.game;
  const market = mgrGame.getPathPointData('BuildingNightMarket')!;
  const far = mgrGame.getPathPointData('BuildingHarbour')!;
  // Gives the name of the work for a player at `from`, or undefined if there is none. From the
  // harbour the stall is named at 18.1 but no longer at 20.8, when it is still named to a player
  // at the market.
  const named = (hour: number, from: { x: number; y: number }) => {
    mgrGame.getRolePos = () => from;
    mgrGameTimer.setDayAndTime(110, hour * 3600);
    return mgrOptions.workToDo()?.row.name;
  };
  expect([named(18.1, far), named(20.8, far), named(20.8, market)]).toEqual(['摆烧烤摊', undefined, '摆烧烤摊']);
});

it('a beginner is led to odd jobs, then to the bricks, and later to the best-paid work', () => {
  const [MORE_WORK, SITE_EXAM] = [206_004_940, 1];
  const { mgrOptions, mgrGame, mgrGameTimer, mgrPlot, mgrContracter } = play.game;
  const gate = mgrGame.getPathPointData('BuildingConstrabutionSite')!;
  mgrGame.getRolePos = () => gate;
  const isAtGate = () => mgrOptions.workToDo()?.place.x === gate.x;
  const before = isAtGate();
  // Uses the timed work at three doors. Until then odd jobs come before the bricks, hence false
  // first and true afterwards.
  for (const door of ['BuildingTalentMarket', 'BuildingBath', 'BuildingInternetBar']) for (const row of mgrOptions.timedOf(door)) mgrOptions.use(row);
  expect([before, isAtGate()]).toEqual([false, true]);
  mgrGameTimer.setDayAndTime(70, 9 * 3600);
  mgrPlot.unlockNewTaskId(MORE_WORK);
  mgrPlot.leadToTask(MORE_WORK);
  expect([mgrOptions.workToDo()?.tag, play.tips.at(-1)]).toEqual(['BuildingMaterialsFactory', '去建材厂：进车间']);
  // With three workers and the money for bricks, leading them pays more.
  mgrContracter.finishTest(SITE_EXAM);
  for (const id of [1, 3, 4]) mgrContracter.invitedWorker(id);
  // 300 coins are the boundary: with 299 the workshop still wins. The purse keeps the 300 of the
  // last round, which the cases below need.
  const sent = [299, 300].map((gold) => {
    play.gold = gold;
    mgrPlot.leadToTask(MORE_WORK);
    return play.tips.at(-1);
  });
  expect(sent).toEqual(['去建材厂：进车间', '去人才市场带队']);
  // From the harbour the player would come after three, when no shift begins any more.
  const [far, near] = ['BuildingHarbour', 'BuildingTalentMarket'].map((tag) => {
    const { x, y } = mgrGame.getPathPointData(tag)!;
    return { x: x + 100, y };
  });
  // Returns whether the tip and the text name leading the workers. Both answer the same question,
  // so the halves of each pair have to agree.
  const sentAt = (hour: number, from: typeof gate) => {
    mgrGame.getRolePos = () => from;
    mgrGameTimer.setDayAndTime(70, hour * 3600);
    mgrPlot.leadToTask(MORE_WORK);
    return [play.tips.at(-1) === '去人才市场带队', mgrOptions.tellBestPaid().startsWith('带队搬砖')];
  };
  // At noon even the way from the harbour is short enough. At 14.9, six minutes before three, only
  // the player beside the market arrives in time.
  expect([sentAt(12, far!), sentAt(14.9, far!), sentAt(14.9, near!)]).toEqual([
    [true, true],
    [false, false],
    [true, true],
  ]);
});

it("a player who saves a large sum is led to the agency's board if it lists the best work, or else to that work", () => {
  const SAVES = 20_516;
  const { mgrGame, mgrGameTimer, mgrPlot } = play.game;
  // One position for all rows, so that only day and hour make the difference.
  mgrGame.getRolePos = () => mgrGame.getWayTo('BuildingHotel')!;
  mgrPlot.unlockNewTaskId(SAVES);
  const led = [
    [60, 12],
    // The barbecue stall opens at six.
    [60, 16],
    [60, 18.7],
    [60, 20.1],
    [8, 18.7],
    [8, 19.9],
  ].map(([day, hour]) => {
    mgrGameTimer.setDayAndTime(day!, hour! * 3600);
    mgrPlot.leadToTask(SAVES);
    return play.tips.at(-1);
  });
  const [BOARD, GRILL] = ['去人才市场，看看招工栏', '去老街夜市：摆烧烤摊'];
  // On day 60 the stall replaces the board once it is open. On day 8 it isn't suggested at all,
  // and at 19.9 the player is sent straight to the leaflets.
  expect(led).toEqual([BOARD, BOARD, GRILL, GRILL, BOARD, '去人才市场：发传单']);
});

it('the best work is what earns most in a day, even if it opens later; selling felled logs comes first', async () => {
  const [AXE, LOG, WORKSHOPS] = [10_040, 10_200, 520_001_020];
  const work = play.table('fix_NPC_option_db')[WORKSHOPS]!.work!;
  const { mgrOptions, mgrGame, mgrGameTimer, mgrTask, mgrBag } = play.game;
  const gate = mgrGame.getPathPointData('BuildingMaterialsFactory')!;
  mgrGame.getRolePos = () => gate;
  mgrBag.addItemAmount(AXE, 1, '');
  // Sets the opening to ten whatever the table says, so that the hours below lie three hours
  // before it, one hour before it and one hour after it.
  play.changeRow('fix_NPC_option_db', WORKSHOPS, { work: { ...work, from: 10 } });
  const bestAt = (hour: number) => {
    mgrGameTimer.setDayAndTime(70, hour * 3600);
    return mgrOptions.tellBestPaid();
  };
  // At 7 felling is named. At 9 the workshop wins although it is still closed, and the text then
  // includes its opening hour; at 11 that part is dropped.
  expect([7, 9, 11].map(bestAt)).toEqual(['伐木卖给木材场，每小时40到65元', '建材厂车间，10点开工，每小时50到85元', '建材厂车间，每小时50到85元']);
  mgrBag.addItemAmount(LOG, 11, '');
  const kept = mgrOptions.tellBestPaid();
  // Logs in the bag don't change the advice until this message has been sent. Then the 11 logs are
  // offered for 66, which is 6 each.
  mgrTask.commitData('MSG_ENTER_FELLING_PLACE', 1);
  expect([kept, mgrOptions.tellBestPaid()]).toEqual(['建材厂车间，每小时50到85元', '木头卖给木材场，66块']);
  // The phone shows the best work all day long, not only until it is first unlocked.
  await play.open('vPhoneDialog');
  play.closeAll();
  await play.open('vPhoneDialog');
  await play.tap('vPhoneMessageCard/今天的活');
  expect(play.tips.at(-1)).toBe('去木材场卖木头');
  mgrBag.addItemAmount(LOG, -11, '');
  expect(mgrOptions.tellBestPaid()).toMatch(/^建材厂车间，每小时/);
});

it('a player who needs money soon is led to work with certain pay, and one with enough money to new work', async () => {
  // This `play` hides the shared one for the whole test, also where `gold` is set below.
  const play = await newGame({ slot: 1, day: 6, hour: 8, gold: 700 });
  const { mgrGameTimer, mgrHouseBuy, mgrJob, mgrOptions } = play.game;
  mgrHouseBuy.tryEnterNextDay();
  const ledTo = (hour: number) => {
    mgrGameTimer.setDayAndTime(6, hour * 3600);
    return mgrOptions.workToDo()?.row.name;
  };
  expect([8, 9.8, 14, 19.4].map(ledTo)).toEqual(['我来搬砖', '跑堂打工', '跑堂打工', '看网吧']);
  // The bricks have now brought 80 and waiting at tables 50, so the advice for 14 o'clock turns
  // from the tables to the bricks.
  mgrJob.finishedJob(E_JOB_ID.moveBrick, 80, 2);
  mgrJob.finishedJob(E_JOB_ID.waiter, 50, 2);
  expect(ledTo(14), 'what has brought him more').toBe('我来搬砖');
  play.gold = 1000;
  expect(['我来搬砖', '跑堂打工']).not.toContain(ledTo(14));
});

it('after the first paid debt the player reads which work pays best now', async () => {
  const play = await newGame({ slot: 2, day: 7, hour: 11, gold: 18 });
  const { mgrOptions, mgrTask } = play.game;
  const before = mgrOptions.tellBestPaid();
  // Replaces the method on this one manager. Hour and purse stay the same, so the new text comes
  // from the paid debt alone.
  Object.assign(mgrTask, { countPaidDebts: () => 1 });
  expect([before, mgrOptions.tellBestPaid(), mgrOptions.bestPaid()?.row.name]).toEqual(['', expect.stringMatching(/^跑堂.*，每小时/), '跑堂打工']);
});

it('beside the best-paid work, the text names another job that the player knows and that pays as well', async () => {
  const { game } = await newGame({ slot: 2, day: 6, hour: 8, gold: 360 });
  const { mgrJob, mgrOptions, mgrGameTimer } = game;
  // The same sum is asked for four times while the game changes in between, so each answer is
  // stored before the next change.
  const says = [mgrOptions.tellToday(190)];
  mgrJob.setJobUsed(E_JOB_ID.waiter);
  says.push(mgrOptions.tellToday(190));
  mgrJob.finishedJob(E_JOB_ID.moveBrick, 120, 2);
  says.push(mgrOptions.tellToday(190));
  mgrGameTimer.setDayAndTime(6, 18 * 3600);
  // Waiting at tables joins the text once it is known, and drops out when the bricks have brought
  // 120 and 2 shifts are enough. At 18 o'clock the text gives what can still be earned by the
  // evening instead of a number of shifts.
  expect([...says, mgrOptions.tellToday(190)]).toEqual([
    '搬砖再干4班就够',
    '搬砖再干4班就够，10点起跑堂也行',
    '搬砖再干2班就够',
    expect.stringMatching(/^搬砖到晚上约\d+块$/),
  ]);
});

it('in the evening the player reads which work can earn the sum due tomorrow, if one day is enough', async () => {
  const { game } = await newGame({ slot: 1, day: 104, hour: 20 });
  game.mgrCataclysm._debugEnterStage(3);
  // One day of work can bring 790 but not 9000, for which the text is empty.
  const told = [790, 9000].map((gold) => game.mgrOptions.tellWorkTomorrow(gold));
  expect(told).toEqual([expect.stringMatching(/^清洁街道约\d个钟头，每小时\d+到\d+元$/), '']);
});

it("an option can change the player's clothes and face", () => {
  const { GameProxy, mgrGame, mgrEmote } = play.game;
  const [SHIRT, FACE] = [104005001, 2];
  GameProxy.useOption({ id: 4, name: '换上', effects: [{ do: 'wear', cloth: SHIRT, emote: FACE }] });
  expect([mgrGame.getCurClothId(), mgrEmote.getCurEmoteId()]).toEqual([SHIRT, FACE]);
});

it('a player who rests in the park sits on a bench, and gets up again', async () => {
  const play = await newGame({ slot: 1, day: 3, hour: 10 });
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  await play.closeAll();
  await play.standBeside('BuildingPark');
  const { role } = play.world;
  // Asks for the animation anew at each call, as it changes between the two checks.
  const does = () => role!.resNode!.spine!.getCurAnimation();
  play.game.GameProxy.useOption(Object.values(play.table('fix_NPC_option_db')).find(({ name }) => name === '坐一个钟头'));
  await play.step(0.5);
  expect(does()).toBe('sit');
  await play.live({ seconds: 5 });
  expect(does()).not.toBe('sit');
});

it('a beginner is told the best pay too, but led to work that is new to them', async () => {
  const { game } = await newGame({ slot: 2, day: 2, hour: 9, gold: 20 });
  game.mgrJob.setJobUsed(E_JOB_ID.moveBrick);
  // Taken off the manager and called bare, so both have to work without `this`.
  const { bestPaid, workToDo } = game.mgrOptions;
  expect([game.mgrTask.lacksToday(), bestPaid()?.row.name, workToDo()?.row.once]).toEqual([true, '我来搬砖', 'day']);
});

it('the number of working days for a necklace is the same in the evening as in the morning', async () => {
  const { game } = await newGame({ slot: 2, day: 130, hour: 9, gold: 3000 });
  // The count must not grow because less of the day is left, so the evening text has to equal the
  // morning text word for word.
  const [morning, evening] = [9, 19.5].map((hour) => {
    game.mgrGameTimer.setDayAndTime(130, hour * 3600);
    return game.mgrOptions.tellWorkFor(1950);
  });
  expect([morning, evening]).toEqual([expect.stringMatching(/天$/), morning]);
});

it('a player in debt can still do what is free: work, and steps of the story', async () => {
  const { GameProxy, mgrPlot } = play.game;
  play.gold = -7;
  GameProxy.useOption({ id: 1, name: '吃', needCoin: 1 });
  expect(play.tips).toEqual(['没有钱了']);
  // Picks a step that costs neither money nor time and has no needs or condition. The first such
  // row is taken, so the test doesn't hang on one id.
  const isFree = ({ executeTaskNpcTag, price, minutes, needs, condition }: PlotMainTaskRow) =>
    executeTaskNpcTag && !price && !minutes && !needs && !condition;
  const step = Object.values(play.table('plot_main_task_db')).find(isFree)!;
  mgrPlot.unlockNewTaskId(step.id);
  bringUp(play, step.executeTaskNpcTag!, step.executeTitle!);
  if (step.executeTaskStoryId) await readStory(play);
  expect(mgrPlot.isTaskExecuting(step.id)).toBe(false);
  await play.closeAll();
  const [BATH, BY_THE_HOUR] = [503_001_230, 'vOddJobDialog'];
  GameProxy.useOption(play.table('fix_NPC_option_db')[BATH]);
  // The opened dialog is the proof that the debt of 7 doesn't stop the player from starting work.
  await play.appears(BY_THE_HOUR);
});
