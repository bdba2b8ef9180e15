import { expect, it } from 'vitest';
import { GUESTS } from '#content/goods/oddHours';
import { TEA, TEA_MONEY } from '@/game/bricks/brickWage';
import { newGame, type Play } from '@/headless';
import type { WorkStart } from '@/world/work/workStart';
import { E_JOB_ID, type JobId } from '@/zvframework/Const';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { bodies, numberIn, Promised, states } from '../../../test/Promised';
import { readBoard, readNotice } from '../../../test/readNotice';
import { trades } from '../../../test/trades';

interface Job {
  start: string;
  jobId: JobId;
  /** The table of titles. The manager knows the present title. */
  titles: 'move_brick_titlte_db' | 'plate_titlte_db' | 'diversion_title_db';
  keptBy: 'mgrMoveBrick' | 'mgrPlate' | 'mgrDiversion';
  /** Ends a shift that was worth `worth` 元, and shows its result. */
  bill(play: Play, worth: number): unknown;
  /** Closes the result of the shift. Returns the sum that the result has promised. */
  takes(play: Play): string;
}
const jobs: Job[] = [
  {
    start: 'vMoveBrickStartDialog',
    jobId: E_JOB_ID.moveBrick,
    titles: 'move_brick_titlte_db',
    keptBy: 'mgrMoveBrick',
    bill: ({ game }, reward) =>
      game.mgrMoveBrick.settleShift({
        finishOrders: [
          { basketId: 1, reward, exp: 0 },
          { basketId: TEA, reward: TEA_MONEY, exp: 0 },
        ],
        bUsedDajixueBuff: false,
        bDoubled: false,
        worked: 1,
        agency: game.mgrJob.getJobAgentPersent(E_JOB_ID.moveBrick),
      }),
    takes: (play) => {
      const bill = play.view('vMoveBrickOverDialog');
      const { string } = bill.labelWage;
      bill.onTouchButtonSure();
      return string;
    },
  },
  {
    start: 'vPlateStartDialog',
    jobId: E_JOB_ID.waiter,
    titles: 'plate_titlte_db',
    keptBy: 'mgrPlate',
    bill: ({ game }, allReward) => game.mgrPlate.settleShift({ allSeviceOver: 20, allReward, allExp: 0, tips: {}, part: 1 }),
    // Guests have paid at their tables, so nothing more comes with the result.
    takes: (play) => {
      play.view('vPlateOverDialog').onTouchButtonSure();
      return '0';
    },
  },
  {
    start: 'vDiversionStartDialog',
    jobId: E_JOB_ID.diversion,
    titles: 'diversion_title_db',
    keptBy: 'mgrDiversion',
    bill: ({ game }, totalReward) =>
      game.mgrDiversion.settleShift({ ...game.mgrDiversion.freshShift, totalReward, agency: game.mgrJob.getJobAgentPersent(E_JOB_ID.diversion) }),
    takes: (play) => {
      const bill = play.view('vDiversionOverDialog');
      const { string } = bill.labelTotalReward;
      bill.onTouchButtonReward();
      return string;
    },
  },
];

it.each([1, 2] as const)('in life %s a shift costs what its start screen said, for each title, and pays what its result says', async (slot) => {
  const play = await newGame({ slot, day: 30, hour: 9 });
  const promised = new Promised(play, 100);
  for (const { start, titles, keptBy, bill, takes } of jobs)
    for (const { id } of Object.values(play.table(titles)))
      for (const who of Object.keys(bodies)) {
        Object.defineProperty(play.game[keptBy], 'level', { configurable: true, get: () => id });
        promised.begin(bodies[who], 9);
        await play.open(start);
        const way = play.view(start) as unknown as WorkStart;
        const body = [way.labelProp1, way.labelProp2, way.labelProp3].map(({ string }) => numberIn(string));
        play.closeAll();
        // More than any job promises for a shift.
        bill(play, 160);
        await play.settle();
        const wage = numberIn(takes(play));
        promised.compare(`${start} ${id} ${who}`, wage, ...body);
        play.closeAll();
      }
  expect(promised.broken).toEqual({});
});

it.each([1, 2] as const)('in life %s an hour of simple work costs what was said beforehand, and each job has another advantage', async (slot) => {
  const play = await newGame({ slot, day: 3, hour: 10 });
  const promised = new Promised(play, 100);
  const body: number[][] = [];
  for (const row of Object.values(play.table('fix_NPC_option_db')).filter(({ toll }) => toll))
    for (const who of Object.keys(bodies)) {
      play.game.mgrOptions.isUsed = () => false;
      promised.begin(bodies[who]);
      play.game.GameProxy.tryUseOption(row);
      await play.appears('vPromptDialog/开工');
      await play.live({ seconds: 1 });
      const told = play.texts().find((text) => text.includes('用时60分钟'))!;
      promised.begin(bodies[who]);
      await play.tap('vPromptDialog/开工');
      await play.appears('vOddJobDialog');
      // The player leaves before a guest has come.
      play.closeAll();
      await play.settle();
      promised.compare(
        `${row.name} ${who}`,
        ...['每小时', ...states].map((what) => numberIn(new RegExp(`${what}([^，；。]+)`).exec(told)?.[1] ?? '0')),
      );
      if (who === 'hungry') body.push(promised.done());
    }
  expect(promised.broken).toEqual({});
  const [[sure = 0, tiring = 0], [, , , healthy = 0]] = body as [number[], number[]];
  expect({ surePaysMost: sure > Math.max(...body.slice(1).map(([pay]) => pay!)), tiringTires: tiring < 0, healthyHeals: healthy > 0 }).toEqual({
    surePaysMost: true,
    tiringTires: true,
    healthyHeals: true,
  });
});

it('on a lucky day a job names the same pay at the workplace, in its terms and on the board, and pays it', async () => {
  const play = await newGame({ slot: 1, day: 3, hour: 11 });
  const { GameProxy, mgrBuff } = play.game;
  const [lucky] = Object.values(play.table('buff_db')).filter(({ type, dayDuration }) => type === E_BUFF_TYPE.INCOME_ALL && dayDuration);
  mgrBuff.addBuff(lucky!.id);
  const rangeIn = (text: string) => (/每小时(\d+)到(\d+)元/.exec(text) ?? []).slice(1).map(Number);
  const notices = Object.values(play.table('job_agent_jobs_db'));
  const options = Object.values(play.table('fix_NPC_option_db')).filter(({ work }) => work?.jobId);
  for (const row of options) {
    const button = GameProxy.tellOption(row);
    const [least, most] = rangeIn(button) as [number, number];
    expect(button).toContain('今天工钱高');
    const notice = notices.find(({ optionId }) => optionId === row.id);
    if (notice) expect(await readNotice(play, notice.title), row.name).toEqual([least, most]);
    if (!row.toll) continue;
    play.closeAll();
    GameProxy.tryUseOption(row);
    await play.appears('vPromptDialog/开工');
    await play.live({ seconds: 1 });
    expect(rangeIn(play.texts().join()), row.name).toEqual([least, most]);
    const jobId = row.work!.jobId!;
    for (const [helped, told] of [
      [0, least],
      [GUESTS, most],
    ]) {
      await play.open('vOddJobDialog', { jobId });
      Object.assign(play.view('vOddJobDialog'), { tips: helped! * play.table('odd_job_db')[jobId]!.tip });
      play.gold = 0;
      play.closeAll();
      await play.settle();
      expect(Math.round(play.gold), `${row.name}, ${helped} helped`).toBe(told);
    }
  }
  expect(options.length).toBeGreaterThan(4);
});

it("a job that can't begin any more today names its pay without today's bonus", async () => {
  const play = await newGame({ slot: 1, day: 3, hour: 11 });
  const { GameProxy, mgrBuff, mgrGameTimer } = play.game;
  const waiter = Object.values(play.table('fix_NPC_option_db')).find(({ work }) => work?.jobId === E_JOB_ID.waiter)!;
  const usual = play.game.mgrOptions.tellHour(waiter);
  mgrBuff.addBuff(Object.values(play.table('buff_db')).find(({ type, dayDuration }) => type === E_BUFF_TYPE.INCOME_ALL && dayDuration)!.id);
  expect(GameProxy.tellOption(waiter)).not.toContain(usual);
  mgrGameTimer.setDayAndTime(3, 22 * 3600);
  expect(GameProxy.tellOption(waiter)).toContain(usual);
  expect(GameProxy.tellOption(waiter)).not.toContain('今天工钱高');
});

it("each job names the same pay and hours on the agency's board as at the workplace", async () => {
  const play = await newGame({ slot: 1, day: 30, hour: 11 });
  Object.defineProperty(play.game.mgrPlate, 'level', { configurable: true, get: () => 4 });
  const onBoard: Record<string, unknown> = {};
  const atDoor: Record<string, unknown> = {};
  for (const { id, title, optionId = 0, startDialog } of Object.values(play.table('job_agent_jobs_db'))) {
    play.changeRow('job_agent_jobs_db', id, { condition: '', preTaskId: undefined });
    const texts = await readBoard(play, title);
    const door = play.table('fix_NPC_option_db')[optionId];
    if (door) {
      onBoard[`${title}, pay`] = texts.find((text) => text.startsWith('每小时'));
      atDoor[`${title}, pay`] = play.game.mgrOptions.tellHour(door);
    }
    if (door?.work?.until) {
      onBoard[`${title}, over`] = texts.map((text) => /点到(\d+)点/.exec(text)?.[1]).find(Boolean);
      atDoor[`${title}, over`] = String(door.work.until);
    }
    const opens = door?.effects.find((effect) => effect.do === 'open');
    const start = startDialog ?? (opens?.view === 'vWorkStartDialog' && opens.view);
    if (!start) continue;
    play.closeAll();
    await play.open(start, opens?.context);
    onBoard[`${title}, hours`] = numberIn(texts.find((text) => text.includes('小时，'))!);
    atDoor[`${title}, hours`] = numberIn((play.view(start) as unknown as WorkStart).labelWorkTime.string);
  }
  expect(onBoard).toEqual(atDoor);
  expect(onBoard).toMatchObject({ '餐厅跑堂, pay': '每小时23到53元', '餐厅跑堂, hours': 2, '早餐摊, pay': expect.any(String) });
});

/** The story step from which on the agency's board offers work as a sorter. */
const LOOKS_FOR_WORK = 1684;
/** Jobs that have another name on the board. */
const named: Record<string, string> = { 搬砖工: '搬砖', 搬家工: '帮人搬家', 快递分拣员: '物流分拣' };
/** Share of the usual pay that a clumsy player earns, and a clever one. */
const HANDS = { mgrMoveBrick: [0.6, 1.4], mgrPlate: [0.6, 1.4], mgrDiversion: [0.6, 1.4] };
it('the board names what a job pays this player today, with all bonuses: title, friends, almanac and agency', async () => {
  const play = await newGame({ slot: 1, day: 30, hour: 9 });
  const { mgrBuff, mgrGameTimer, mgrGameVip, mgrJob, mgrPlot } = play.game;
  const broken: string[] = [];
  const notices = Object.values(play.table('job_agent_jobs_db'));
  for (const { title, hour, hours } of notices) {
    const trade = trades.find(({ name }) => name === (named[title] ?? title));
    if (trade) expect({ title, hour, hours }).toEqual({ title, hour: [trade.start, trade.top], hours: trade.hours });
  }
  for (const { jobId } of jobs) mgrJob.setJobUsed(jobId);
  mgrPlot.unlockNewTaskId(LOOKS_FOR_WORK);
  for (const bGoodDay of [false, true]) {
    if (bGoodDay) {
      for (const vip of mgrGameVip.getVipIds()) while (mgrGameVip.levelUp(vip));
      for (const { id, type } of Object.values(play.table('buff_db'))) if (type === E_BUFF_TYPE.INCOME_ALL) mgrBuff.addBuff(id);
      // Buffs of clothes end at once when the clothes are not worn.
      await play.settle();
    }
    for (const { jobId, titles, keptBy, bill, takes } of jobs)
      for (const title of [1, 10]) {
        Object.defineProperty(play.game[keptBy], 'level', { configurable: true, get: () => title });
        const notice = notices.find((one) => one.jobId === jobId)!;
        mgrGameTimer.setDayAndTime(30, 9 * 3600);
        const [least, most] = await readNotice(play, notice.title);
        const { workUseTime } = play.table(titles)[title]!;
        for (const hand of HANDS[keptBy]) {
          play.closeAll();
          mgrJob.acceptJob(jobId, notice.share);
          const worth = hand * workUseTime * mgrJob.getJobConfig(jobId, title)!.baseRewardAmount;
          play.gold = keptBy === 'mgrPlate' ? worth : 0;
          bill(play, worth);
          await play.settle();
          takes(play);
          const hour = play.gold / workUseTime;
          if (hour < least - 1 || hour > most + 1)
            broken.push(`${notice.title} ${title}, good day ${bGoodDay}: ${least} to ${most}, and brings ${hour}`);
        }
      }
  }
  expect(broken).toEqual([]);
});
