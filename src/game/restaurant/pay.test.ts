import { expect, it } from 'vitest';
import { offer } from '#content/goods/offers';
import { titleNeeds } from '#content/goods/titles';
import { newGame } from '@/headless';
import { E_JOB_ID } from '@/zvframework/Const';
import { SlowWaiter, SteadyWaiter, serveShift, TappingWaiter, waitAtTables } from '../../../test/SteadyWaiter';

// Luck with the guests changes a single shift by a quarter.
const SHIFTS = 12;

// A steady waiter earns the usual pay within a fifth, and a clever one some 40 % more, once he has more than the tables of his first shift. A newcomer's patient guests bring more.
it.each([
  { title: 1, exp: 0, hours: 2, clever: false, from: 1, to: 1.6 },
  { title: 5, exp: 2000, hours: 1.75, clever: false, from: 0.8, to: 1.2 },
  { title: 10, exp: 12_000, hours: 1.25, clever: false, from: 0.8, to: 1.2 },
  { title: 1, exp: 1, hours: 2, clever: true, from: 1.4, to: 2.2 },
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

it('with each title the same hands serve no fewer tables and bring home no less, be they slow, steady or led by taps', async () => {
  const play = await newGame({ slot: 1, day: 3, hour: 11 });
  const { mgrAd, mgrJob, mgrPlate, mgrGameTimer } = play.game;
  mgrAd.AD_VIDEO_VALID_COUNT = 0;
  mgrJob.setJobUsed(E_JOB_ID.waiter);
  // Everybody orders the same, so that luck counts less.
  for (const { id } of Object.values(play.table('plate_eater_group_db')))
    play.changeRow('plate_eater_group_db', id, {
      type: 0,
      waitTime: 32,
      demand1: [
        [3, 2, 2],
        [1, 1, 1],
      ],
      demand2: [],
    });
  const titles = [1, 2, 3];
  const shifts: Record<string, number[][]> = {};
  for (const Waiter of [SlowWaiter, TappingWaiter, SteadyWaiter])
    for (const title of titles) {
      mgrPlate.setCurExp(1 + titleNeeds.slice(0, title - 1).reduce((sum, need) => sum + need, 0));
      mgrGameTimer.setDayAndTime(3, 11 * 3600);
      const { tables, pay } = await serveShift(play, Waiter);
      (shifts[Waiter.name] ??= []).push([tables, pay]);
    }
  shifts.all = titles.map((_, i) => [0, 1].map((what) => Object.values(shifts).reduce((sum, hands) => sum + hands[i]![what]!, 0)));
  // One shift still has its luck, three of them together hardly any.
  const falls = Object.entries(shifts).filter(([who, [first, ...later]]) =>
    later.some((shift) => shift.some((much, what) => much < (who === 'all' ? 0.97 : 0.8) * first![what]!)),
  );
  expect(falls).toEqual([]);
}, 60_000);

it('a beginner who goes by taps never earns less in an hour than he was told at the door', async () => {
  const play = await newGame({ slot: 2, day: 3, hour: 11 });
  const { mgrAd, mgrJob, mgrOptions, mgrPlate, mgrGameTimer } = play.game;
  mgrAd.AD_VIDEO_VALID_COUNT = 0;
  mgrJob.setJobUsed(E_JOB_ID.waiter);
  const [least = 0] = (/\d+/.exec(mgrOptions.tellHour(play.table('fix_NPC_option_db')[offer('waiter')]!)) ?? []).map(Number);
  const hours: number[] = [];
  for (let i = 0; i < SHIFTS; i++) {
    mgrPlate.setCurExp(0);
    mgrGameTimer.setDayAndTime(3, 11 * 3600);
    hours.push((await waitAtTables(play, false, TappingWaiter)) / 2);
  }
  expect(Math.min(...hours), hours.join()).toBeGreaterThan(least);
}, 60_000);

// The door promises 16 an hour.
it.each([
  { who: 'has served as many as the door asks for', exp: 60, tables: 3, part: 1, gets: 36 },
  { who: 'works here for the first time', exp: 0, tables: 1, part: 1, gets: 26 },
  { who: 'has looked in for two tables', exp: 60, tables: 2, part: 1, gets: 26 },
  { who: 'has brought dishes to many and all to nobody', exp: 60, tables: 0, reward: 5.5, part: 1, gets: 14 },
  { who: 'leaves early', exp: 0, tables: 5, part: 0.9, gets: 10 },
  { who: 'has served nobody', exp: 0, tables: 0, part: 1, gets: 0 },
])('whoever $who goes home with $gets', async ({ exp, tables, reward = 10 * tables, part, gets }) => {
  const play = await newGame({ slot: 1, day: 3, hour: 11 });
  play.game.mgrPlate.setCurExp(exp);
  const allReward = Math.min(10, reward);
  // The guests have paid.
  play.gold = allReward;
  play.game.mgrPlate.settleShift({ allSeviceOver: tables, allReward, allExp: 30, part });
  await play.appears('vPlateOverDialog/buttonSure');
  await play.tap('vPlateOverDialog/buttonSure');
  await play.settle();
  expect(play.gold).toBe(gets);
});

it.each([
  { day: 'any day', lucky: false, before: 36.8, says: { labelPaid: '37块', labelLast: '+9块', labelTopUp: '+5块', labelReward: '51' } },
  { day: 'a lucky day', lucky: true, before: 45.4, says: { labelPaid: '50块', labelBonus: '4块', labelTopUp: '+4块', labelReward: '54' } },
])('on $day the bill tells what the tables have brought, what came in at the bell and what the house adds', async ({ lucky, before, says }) => {
  const play = await newGame({ slot: 1, day: 3, hour: 11 });
  play.game.mgrPlate.setCurExp(60);
  if (lucky) play.game.mgrBuff.getSalaryAfaterBuff = (_type, earned) => 1.1 * earned;
  play.game.mgrPlate.settleShift({ allSeviceOver: 8, allReward: 45.4, allExp: 30, part: 1, before });
  await play.appears('vPlateOverDialog/buttonSure');
  const bill = play.view('vPlateOverDialog');
  const { labelPaid, labelLast, labelBonus, labelTopUp, labelReward } = bill;
  const lines = Object.entries({ labelPaid, labelLast, labelBonus, labelTopUp, labelReward }).filter(([, { node }]) => node.activeInHierarchy);
  expect(Object.fromEntries(lines.map(([name, { string }]) => [name, string]))).toEqual(says);
});
