import { expect, it } from 'vitest';
import { offer } from '#content/goods/offers';
import { newGame } from '@/headless';
import { E_JOB_ID } from '@/zvframework/Const';
import { TappingWaiter, waitAtTables } from '../../../test/SteadyWaiter';

// Luck with the guests changes a single shift by a quarter.
const SHIFTS = 12;

// A steady waiter earns the usual pay within a fifth, and a clever one some 40 % more. A newcomer's patient guests bring more.
it.each([
  { title: 1, exp: 0, hours: 2, clever: false, from: 1, to: 1.6 },
  { title: 5, exp: 2000, hours: 1.5, clever: false, from: 0.8, to: 1.2 },
  { title: 10, exp: 12_000, hours: 1.25, clever: false, from: 0.8, to: 1.2 },
  { title: 1, exp: 0, hours: 2, clever: true, from: 1.4, to: 2.2 },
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
