import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import { platform } from '@/engine/platform/platform';
import type { VerbsOf } from '@/game/options/verbs';
import type { Actor, Offence } from '@/world/actors/Actor';
import { GameController } from '@/world/control/GameController';
import { mayWork } from '@/world/work/mayWork';
import { Const, ROLE_SKIN } from '@/zvframework/Const';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { slot } from '@/zvframework/slot';
import { mapOf } from '@/zvframework/tools/shape';
import { formatNumToStr, hoursText } from '@/zvframework/tools/texts';
import { bookShift } from './bookShift';
import { DriverTalk } from './DriverTalk';
import type { ParkingTotals } from './parking/reward';
import type { PostTotals } from './post/PostTotals';
import type { SgPatrolConfigRow } from './rows';
import { disguiseOf } from './theft';

/** Rows of `security_guard_job_db`. */
export const GUARD_JOB = { patrol: 1, post: 2, parking: 3 } as const;

/** Points needed in the nerve test. */
const MIN_NERVE_SCORE = 40;
/** Chance that a driver with a ticket offers a bribe. */
const BRIBE_CHANCE = 0.3;
/** Chance that a bribe is seen. */
const BRIBE_SEEN_CHANCE = 0.5;
const [HIRED, TOO_NERVOUS, TOO_QUICK, NO_SCRATCH] = [321_001_110, 321_001_130, 321_001_140, 321_007_030];

/** A bystander of a theft. */
export interface Suspect extends Point {
  /** Whether the bystander has told the guard about the thief. */
  bGetedClue: boolean;
}
interface Case extends Offence {
  whose: Actor;
}
interface GuardRecord {
  bUnlocked: boolean;
  /** Job id of the current patrol; 0 while off duty. */
  workingJobId: number;
  workingStartTime: number;
  /** Game seconds of the patrol that were skipped, for example on a bench. They don't count as walked, so the patrol ends later. */
  rested: number;
  warnThrowGarbageFirstCount: number;
  warnThrowGarbageSecondCount: number;
  /** Warnings to street vendors in all patrols. `tanfanBefore`: those before this patrol. */
  warnTanfanCount: number;
  tanfanBefore: number;
  postTicketCount: number;
  acceptBribesFailCount: number;
  catchedThiefCount: number;
  triggerStealId: number;
  bReceiveStealTask: boolean;
  peoples: Record<string, Suspect>;
  bReleasedCaption: boolean;
  securityParkingJoinCount: number;
  /** Whether 邢队 has told the story about parking without a scratch. */
  bNoScratch: boolean;
  /** Shifts at the gate so far. */
  postCount: number;
}

/** The guard's work for 邢队: the exam, the shifts, and the patrol through the city with its cases. */
export class mgrSecurityGuard extends DriverTalk {
  static override readonly RECORD_KEY = 'mgrSecurityGuard';
  static readonly verbs: VerbsOf<'guard.post' | 'guard.parking'> = {
    'guard.post': { run: () => mgrSecurityGuard.openPost() },
    'guard.parking': { run: () => mgrSecurityGuard.openParking() },
  };
  private static record: GuardRecord;
  private static stopIndex = 0;
  private static readonly cases = new Map<Offence['kind'], Actor>();
  /** Pay of the last patrol, for the settlement. */
  private static paid = 0;
  /** Whether a driver has offered a bribe on this patrol. */
  private static bOffered = false;

  static override onLoad(): void {
    mgrSecurityGuard.stopIndex = 0;
    mgrSecurityGuard.cases.clear();
    mgrSecurityGuard.paid = 0;
    mgrSecurityGuard.bOffered = false;
    mgrSecurityGuard.loadRecord();
    mgrSecurityGuard.collectTalk();
    game.mgrGameTimer.timePassed((seconds, bSkipped) => {
      if (bSkipped && mgrSecurityGuard.isWorking()) mgrSecurityGuard.change({ rested: mgrSecurityGuard.record.rested + seconds });
    });
    slot.on(mgrSecurityGuard, { MSG_THEFT_HAPPENING: (triggerId) => mgrSecurityGuard.onTheft(triggerId) });
  }
  static loadRecord(): void {
    mgrSecurityGuard.record = mgrSecurityGuard.read<GuardRecord>({
      bUnlocked: false,
      workingJobId: 0,
      workingStartTime: 0,
      rested: 0,
      warnThrowGarbageFirstCount: 0,
      warnThrowGarbageSecondCount: 0,
      warnTanfanCount: 0,
      tanfanBefore: 0,
      postTicketCount: 0,
      acceptBribesFailCount: 0,
      catchedThiefCount: 0,
      triggerStealId: 0,
      bReceiveStealTask: false,
      peoples: mapOf({ x: 0, y: 0, bGetedClue: false }),
      bReleasedCaption: false,
      securityParkingJoinCount: 0,
      bNoScratch: false,
      postCount: 0,
    });
  }
  /** Puts the uniform on again if the save is from the middle of a patrol. */
  static override onStart(): void {
    mgrSecurityGuard.dress();
  }
  private static dress(): void {
    game.mgrGame.setTempSkin(mgrSecurityGuard.isWorking() ? ROLE_SKIN.SECURITY : '', 'patrol');
  }
  static saveRecord(): void {
    mgrSecurityGuard.save(mgrSecurityGuard.record);
  }
  private static change(change: Partial<GuardRecord>): void {
    Object.assign(mgrSecurityGuard.record, change);
    mgrSecurityGuard.saveRecord();
  }

  // ——— becoming a guard

  static isUnlocked(): boolean {
    return mgrSecurityGuard.record.bUnlocked;
  }
  static unlockSecurityGuardJob(): void {
    mgrSecurityGuard.change({ bUnlocked: true });
  }
  /** Keeps in the save that the exam is paid for, so that closing the page in one of its two tests costs no second fee. */
  static sitExam(exam: 1 | 2): void {
    game.mgrShift.keep('mgrSecurityGuard', { ...mgrSecurityGuard.freshShift, exam });
  }
  /** Takes the score of the first test, which needs a sharp eye. The second one tests the nerves. */
  static submitCarefulTest(score: number): void {
    game.mgrShift.close('mgrSecurityGuard');
    if (score >= 100) game.mgrDirector.openDialog('vSecurityGuardNerverTestDialog');
    else game.mgrStory.playStory(TOO_QUICK);
  }
  static submitCourageTestScore(score: number): void {
    game.mgrShift.close('mgrSecurityGuard');
    if (score >= MIN_NERVE_SCORE) mgrSecurityGuard.unlockSecurityGuardJob();
    game.mgrStory.playStory(score >= MIN_NERVE_SCORE ? HIRED : TOO_NERVOUS);
  }

  // ——— jobs

  /** Whether a shift of this job can begin now. If not, the player is told why. */
  static mayBegin(jobId: number): boolean {
    const job = cfg.get_security_guard_job_db(jobId);
    if (!job || !mayWork({ from: 0, to: 24 })) return false;
    if (mgrSecurityGuard.isOpenNow(jobId)) return true;
    return game.mgrTip.refuse(`现在不是接取时间！每天${mgrSecurityGuard.tellHours(jobId)}`);
  }
  /** Returns the hours in which a shift can begin. */
  static tellHours(jobId: number): string {
    const [first, last] = cfg.get_security_guard_job_db(jobId)!.receiveHours;
    return hoursText(first, last + 1);
  }
  /** Whether a shift can begin at this hour. The last hour counts in full. */
  static isOpenNow(jobId: number): boolean {
    const [first, last] = cfg.get_security_guard_job_db(jobId)?.receiveHours ?? [0, -1];
    const hour = Math.floor(game.mgrGameTimer.getHour());
    return first <= hour && hour <= last;
  }
  static openPost(): boolean {
    if (!mgrSecurityGuard.mayBegin(GUARD_JOB.post)) return false;
    game.mgrDirector.openDialog('vSecurityPostDialog', {}, true);
    return true;
  }
  static openParking(): boolean {
    if (!mgrSecurityGuard.mayBegin(GUARD_JOB.parking)) return false;
    game.mgrDirector.openDialog('vSecurityParkingDialog', {}, true);
    return true;
  }
  static getPostCount(): number {
    return mgrSecurityGuard.record.postCount;
  }
  static finishPost(): void {
    mgrSecurityGuard.change({ postCount: mgrSecurityGuard.record.postCount + 1 });
  }
  static isreleasedCaption(): boolean {
    return mgrSecurityGuard.record.bReleasedCaption;
  }
  static releaseCaption(): void {
    mgrSecurityGuard.change({ bReleasedCaption: true });
  }
  /** `exam`: the test that the player is taking, 1 or 2, or 0. */
  static readonly freshShift: ParkingTotals & { post: PostTotals; exam: number } = {
    exam: 0,
    ...{ parkingFinishCount: 0, exitingFinishCount: 0, parkingFailedCount: 0 },
    ...{ accidentNotDealCount: 0, accidentDealGoodCount: 0, accidentDealBadCount: 0, accidentComplaintCount: 0 },
    ...{ worked: 1, payRate: 1 },
    post: { totalPriceUp: 0, totalPriceDown: 0, fined: 0, hours: 0 },
  };
  /**
   * Called after the page was closed in the middle: reopens an exam, or pays a shift at the gate or in the car park. A patrol isn't settled here,
   * because it goes on.
   */
  static settleShift({ post, exam, ...parking }: typeof mgrSecurityGuard.freshShift): void {
    if (exam > 0) {
      game.mgrTip.showMsgTip('交过钱的考试还没考完，接着考。');
      game.mgrDirector.openDialog(exam === 1 ? 'vSecurityGuardDetailTestDialog' : 'vSecurityGuardNerverTestDialog');
    } else if (post.totalPriceUp + post.totalPriceDown > 0) game.mgrDirector.openDialog('vSecurityPostOverDialog', post);
    else game.mgrDirector.openDialog('vSecurityParkingSettlementDialog', parking);
  }
  declare static securityParkingJoinCount: number;
  static joinParkingGame(): void {
    mgrSecurityGuard.change({ securityParkingJoinCount: mgrSecurityGuard.record.securityParkingJoinCount + 1 });
  }

  /** Plays 邢队's story about parking without a scratch, the first time only. */
  static tellNoScratch(then: () => void): void {
    if (mgrSecurityGuard.record.bNoScratch) then();
    else {
      mgrSecurityGuard.change({ bNoScratch: true });
      game.mgrStory.playStory(NO_SCRATCH, null, null, then);
    }
  }

  // ——— the patrol

  static isWorking(): boolean {
    return mgrSecurityGuard.record.workingJobId !== 0;
  }
  /** The start of this patrol, which also identifies it. */
  static get patrolStart(): number {
    return mgrSecurityGuard.record.workingStartTime;
  }
  /** Begins a patrol. The caller checks for other work. */
  static acceptJob(jobId: number): boolean {
    const role = GameController.ins?.role;
    if (role && game.mgrGame.getCurInArea(role)) return game.mgrTip.refuse('当前区域无法开启保安工作');
    if (!mgrSecurityGuard.isOpenNow(jobId)) return false;
    mgrSecurityGuard.bOffered = false;
    mgrSecurityGuard.change({
      workingJobId: jobId,
      workingStartTime: game.mgrGameTimer.getCurTime(),
      rested: 0,
      warnThrowGarbageFirstCount: 0,
      warnThrowGarbageSecondCount: 0,
      tanfanBefore: mgrSecurityGuard.record.warnTanfanCount,
      postTicketCount: 0,
      acceptBribesFailCount: 0,
      catchedThiefCount: 0,
      triggerStealId: 0,
      bReceiveStealTask: false,
      peoples: {},
    });
    mgrSecurityGuard.dress();
    return true;
  }

  /** Pays the patrol when its time is over. */
  static tryFinishJob(): void {
    const { record } = mgrSecurityGuard;
    const job = cfg.get_security_guard_job_db(record.workingJobId);
    if (!job) return;
    if (record.workingStartTime === 0) mgrSecurityGuard.change({ workingStartTime: game.mgrGameTimer.getCurTime() });
    if (mgrSecurityGuard.walked < 1) return;
    mgrSecurityGuard.payPatrol();
    game.mgrDirector.openDialog('vSGPatrolSettlementDialog');
  }
  /** Ends the patrol early and pays for the time walked, also when the player goes to bed during it. */
  static endPatrol(): void {
    const hours = mgrSecurityGuard.walked * mgrSecurityGuard.lasts;
    mgrSecurityGuard.payPatrol();
    bookShift(hours, mgrSecurityGuard.getPatrolNormalTaskFinishCount() + mgrSecurityGuard.getPatrolSpecialTaskFinishCount() === 0);
    game.mgrTip.showMsgTip(`巡逻提前收工，工资${formatNumToStr(mgrSecurityGuard.paid)}块!`);
  }
  private static payPatrol(): void {
    const { record } = mgrSecurityGuard;
    const raised = mgrSecurityGuard.raisedPay();
    const pay = mgrSecurityGuard.getJobProfit();
    Object.assign(record, { workingJobId: 0, workingStartTime: 0, peoples: {} });
    mgrSecurityGuard.paid = pay;
    mgrSecurityGuard.dress();
    game.mgrGameVip.settlement('INCOME', raised);
    game.mgrBag.addItemAmount(Const.ITEM_ID_GOLD, pay, ITEM_REASON_DB_ID.patrol);
    mgrSecurityGuard.saveRecord();
  }

  private static get pays(): SgPatrolConfigRow {
    return cfg.get_SG_patrol_config(1)!;
  }
  /** Game hours of a whole patrol. */
  private static get lasts(): number {
    return cfg.get_security_guard_job_db(mgrSecurityGuard.record.workingJobId)?.duration ?? 1;
  }
  /** The part of the patrol's time that is over, 0 to 1. */
  private static get walked(): number {
    const { lasts, record } = mgrSecurityGuard;
    return Math.min(1, Math.max(0, game.mgrGameTimer.getCurTime() - record.workingStartTime - record.rested) / (3600 * lasts));
  }
  private static raisedPay(): number {
    const { baseTaskReward, normalTaskReward, normalTaskMost, stealTaskReward } = mgrSecurityGuard.pays;
    const normal = Math.min(normalTaskMost, mgrSecurityGuard.getPatrolNormalTaskFinishCount());
    const earned =
      baseTaskReward * mgrSecurityGuard.walked + normal * normalTaskReward + mgrSecurityGuard.getPatrolSpecialTaskFinishCount() * stealTaskReward;
    return game.mgrBuff.getSalaryAfaterBuff(E_BUFF_TYPE.INCOME_SECURITY_GUARD, earned);
  }
  /** Returns the pay of this patrol so far, or after its end the pay of the last one. */
  static getJobProfit(): number {
    if (!mgrSecurityGuard.isWorking()) return mgrSecurityGuard.paid;
    const earned = Math.round(game.mgrGameVip.calcValue('INCOME', mgrSecurityGuard.raisedPay()));
    return Math.max(0, earned - mgrSecurityGuard.getBribePunish());
  }
  /** Returns the pay beyond the base pay. */
  static getTaskReard(): number {
    const { getJobProfit, getBribePunish, pays } = mgrSecurityGuard;
    return Math.max(0, getJobProfit() + getBribePunish() - pays.baseTaskReward);
  }
  /** Returns the fine for bribes that were seen. */
  static getBribePunish(): number {
    return mgrSecurityGuard.record.acceptBribesFailCount * mgrSecurityGuard.pays.bribeFine;
  }
  /** Returns a driver's bribe in 元, at most one in a patrol; 0 for none. */
  static offeredBribe(): number {
    if (mgrSecurityGuard.bOffered || platform.random() >= BRIBE_CHANCE) return 0;
    mgrSecurityGuard.bOffered = true;
    return mgrSecurityGuard.pays.bribe;
  }
  /** Takes the bribe. If it is seen, the money goes back and the player is fined. */
  static takeBribe(): void {
    if (!mgrSecurityGuard.isWorking()) return;
    const { bribe, bribeFine } = mgrSecurityGuard.pays;
    if (platform.random() < BRIBE_SEEN_CHANCE) {
      mgrSecurityGuard.count('acceptBribesFailCount');
      game.mgrTip.showMsgTip(`邢队就在对面吃面。钱退了，再扣${bribeFine}块。`);
      return;
    }
    game.mgrBag.addItemAmount(Const.ITEM_ID_GOLD, bribe, ITEM_REASON_DB_ID.patrol);
    game.mgrTip.showMsgTip(`多了${bribe}块。帽子有点沉。`);
  }
  static getPatrolNormalTaskFinishCount(): number {
    const { warnThrowGarbageFirstCount, warnThrowGarbageSecondCount, warnTanfanCount, tanfanBefore, postTicketCount } = mgrSecurityGuard.record;
    return warnThrowGarbageFirstCount + warnThrowGarbageSecondCount + (warnTanfanCount - tanfanBefore) + postTicketCount;
  }
  static getPatrolSpecialTaskFinishCount(): number {
    return mgrSecurityGuard.record.catchedThiefCount;
  }
  static isHavePatrolSpecialTask(): boolean {
    return mgrSecurityGuard.isWorking() && mgrSecurityGuard.record.bReceiveStealTask;
  }

  /** Returns the case of this kind to which the guard is called: the nearest, and then the same one until it is over. */
  static caseOf(kind: Offence['kind']): Case | undefined {
    const world = GameController.ins;
    if (!world?.role) return undefined;
    const { x, y } = world.role;
    const look = (whose: Actor): Case | [] => {
      const { offence } = whose;
      return offence?.kind === kind ? { ...offence, whose } : [];
    };
    const known = mgrSecurityGuard.cases.get(kind);
    const still = known && world.dynamicActors.has(known.uuid) ? look(known) : [];
    if (!Array.isArray(still)) return still;
    const far = ({ at }: Offence) => Math.hypot(at.x - x, at.y - y);
    const next = [...world.dynamicActors.values()].flatMap(look).sort((a, b) => far(a) - far(b))[0];
    if (next) mgrSecurityGuard.cases.set(kind, next.whose);
    else mgrSecurityGuard.cases.delete(kind);
    return next;
  }
  /** Whether this person, or this litter, belongs to one of the guard's cases. */
  static isCase(whom: Readonly<Point>): boolean {
    return [...mgrSecurityGuard.cases.values()].some((whose) => {
      const at = whose.offence?.at;
      return at !== undefined && (whose === whom || (at.x === whom.x && at.y === whom.y));
    });
  }

  private static count(
    what:
      | 'warnThrowGarbageFirstCount'
      | 'warnThrowGarbageSecondCount'
      | 'warnTanfanCount'
      | 'postTicketCount'
      | 'catchedThiefCount'
      | 'acceptBribesFailCount',
  ): void {
    mgrSecurityGuard.record[what]++;
    mgrSecurityGuard.saveRecord();
  }
  static finishWarnGarbageRoleFirst(): void {
    mgrSecurityGuard.count('warnThrowGarbageFirstCount');
  }
  static finishWarnGarbageRoleSecond(): void {
    mgrSecurityGuard.count('warnThrowGarbageSecondCount');
  }
  static finishWarnTanfan(): void {
    mgrSecurityGuard.count('warnTanfanCount');
  }
  static finishPostTicket(): void {
    mgrSecurityGuard.count('postTicketCount');
  }
  static finisCatchThief(): void {
    mgrSecurityGuard.count('catchedThiefCount');
  }

  // ——— the theft

  private static onTheft(triggerStealId: number): void {
    if (mgrSecurityGuard.isWorking()) mgrSecurityGuard.change({ triggerStealId });
  }
  private static get pretend() {
    return disguiseOf(mgrSecurityGuard.record.triggerStealId);
  }
  static receiveStealTask(): void {
    const { pretend } = mgrSecurityGuard;
    if (!pretend) return;
    const { x, y } = mgrSecurityGuard.getTriggerPathPoint();
    mgrSecurityGuard.stopIndex = 0;
    mgrSecurityGuard.change({
      bReceiveStealTask: true,
      peoples: Object.fromEntries(pretend.otherPeople.map((_, i) => [i, { x, y, bGetedClue: false }])),
    });
    MsgHandler.sendMsg('MSG_RECEIVE_THEFT_TASK');
  }
  static getTriggerPathPoint(): Point {
    return game.mgrGame.getPathPointData(cfg.get_thief_trigger_db(mgrSecurityGuard.record.triggerStealId)?.pathPoint ?? '') ?? { x: 0, y: 0 };
  }
  /** Returns the number of the next place for a bystander. */
  static getStopIndex(): number {
    return mgrSecurityGuard.stopIndex++;
  }
  /** The bystanders of the theft. */
  static getPeoples(): Readonly<Record<string, Suspect>> {
    return mgrSecurityGuard.record.peoples;
  }
  static getPeopleInfo(index: number): Suspect | undefined {
    return mgrSecurityGuard.record.peoples[index];
  }
  static getPeopleSpineId(index: number): string {
    return mgrSecurityGuard.pretend?.otherPeople[index]?.[0] ?? '';
  }
  static getPeopleStoryId(index: number): number {
    return mgrSecurityGuard.pretend?.otherPeople[index]?.[1] ?? 0;
  }
  /** Notes that a bystander has told the guard about the thief. */
  static takeClue(index: number): void {
    const suspect = mgrSecurityGuard.getPeopleInfo(index);
    if (!suspect) return;
    suspect.bGetedClue = true;
    mgrSecurityGuard.saveRecord();
  }
  static isCollectEnoughClue(): boolean {
    return Object.values(mgrSecurityGuard.record.peoples).every(({ bGetedClue }) => bGetedClue);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrSecurityGuard: typeof mgrSecurityGuard;
  }
}
declare module '@/game/options/rows' {
  interface Verbs {
    /** Begins a shift at the gate of 永兴小区. */
    'guard.post': object;
    /** Begins a shift in the car park. */
    'guard.parking': object;
  }
}
