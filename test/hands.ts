import { oddHours } from '#content/goods/oddHours';
import { GUIDE } from '@/cfgIds';
import type { Play } from '@/headless';
import { E_JOB_ID, E_PLAYER_STATE, type JobId } from '@/zvframework/Const';
import { combBeach } from './Beachcomber';
import { driveCab } from './Cabbie';
import { CREW_HOURS, leadCrew, steady } from './Foreman';
import { guardGate } from './GateGuard';
import { grillFor } from './GrillCook';
import { glazeTiles, HALL_HOURS, knowsHalls, pourSteel, sawWood } from './HallHand';
import { cookFor } from './HomeCook';
import { moveHouse } from './HouseMover';
import { deliverMeals } from './Rider';
import { AFTERNOON, sellInStreet } from './StallSeller';
import { keepStation } from './StationClerk';
import { sellBreakfast } from './SteadyCook';
import { sortParcels } from './SteadySorter';
import { waitAtTables } from './SteadyWaiter';
import { carryBricks } from './SteadyWorker';
import { learnedInAnHour, levelAt } from './trades';

/** A way to play one kind of job, neither clumsily nor cleverly. */
export interface Hand {
  /** Name of the job in `docs/economy.md`. */
  trade: string;
  /** `hour`: the hour at which the shift begins. `hours`: how long it lasts, if the game's clock doesn't show that. */
  hour: number;
  hours?: number;
  /** Id under which the game counts a shift of this job, if it does. */
  jobId?: JobId;
  /** Gives the player the experience of earlier days, and marks the tutorial of the job as seen. A `Dweller` calls it after each shift. */
  practise?: (play: Play, level: number, exp: number) => void;
  /** Works a shift. Returns its pay in 元, less the goods bought for it. */
  work: (play: Play, level: number) => Promise<number>;
}

const NET_BAR = E_JOB_ID.netManager;
/** Tips of an hour: two of three guests give one. */
const TIPS = 2 * oddHours[NET_BAR].tip;
const RECIPES = 12;
const KITCHEN_BUDGET = 200;
/** Factor for the money that the player spends on goods for an afternoon, with each level of the stall. */
const COST_FACTOR = 1.34;
const GRILL_HOURS = 4;
const TAXI_HOURS = 6;

/** Unlocks a job that needs an exam, as if the player had passed it. Does nothing if the job isn't offered yet. */
function passPaper({ game: { mgrJob } }: Play, jobId: JobId): void {
  if (mgrJob.canUseJob(jobId) && mgrJob.needsTest(jobId)) mgrJob.unlockJob(jobId);
}

/** Jobs that `npm run life -- wages` plays. For other jobs it takes the pay from `docs/economy.md`. */
export const hands: readonly Hand[] = [
  {
    trade: '搬砖',
    hour: 8,
    jobId: E_JOB_ID.moveBrick,
    practise: ({ game: { mgrJob, mgrMoveBrick } }, _level, exp) => {
      mgrJob.setJobUsed(E_JOB_ID.moveBrick);
      mgrMoveBrick.setCurExp(exp);
    },
    work: (play) => carryBricks(play),
  },
  {
    trade: '看网吧、看澡堂、发传单',
    hour: 10,
    work: async (play) => {
      const before = play.gold;
      play.game.mgrJob.settleShift({ jobId: NET_BAR, tips: TIPS });
      await play.live({ seconds: 2 });
      while (play.dialogs().length > 0) {
        await play.tap({ x: 512, y: 100 });
        if (play.shows('vStoryOption/button')) await play.tap('vStoryOption/button');
        await play.live({ seconds: 1 });
      }
      return play.gold - before;
    },
  },
  {
    trade: '做菜卖菜',
    hour: 9,
    practise: (play, level) => {
      const { mgrICook } = play.game;
      mgrICook.openExplain();
      for (const { id } of Object.values(play.table('i_cook_cookbook_db')))
        mgrICook.addProficiency(id, Math.max(0, 2 * (level - 1) - mgrICook.getProficiency(id)));
    },
    work: async (play) => {
      play.gold += KITCHEN_BUDGET;
      const before = play.gold;
      await cookFor(play, 2);
      return play.gold - before;
    },
  },
  {
    trade: '餐厅跑堂',
    hour: 11,
    jobId: E_JOB_ID.waiter,
    practise: ({ game: { mgrJob, mgrPlate } }, _level, exp) => {
      mgrJob.setJobUsed(E_JOB_ID.waiter);
      mgrPlate.setCurExp(exp);
    },
    work: (play) => waitAtTables(play),
  },
  {
    trade: '早餐摊',
    hour: 7,
    hours: 3,
    practise: ({ game: { mgrBreakfast, mgrGuide } }, level) => {
      mgrGuide.forceFinishGuide(GUIDE.breakfast);
      for (let id = 1; id <= Math.min(RECIPES, 2 + level); id++) mgrBreakfast.unlockMenu(id);
    },
    work: (play) => sellBreakfast(play),
  },
  {
    trade: '物流分拣',
    hour: 8,
    jobId: E_JOB_ID.diversion,
    practise: (play, _level, exp) => {
      const { mgrJob, mgrGuide, mgrDiversion } = play.game;
      mgrJob.setJobUsed(E_JOB_ID.diversion);
      passPaper(play, E_JOB_ID.diversion);
      mgrGuide.forceFinishGuide(GUIDE.sorting);
      mgrDiversion.setCurExp(exp);
    },
    work: sortParcels,
  },
  {
    trade: '摆地摊',
    hour: 12,
    hours: AFTERNOON,
    practise: ({ game: { mgrGuide, mgrStall } }, level) => {
      mgrGuide.forceFinishGuide(GUIDE.stall);
      Object.assign((mgrStall as unknown as { record: object }).record, { stallTitleLevel: level, level });
      mgrStall.countVisit();
    },
    work: (play, level) => sellInStreet(play, 350 * COST_FACTOR ** (level - 1)),
  },
  {
    trade: '外卖骑手',
    hour: 9,
    jobId: E_JOB_ID.delivery,
    practise: (play) => {
      play.game.mgrGuide.forceFinishGuide(GUIDE.rider);
      passPaper(play, E_JOB_ID.delivery);
    },
    work: (play) => {
      play.game.mgrJob.unlockJob(E_JOB_ID.delivery);
      return deliverMeals(play, 4);
    },
  },
  { trade: '保安', hour: 9, jobId: E_JOB_ID.securityStaff, work: guardGate },
  {
    trade: '夜市烧烤',
    hour: 18,
    hours: GRILL_HOURS,
    practise: ({ game }) => game.mgrNightBBQ.openExplain(),
    work: (play) => grillFor(play, GRILL_HOURS),
  },
  { trade: '赶海', hour: 9, work: (play) => combBeach(play, { thinks: 0.5, bClever: false }) },
  { trade: '帮人搬家', hour: 9, work: (play) => moveHouse(play, 1 + (play.game.mgrGameTimer.getCurDayIndex() % 5)) },
  {
    trade: '快递驿站',
    hour: 11,
    jobId: E_JOB_ID.diversion,
    practise: ({ game: { mgrExpress } }, level) => {
      mgrExpress.beginJob();
      mgrExpress.finishJob();
      while (mgrExpress.getCurLv() < level) mgrExpress.addLevel();
    },
    work: async (play) => {
      const from = play.game.mgrGameTimer.getHour();
      return (await keepStation(play)) * (play.game.mgrGameTimer.getHour() - from);
    },
  },
  { trade: '钢材车间', hour: 8, hours: HALL_HOURS, practise: knowsHalls, work: pourSteel },
  { trade: '木材车间', hour: 8, hours: HALL_HOURS, practise: knowsHalls, work: sawWood },
  { trade: '瓷砖车间', hour: 8, hours: HALL_HOURS, practise: knowsHalls, work: glazeTiles },
  {
    trade: '带队搬砖',
    hour: 8,
    hours: CREW_HOURS,
    practise: ({ game }) => {
      for (const id of [GUIDE.crew, GUIDE.crewWages]) game.mgrGuide.forceFinishGuide(id);
    },
    work: (play) => leadCrew(play, steady),
  },
  { trade: '小滴司机', hour: 9, hours: TAXI_HOURS, work: async (play) => TAXI_HOURS * (await driveCab(play, 1)) },
];

const REST = 100;
/** Experience is estimated for a player who has worked on every third day since the job was offered, two hours each time. */
const [DAYS_BETWEEN_SHIFTS, HOURS_A_SHIFT] = [3, 2];
export function learnedBy(day: number, fromDay: number): number {
  let exp = 0;
  for (let shifts = Math.ceil((day - fromDay) / DAYS_BETWEEN_SHIFTS); shifts > 0; shifts--) exp += HOURS_A_SHIFT * learnedInAnHour(levelAt(exp));
  return exp;
}

/** Works a shift on the present day, and returns the 元 earned an hour by a player with this experience. */
export async function earnInAnHour(play: Play, { hour, hours, practise, work }: Hand, exp: number): Promise<number> {
  const { mgrAd, mgrGameTimer, mgrPlayerState } = play.game;
  mgrAd.AD_VIDEO_VALID_COUNT = 0;
  mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex(), hour * 3600);
  practise?.(play, levelAt(exp), exp);
  for (const state of Object.values(E_PLAYER_STATE)) mgrPlayerState.setStateByType(state, REST);
  await play.live({ seconds: 2 });
  play.closeAll();
  const from = mgrGameTimer.getHour();
  const pay = await work(play, levelAt(exp));
  // Some jobs are paid, and let their hours pass, only when the town is shown again.
  for (let i = 0; i < 4; i++) {
    play.closeAll();
    await play.live({ seconds: 2 });
  }
  return pay / (hours ?? mgrGameTimer.getHour() - from);
}
