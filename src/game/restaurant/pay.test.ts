import { expect, it } from 'vitest';
import { offer } from '#content/goods/offers';
import { newGame, type Play } from '@/headless';
import { E_JOB_ID } from '@/zvframework/Const';
import { SlowWaiter, SteadyWaiter, serveShift, TappingWaiter, waitAtTables } from '../../../test/SteadyWaiter';

/** Returns the experience of a waiter who has just got a title. */
const expOf = (play: Play, title: number): number =>
  Object.values(play.table('plate_titlte_db')).reduce((sum, { id, levelUpNeedExp }) => sum + (id < title ? levelUpNeedExp : 0), 0);

// Number of shifts for an average, because luck with the guests changes the pay for a single shift by a quarter.
const SHIFTS = 12;

// A steady waiter earns the usual pay within a third, and a clever one some 40 % more, once they have more tables than in the first shift. The
// patient guests of a beginner bring more.
it.each([
  { title: 1, exp: 0, hours: 2, clever: false, from: 1, to: 1.6 },
  { title: 5, exp: 1200, hours: 2, clever: false, from: 0.75, to: 1.33 },
  { title: 10, exp: 14_000, hours: 1.75, clever: false, from: 0.75, to: 1.33 },
  { title: 2, exp: 60, hours: 2, clever: true, from: 1.3, to: 2 },
])(
  'a waiter of title $title, clever: $clever, earns $from to $to of the usual pay',
  async ({ title, exp, hours, clever, from, to }) => {
    const play = await newGame({ slot: 1, day: 3, hour: 11 });
    const { mgrAd, mgrJob, mgrPlate, mgrGameTimer } = play.game;
    mgrAd.AD_VIDEO_VALID_COUNT = 0;
    mgrJob.setJobUsed(E_JOB_ID.waiter);
    let earned = 0;
    for (let i = 0; i < SHIFTS; i++) {
      mgrPlate.setCurExp(exp);
      expect(mgrPlate.level).toBe(title);
      mgrGameTimer.setDayAndTime(3, 11 * 3600);
      earned += await waitAtTables(play, clever);
    }
    const usual = hours * mgrJob.getJobConfig(E_JOB_ID.waiter, title)!.baseRewardAmount;
    expect(earned / SHIFTS / usual).toBeGreaterThan(from);
    expect(earned / SHIFTS / usual).toBeLessThan(to);
  },
  120_000,
);

it('with each title the same waiter serves at least as many tables and earns at least as much', async () => {
  const play = await newGame({ slot: 1, day: 3, hour: 11 });
  const { mgrAd, mgrJob, mgrPlate, mgrGameTimer } = play.game;
  mgrAd.AD_VIDEO_VALID_COUNT = 0;
  mgrJob.setJobUsed(E_JOB_ID.waiter);
  // No shift has an occasion, so that all waiters get the same kinds of guests.
  Object.defineProperty(mgrPlate, 'occasion', { value: undefined });
  const shifts: Record<string, number[][]> = { all: [] };
  for (const title of [1, 2, 3]) {
    for (const Waiter of [SlowWaiter, TappingWaiter, SteadyWaiter]) {
      const sums = [0, 0];
      for (let i = 0; i < 6; i++) {
        mgrPlate.setCurExp(expOf(play, title));
        mgrGameTimer.setDayAndTime(3, 11 * 3600);
        const { tables, pay } = await serveShift(play, Waiter);
        sums[0]! += tables;
        sums[1]! += pay;
      }
      (shifts[Waiter.name] ??= []).push(sums);
    }
    const hands = Object.values(shifts).flatMap((one) => one[title - 1] ?? []);
    shifts.all!.push([0, 1].map((what) => hands.reduce((sum, much, i) => sum + (i % 2 === what ? much : 0), 0)));
  }
  // The result of a single waiter in six shifts still depends on luck. The sum of all three waiters hardly does.
  const falls = Object.entries(shifts).filter(([who, titles]) =>
    titles.some((shift, i) => i > 0 && shift.some((much, what) => much < (who === 'all' ? 0.95 : 0.85) * titles[i - 1]![what]!)),
  );
  expect(falls).toEqual([]);
  const [first, , third] = shifts.all!;
  expect(third![0]! / first![0]!).toBeGreaterThan(1.05);
  expect(third![1]! / first![1]!).toBeGreaterThan(1.2);
}, 120_000);

it('a beginner who plays by taps earns what the job promises, and enough experience for the next title', async () => {
  const play = await newGame({ slot: 2, day: 3, hour: 11 });
  const { mgrAd, mgrJob, mgrOptions, mgrPlate, mgrGameTimer } = play.game;
  mgrAd.AD_VIDEO_VALID_COUNT = 0;
  mgrJob.setJobUsed(E_JOB_ID.waiter);
  const [least = 0] = (/\d+/.exec(mgrOptions.tellHour(play.table('fix_NPC_option_db')[offer('waiter')]!)) ?? []).map(Number);
  const shifts: { pay: number; exp: number }[] = [];
  for (let i = 0; i < SHIFTS; i++) {
    mgrPlate.setCurExp(0);
    mgrGameTimer.setDayAndTime(3, 11 * 3600);
    shifts.push(await serveShift(play, TappingWaiter));
  }
  expect(Math.min(...shifts.map(({ pay }) => pay / 2))).toBeGreaterThan(least);
  expect(Math.min(...shifts.map(({ exp }) => exp))).toBeGreaterThanOrEqual(expOf(play, 2));
}, 60_000);

// The job promises at least 16 元 an hour.
it.each([
  { who: 'has served as many as the door asks for', exp: 20, tables: 3, part: 1, gets: 36 },
  { who: 'works here for the first time', exp: 0, tables: 1, part: 1, gets: 26 },
  { who: 'has looked in for two tables', exp: 20, tables: 2, part: 1, gets: 26 },
  { who: 'has brought dishes to many and all to nobody', exp: 20, tables: 0, reward: 5.5, part: 1, gets: 14 },
  { who: 'leaves early', exp: 0, tables: 5, part: 0.9, gets: 10 },
  { who: 'has served nobody', exp: 0, tables: 0, part: 1, gets: 0 },
])('a waiter who $who goes home with $gets 元', async ({ exp, tables, reward = 10 * tables, part, gets }) => {
  const play = await newGame({ slot: 1, day: 3, hour: 11 });
  play.game.mgrPlate.setCurExp(exp);
  const allReward = Math.min(10, reward);
  // The guests' money is in the purse already.
  play.gold = allReward;
  play.game.mgrPlate.settleShift({ allSeviceOver: tables, allReward, allExp: 30, tips: {}, part });
  await play.appears('vPlateOverDialog/buttonSure');
  await play.tap('vPlateOverDialog/buttonSure');
  await play.settle();
  expect(play.gold).toBe(gets);
});

it('a record number of tables is rewarded once, and start screen and result name the next record', async () => {
  const play = await newGame({ slot: 1, day: 3, hour: 11 });
  const told: (number | string | undefined)[][] = [];
  for (const tables of [6, 7, 7, 5, 8]) {
    play.gold = 100;
    play.game.mgrPlate.settleShift({ allSeviceOver: tables, allReward: 100, allExp: 0, tips: {}, part: 1 });
    await play.appears('vPlateOverDialog/buttonSure');
    const { labelHour } = play.view('vPlateOverDialog');
    const [, next] = /端到(\d+)桌/.exec(labelHour.string) ?? [];
    await play.tap('vPlateOverDialog/buttonSure');
    await play.open('vPlateStartDialog');
    const [, atDoor] = /端到(\d+)桌/.exec(play.view('vPlateStartDialog').labelPays.string) ?? [];
    play.closeAll();
    told.push([play.gold - 100, next, atDoor]);
  }
  expect(told).toEqual([
    [0, undefined, '7'],
    [5, '8', '8'],
    [0, '8', '8'],
    [0, '8', '8'],
    [5, '9', '9'],
  ]);
});

it.each([
  {
    day: 'any day',
    lucky: false,
    says: { labelService: '8桌，每桌约5.8块', labelPaid: '46块', labelBonus: '跑堂小工+4 嘴真甜+6', labelTopUp: '+9块', labelReward: '55' },
  },
  {
    day: 'a lucky day',
    lucky: true,
    says: { labelService: '8桌，每桌约6.3块', labelPaid: '50块', labelBonus: '跑堂小工+4 嘴真甜+6 好日子+4', labelTopUp: '+8块', labelReward: '58' },
  },
])('on $day the result tells what a table has brought, what was added to it, and what the restaurant adds', async ({ lucky, says }) => {
  const play = await newGame({ slot: 1, day: 3, hour: 11 });
  play.game.mgrPlate.setCurExp(60);
  if (lucky) play.game.mgrBuff.getSalaryAfaterBuff = (_type, earned) => 1.1 * earned;
  play.game.mgrPlate.settleShift({ allSeviceOver: 8, allReward: 45.4, allExp: 30, tips: { 3: 6 }, part: 1 });
  await play.appears('vPlateOverDialog/buttonSure');
  const bill = play.view('vPlateOverDialog');
  expect(Object.fromEntries(Object.keys(says).map((name) => [name, bill[name as keyof typeof says].string]))).toEqual(says);
});

it('each title pays more for the same table, and a closed table names the title that opens it', async () => {
  const play = await newGame({ slot: 1, day: 3, hour: 11 });
  const { mgrAd, mgrJob, mgrPlate } = play.game;
  mgrAd.AD_VIDEO_VALID_COUNT = 0;
  mgrJob.setJobUsed(E_JOB_ID.waiter);
  const shifts: { name: string; signs: string[]; pay: number }[] = [];
  for (const { id, name } of Object.values(play.table('plate_titlte_db'))) {
    mgrPlate.setCurExp(expOf(play, id));
    await play.open('vPlateGameDialog');
    const { gameCtl } = play.view('vPlateGameDialog');
    const [table] = gameCtl.tables;
    await play.until('they sit', () => table!.isEaterWaitDishes(), 30);
    const [wish] = table!.curEaterGroupInfo!.eaters[0]!.allDemand;
    Object.assign(wish!, { dishId: 1, bGet: true });
    const signs = gameCtl.tables.map(({ bOpen, nodeKept, labelKept }) => (nodeKept.active === bOpen ? 'wrong' : bOpen ? '' : labelKept.string));
    table!.curEaterGroupInfo!.config = play.table('plate_eater_group_db')[1]!;
    table!.payAtOnce();
    shifts.push({ name, signs, pay: gameCtl.allReward });
    play.closeAll();
  }
  for (const [i, { signs, pay }] of shifts.entries()) {
    if (i > 0) expect(pay).toBeGreaterThan(shifts[i - 1]!.pay);
    for (const [table, sign] of signs.entries()) if (sign) expect(sign).toContain(shifts.find((shift) => shift.signs[table] === '')!.name);
  }
}, 60_000);

it('a new title is shown after the pay, and no two consecutive shifts end with the same remark', async () => {
  const play = await newGame({ slot: 1, day: 3, hour: 11 });
  const remarks: string[] = [];
  for (let shift = 0; shift < 6; shift++) {
    play.game.mgrPlate.setCurExp(expOf(play, 3) - 10);
    play.game.mgrPlate.settleShift({ allSeviceOver: 12, allReward: 60, allExp: shift === 0 ? 10 : 9, tips: {}, part: 1 });
    await play.appears('vPlateOverDialog/buttonSure');
    remarks.push(play.view('vPlateOverDialog').labelRemark.string);
    if (shift === 0) {
      await play.live({ seconds: 1 });
      expect(play.dialogs(), 'nothing covers the pay').toEqual(['vPlateOverDialog']);
      await play.tap('vPlateOverDialog/buttonSure');
      await play.appears('vPlateTitleDialog/buttonSure');
      await play.live({ seconds: 1 });
      expect(play.texts()).toEqual(expect.arrayContaining(['跑堂熟手', expect.stringContaining('大托盘'), expect.stringContaining('每桌加价20%')]));
      await play.tap('vPlateTitleDialog/buttonSure');
      await play.live({ seconds: 1 });
      expect([play.dialogs(), play.game.mgrPlate.level], 'the bill does not come back').toEqual([[], 3]);
    }
    play.closeAll();
  }
  expect(remarks.filter((words, i) => words === remarks[i - 1])).toEqual([]);
});
