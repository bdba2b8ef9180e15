import { usualOddHour } from '#content/goods/oddHours';
import { cfg } from '@/cfg';
import type { JobAgentJobsRow } from '@/game/bricks/rows';
import { Condition } from '@/world/condition/Condition';
import { hourText, type Raised } from '@/world/work/tellHour';
import { E_JOB_ID, type JobId } from '@/zvframework/Const';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { type Later, later } from '@/zvframework/later';
import { hoursTo, hoursUntil, isFarther, isInReachToday, nearest } from '@/zvframework/leadTo';
import { slot } from '@/zvframework/slot';
import { clamp } from '@/zvframework/tools/data';
import { randomOne } from '@/zvframework/tools/random';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { formatNumToStr, opensText } from '@/zvframework/tools/texts';
import { HOUR } from '@/zvframework/tools/time';
import { onOptionPaid } from './GameProxy';
import { type Hour, hourOf, hoursOfShift, noticeOf, raisedAt } from './hourOf';
import type { OptionRow } from './rows';
import { verbOf } from './verbs';
import { AGENCY, type FoundWork, findSought, leadToOffer, nameOf, openWaysToWork, setOut, wayToWork } from './waysToWork';
import { offersByPlace, type Paid, type Timed, timedByPlace, type Work, workByPlace } from './workByPlace';

/** Day from which players are sent to the best-paid work, and no longer to odd jobs first. */
const FIRST_SKILLED_DAY = 15;
/** The last day on which a player who has only carried bricks is told of other work. */
const LAST_NEWCOMER_DAY = 2;
/** Placeholder in the text of steps that ask for odd jobs. */
const ODD_JOBS = '%jobs';
/** 元 an hour for leading three workers. */
const LEADER_PAY = 100;
/** Hours that the player may have to wait at a door to which they are led. */
const MAX_WAIT_HOURS = 0.5;
/** Hours of work in a day: when jobs are compared, no more of them count. */
const MAX_WORK_HOURS = 8;

const opensLater = (bEarly: boolean, from: number): string => (bEarly ? `，${from}点开工` : '');

/** The next shift: its opening in words such as "永兴工地: 明早7点开工", and the hours until then. */
interface Shift extends Later {
  hours: number;
}

const named = slot.memory((): { day: number; jobs: readonly JobId[] } => ({ day: 0, jobs: [] }));

/** Remembers options used today or in this life, and lines already heard. */
export class mgrOptions extends GameManager {
  static override readonly RECORD_KEY = 'mgrOptions';
  /** Option id → the day of its last use. */
  private static used: Record<number, number> = {};
  /** Option id → uses on that day, for options that bring less mood each time. */
  private static times: Record<number, number> = {};
  /** Name on the map, or of a series of stories → lines heard there, the newest last. */
  private static heard: Record<string, number[]> = {};
  /** Story → lines and answers that have already had their effect, until the story has been heard to its end. */
  private static felt: Record<number, number[]> = {};

  static override onLoad(): void {
    openWaysToWork();
    slot.on(mgrOptions, { MSG_AD_EVENT_SUCCESSD: onOptionPaid });
    const { used, times, heard, felt } = mgrOptions.read<{
      used: Record<number, number>;
      times: Record<number, number>;
      heard: Record<string, number[]>;
      felt: Record<number, number[]>;
    }>({ used: mapOf(0), times: mapOf(0), heard: mapOf(listOf(0)), felt: mapOf(listOf(0)) });
    Object.assign(mgrOptions, { used, times, heard, felt });
  }
  static isUsed({ id, once }: Pick<OptionRow, 'id' | 'once'>): boolean {
    const day = mgrOptions.used[id];
    return once === 'day' ? day === game.mgrGameTimer.getCurDayIndex() : once === 'save' && day !== undefined;
  }
  static daysSince(optionId: number): number {
    return game.mgrGameTimer.getCurDayIndex() - (mgrOptions.used[optionId] ?? Number.NEGATIVE_INFINITY);
  }
  static use({ id, once, fades }: Pick<OptionRow, 'id' | 'once' | 'fades'>): void {
    if (!once && !fades) return;
    if (fades) mgrOptions.times[id] = mgrOptions.timesToday(id) + 1;
    mgrOptions.used[id] = game.mgrGameTimer.getCurDayIndex();
    mgrOptions.store();
  }
  private static store(): void {
    const { used, times, heard, felt } = mgrOptions;
    mgrOptions.save({ used, times, heard, felt });
  }
  /**
   * Returns whether this line or answer of a story may have its effect, and remembers it. If the game is closed midway the story begins anew, but
   * favour and money must not change twice.
   */
  static feels(storyId: number, id: number): boolean {
    if (mgrOptions.hasFelt(storyId, id)) return false;
    (mgrOptions.felt[storyId] ??= []).push(id);
    mgrOptions.store();
    return true;
  }
  static hasFelt(storyId: number, id: number): boolean {
    return mgrOptions.felt[storyId]?.includes(id) === true;
  }
  /** Called when a story has been heard to its end. Told another time, it has its effects again. */
  static endTalk(storyId: number): void {
    if (!mgrOptions.felt[storyId]) return;
    delete mgrOptions.felt[storyId];
    mgrOptions.store();
  }
  static heardFrom(npcTag: string): readonly number[] {
    return mgrOptions.heard[npcTag] ?? [];
  }
  /**
   * Returns the next line of a person: one that hasn't been heard yet, or else the one heard longest ago. New lines that fit `rather` come first.
   * `hear` remembers a line in the save. An offer whose story has `turns` tells another one each time; `rounds` of `content/goods/rounds` makes such
   * stories out of bare lines.
   * @piece stories
   */
  static turnOf<T extends { id: number }>(npcTag: string, rows: readonly T[], rather: (row: T) => boolean = () => true): T | undefined {
    const heard = mgrOptions.heardFrom(npcTag);
    const fresh = rows.filter(({ id }) => !heard.includes(id));
    const oldest = heard.find((old) => rows.some(({ id }) => id === old));
    return randomOne(fresh.filter(rather)) ?? randomOne(fresh) ?? rows.find(({ id }) => id === oldest);
  }
  static hear(npcTag: string, greeting: number): void {
    mgrOptions.heard[npcTag] = [...mgrOptions.heardFrom(npcTag).filter((id) => id !== greeting), greeting];
    mgrOptions.store();
  }
  private static timesToday(id: number): number {
    return mgrOptions.used[id] === game.mgrGameTimer.getCurDayIndex() ? (mgrOptions.times[id] ?? 0) : 0;
  }
  /** Mood that the option brings this time. */
  static joyOf({ id, feelNum = 0, fades }: Pick<OptionRow, 'id' | 'feelNum' | 'fades'>): number {
    return fades ? Math.floor(feelNum / 2 ** mgrOptions.timesToday(id)) : feelNum;
  }

  // ——— paid work

  /** Places that choose their options by rules of their own, by their name on the map. */
  static readonly offersNow: Record<string, () => readonly OptionRow[]> = {};
  /** All options of a place, also those that are not offered now. */
  static offersOf(npcTag: string): readonly OptionRow[] {
    return mgrOptions.offersNow[npcTag]?.() ?? offersByPlace().get(npcTag) ?? [];
  }
  /** Options of a place with fixed hours, including those already used today. */
  static timedOf(npcTag: string): readonly Timed[] {
    return timedByPlace().get(npcTag) ?? [];
  }
  /** Whether the work can begin now. */
  static isOpenNow(row: Work): boolean {
    const hour = game.mgrGameTimer.getHour();
    return game.GameProxy.isOffered(row) && hour >= row.work.from && hour <= row.work.to;
  }
  /** Whether the hours of this work are over for today. */
  static isOverToday({ work }: Paid): boolean {
    return work !== undefined && game.mgrGameTimer.getHour() > work.to;
  }
  /**
   * Returns the next shift at a place whose work can't begin now. Undefined if work can begin now, or will when the player gets there, or if there is
   * none.
   */
  static nextShift(npcTag: string): Shift | undefined {
    const work = (workByPlace().get(npcTag) ?? []).filter(game.GameProxy.isOffered);
    if (work.length === 0 || work.some(mgrOptions.isOpenNow)) return undefined;
    return mgrOptions.shiftOf(npcTag, work);
  }
  /** Whether this place offers work for which the player has to be fit. */
  static wantsStrength(npcTag: string): boolean {
    return (
      workByPlace()
        .get(npcTag)
        ?.some(({ work }) => !work.bSeated) ?? false
    );
  }
  /** Whether the work at this place begins later, but by the time the player gets there. */
  private static isOpenSoon(npcTag: string, from: number): boolean {
    const hour = game.mgrGameTimer.getHour();
    return hour < from && hour + hoursTo(npcTag) + MAX_WAIT_HOURS > from;
  }
  /** Whether the hours of this work end before the player can get there. */
  private static readonly isOutOfReach = (npcTag: string, { work: { to } }: Work): boolean => isFarther(npcTag, hoursUntil(to));
  private static shiftOf(npcTag: string, work: readonly Work[]): Shift | undefined {
    const hour = game.mgrGameTimer.getHour();
    const starts = work.map((row) => row.work.from);
    const from = Math.min(...(starts.some((start) => start > hour) ? starts.filter((start) => start > hour) : starts));
    if (mgrOptions.isOpenSoon(npcTag, from)) return undefined;
    // The player's own stall opens later than the street around it, so the stall is named.
    const stall = work.find(({ work: { until = 0 } }) => until > game.mgrGameTimer.dayEndTime / HOUR);
    const what = stall?.name ?? game.mgrGame.getNpcFeedbackConfig(npcTag)?.npcName;
    const says = `${what}: ${opensText(from, hour)}开工`;
    return { ...later(says, from), hours: (from - hour + 24) % 24 };
  }
  /** Whether the player has never done this work. */
  static isNew({ work: { jobId } }: Work): boolean {
    return jobId !== undefined && !game.mgrJob.knowsJob(jobId);
  }
  /** Whether the player has already done this job today, if it exists only once a day. */
  static isDoneToday(jobId: JobId): boolean {
    return [...workByPlace().values()].flat().some((row) => row.work.jobId === jobId && game.GameProxy.isWorkOfToday(row));
  }
  /** Returns a filter for the work that the step still waits for, if each kind counts once. For other steps nothing passes. */
  static countsFor(plotTaskId: number): (row: Work) => boolean {
    const { baseTaskId = 0 } = cfg.get_plot_main_task_db(plotTaskId) ?? {};
    return ({ work: { jobId } }) => jobId !== undefined && game.mgrTask.isStillMissing(baseTaskId, String(jobId));
  }
  /** Returns the next shift that counts for the step, or any if the step asks for no special work. Undefined while one can begin now. */
  static nextMissingShift(plotTaskId: number): Shift | undefined {
    const counts = mgrOptions.countsFor(plotTaskId);
    const all = [...workByPlace()].flatMap(([tag, rows]) => rows.filter(game.GameProxy.isOffered).map((row) => ({ tag, row })));
    const counted = all.filter(({ row }) => counts(row));
    const missing = counted.length > 0 ? counted : all;
    if (missing.some(({ tag, row }) => mgrOptions.isOpenNow(row) && !mgrOptions.isOutOfReach(tag, row))) return undefined;
    const hour = game.mgrGameTimer.getHour();
    const until = ({ row }: (typeof missing)[number]) => (row.work.from - hour + 24) % 24;
    const [next] = missing.sort((a, b) => until(a) - until(b));
    return next && mgrOptions.shiftOf(next.tag, [next.row]);
  }
  /** Returns where the way to `work` leads now, such as "去大众澡堂" or "去找雷叔"; '' if there is no work. */
  static tellWayToWork(): string {
    const { tag } = wayToWork('work') ?? {};
    return tag ? `去${tag.startsWith('NPC') ? '找' : ''}${nameOf(tag)}` : '';
  }
  /** Whether the days of odd jobs are over, so that pay decides. */
  static isSkilled(): boolean {
    return game.mgrGameTimer.getCurDayIndex() >= FIRST_SKILLED_DAY;
  }
  /** Whether the player reads each day what pays best: from `FIRST_SKILLED_DAY` on, or after the first paid debt. */
  private static knowsWork(): boolean {
    return mgrOptions.isSkilled() || game.mgrTask.countPaidDebts() > 0;
  }
  /** Whether the player is led to the best pay, and not to work that is new to them. Also true if money for a debt will soon be missing. */
  static countsPay(): boolean {
    return mgrOptions.knowsWork() || game.mgrTask.lacksSoon();
  }
  /** Whether leading three workers is the best work now. It is possible on every third day, if the player reaches the agency in time. */
  static isBestToLead(): boolean {
    const { mgrContracter, GameProxy } = game;
    if (!mgrOptions.isSkilled() || !mgrContracter.canLeadNow() || !isInReachToday(AGENCY, 0, mgrContracter.shiftHours.to)) return false;
    const isBetter = (row?: Work) => (row?.work.hour ?? 0) > LEADER_PAY;
    // Checked first, because on most days nothing better is offered at all.
    const bBetter = [...workByPlace().values()].flat().some((row) => isBetter(row) && GameProxy.isOffered(row));
    return !(bBetter && isBetter(mgrOptions.bestPaid()?.row));
  }
  /** Returns what an hour of delivering meals has lately brought the player. 0 if there are no orders today, or if other work pays more. */
  static hourAsRider(): number {
    const { mgrDelivery, mgrJob, mgrCataclysm } = game;
    const hour = mgrJob.earnedIn(E_JOB_ID.delivery) ?? 0;
    const bOrders = mgrDelivery.isTooEarly() || mgrDelivery.isWorthBeginning();
    if (hour <= 0 || !mgrOptions.knowsWork() || !mgrDelivery.canWork() || !bOrders || mgrCataclysm.isTownClosed()) return 0;
    const best = mgrOptions.isBestToLead() ? 'lead' : mgrOptions.bestPaid()?.row;
    return hour > (best === 'lead' ? LEADER_PAY : best ? mgrOptions.usualHourOf(best) : 0) ? hour : 0;
  }
  /** Returns what an hour brings a skilled player, to compare jobs. */
  private static steadyHourOf(row: Paid): number {
    const { method, hour = 0 } = row.work ?? {};
    return method ? hourOf(row)[1] : hour;
  }
  /** Returns the work that brings most in the hours left today, whatever a step asks for. Better work that opens soon is worth the wait. */
  static bestPaid(): ReturnType<typeof mgrOptions.workToDo> {
    return mgrOptions.workToDo(() => false, mgrOptions.isSkilled(), true);
  }
  /** Whether this option opens the agency's board, on which all kinds of work are offered. */
  static isBoard({ does }: OptionRow): boolean {
    return does?.includes('MSG_FINISH_SHIFT') === true;
  }
  /** Whether this notice hangs on the agency's board today. */
  static isPosted({ id, preTaskId, condition }: JobAgentJobsRow): boolean {
    return preTaskId ? game.mgrPlot.isTaskFinished(preTaskId) : Condition.holds(condition, `job_agent_jobs_db ${id}`);
  }
  static readonly wayToWork = wayToWork;
  static readonly setOut = setOut;
  static readonly leadToOffer = leadToOffer;
  static readonly findSought = findSought;
  static readonly hoursOfShift = hoursOfShift;
  /**
   * Returns the pay of an hour today as text, for a clumsy player and a skilled one, without the part that the agency `keeps`; '' for unpaid work.
   */
  static tellHour(door: Paid | undefined, notice = door && noticeOf(door), keeps = 0): string {
    const [least, most] = mgrOptions.hourToday(door, notice, keeps);
    return most > 0 ? hourText(least, most) : '';
  }
  /** Returns the pay of an hour today in whole 元, without the part that the agency `keeps`. */
  static hourToday(door: Paid | undefined, notice = door && noticeOf(door), keeps = 0): Hour {
    const [least, most] = hourOf(door, notice);
    const today = (pay: number) => Math.round(mgrOptions.ofToday(pay * (1 - keeps), mgrOptions.raisedNow(door, notice)));
    return [today(least), today(most)];
  }
  /** Returns today's pay of an hour in this job, wherever it is offered. */
  static hourOfTrade(jobId: JobId): Hour {
    const rows = [...workByPlace().values()].flat();
    return mgrOptions.hourToday(rows.find(({ work }) => work.jobId === jobId));
  }
  /** Returns which buffs and privileges raise the pay now. Today's buffs don't count for work whose hours are over. */
  private static raisedNow(door: Paid | undefined, notice = door && noticeOf(door)): Raised {
    const raised = raisedAt(door, notice);
    return door && mgrOptions.isOverToday(door) ? { ...raised, buff: 'none' } : raised;
  }
  private static withLuck(pay: number, { buff = E_BUFF_TYPE.INCOME_ALL }: Raised): number {
    return buff === 'none' ? pay : game.mgrBuff.getSalaryAfaterBuff(buff, pay);
  }
  /** Returns what the player really gets today for this pay, with buffs and privileges. */
  static ofToday(pay: number, raised: Raised): number {
    const { vip = 'INCOME' } = raised;
    const lucky = mgrOptions.withLuck(pay, raised);
    return vip === 'none' ? lucky : game.mgrGameVip.calcValue(vip, lucky);
  }
  /** Returns a note if buffs raise the pay today, or ''. */
  static tellLuck(row: Paid): string {
    return mgrOptions.withLuck(1, mgrOptions.raisedNow(row)) > 1 ? '今天工钱高' : '';
  }
  /** Returns how many hours and days of the best-paid work bring this sum; 0 while none is open. */
  static workFor(gold: number): { hours: number; days: number } {
    const now = mgrOptions.hoursFor(gold, mgrOptions.isBestToLead() ? 'lead' : mgrOptions.bestPaid()?.row);
    // In the evening only poorly paid work is open, so for a long time the best work of a whole day counts.
    const hours = now > MAX_WORK_HOURS ? Math.min(now, mgrOptions.hoursFor(gold, mgrOptions.bestOfADay()) || now) : now;
    return { hours, days: Math.ceil(hours / MAX_WORK_HOURS) };
  }
  /** Returns how long the player has to work for this sum: "5个钟头", "4天"; '' while no work is open. */
  static tellWorkFor(gold: number): string {
    const { hours, days } = mgrOptions.workFor(gold);
    return days > 1 ? `${days}天` : hours > 0 ? `${hours}个钟头` : '';
  }
  /** Returns the usual pay for an hour of this work: what the player has earned with it before, or else the average of clumsy and skilled pay. */
  private static usualHourOf(row: Work): number {
    const [least, most] = hourOf(row);
    return game.mgrJob.earnedIn(row.work.jobId) ?? mgrOptions.ofToday((least + most) / 2, raisedAt(row));
  }
  /** Whether the player can pay for the goods that this work needs. */
  private static paysForGoods({ effects }: Work): boolean {
    return effects.every((effect) => effect.do !== 'act' || (verbOf(effect.verb)?.least?.() ?? 0) <= game.mgrBag.gold);
  }
  /** Returns the pay of an hour that is certain; 0 for work that needs goods first. */
  private static sureHourOf(row: Work): number {
    return row.takes ? 0 : (game.mgrJob.earnedIn(row.work.jobId) ?? mgrOptions.ofToday(hourOf(row)[0], raisedAt(row)));
  }
  /**
   * Tells whether the player can still earn a sum today. If so, with how many shifts of the best-paid work, "跑堂再干3班就够", and with which other,
   * "，10点起跑堂也行". If not, what the rest of the day brings, "跑堂到晚上约60块". '' while nothing is open.
   */
  static tellToday(gold: number): string {
    const { row } = (!mgrOptions.isBestToLead() && mgrOptions.bestPaid()) || {};
    if (!row || mgrOptions.usualHourOf(row) <= 0) return '';
    const { called = row.name } = row.work;
    const [shifts, most, pay] = mgrOptions.shiftsFor(gold, row);
    return shifts > most
      ? `${called}到晚上约${Math.round(most * pay)}块`
      : `${called}再干${shifts}${hoursOfShift(row) ? '班' : '个钟头'}就够${mgrOptions.tellAlso(gold, row)}`;
  }
  /** Returns how many shifts bring a sum, how many are still possible today, and the pay of each. */
  private static shiftsFor(gold: number, row: Work): [shifts: number, most: number, pay: number] {
    const { from, to } = row.work;
    const shift = hoursOfShift(row) ?? 1;
    const pay = shift * mgrOptions.usualHourOf(row);
    // The last shift may begin just before the door closes, and nobody works more than `MAX_WORK_HOURS` hours.
    const open = Math.floor((to - Math.max(from, game.mgrGameTimer.getHour())) / shift) + 1;
    return [Math.ceil(gold / pay), row.once === 'day' ? 1 : Math.min(open, Math.floor(MAX_WORK_HOURS / shift)), pay];
  }
  /** Names another job that earns the sum today and pays at least as well, if the player knows one. */
  private static tellAlso(gold: number, best: Work): string {
    const { usualHourOf, shiftsFor } = mgrOptions;
    const isAsGood = (row: Work) => {
      const { jobId } = row.work;
      if (!jobId || jobId === best.work.jobId || row.takes || !game.mgrJob.knowsJob(jobId) || !game.GameProxy.isOffered(row)) return false;
      const [shifts, most] = shiftsFor(gold, row);
      return usualHourOf(row) >= usualHourOf(best) && shifts <= most;
    };
    const [other] = [...workByPlace().values()]
      .flat()
      .filter(isAsGood)
      .sort((a, b) => usualHourOf(b) - usualHourOf(a));
    if (!other) return '';
    const { from, called = other.name } = other.work;
    return `，${from > game.mgrGameTimer.getHour() ? `${from}点起` : ''}${called}也行`;
  }
  /** Returns the hours of this work, or of leading workers, that bring a sum; 0 for unpaid work. */
  private static hoursFor(gold: number, row?: Work | 'lead'): number {
    const hour = row === 'lead' ? LEADER_PAY : row ? mgrOptions.usualHourOf(row) : 0;
    return hour > 0 ? Math.ceil(gold / hour) : 0;
  }
  /** Returns the work that brings most on a whole day, whether it is open now or not. */
  private static bestOfADay(): Work | 'lead' | undefined {
    const { mgrContracter, GameProxy } = game;
    const payOf = (row: Work) =>
      mgrOptions.ofToday(mgrOptions.steadyHourOf(row), raisedAt(row)) * Math.min(MAX_WORK_HOURS, (row.work.until ?? row.work.to) - row.work.from);
    const [best] = [...workByPlace().values()]
      .flat()
      .filter(GameProxy.isOfferedToday)
      .sort((a, b) => payOf(b) - payOf(a));
    const bShift = (mgrContracter.isShowJob() || mgrContracter.daysUntilShift() === 1) && !game.mgrCataclysm.isTownClosed();
    return bShift && !(best && mgrOptions.steadyHourOf(best) > LEADER_PAY) ? 'lead' : best;
  }
  /** Tells in the evening which work will pay best tomorrow, and how long a sum takes with it: "清洁街道约7个钟头，每小时70到190元"; '' if a day is too short. */
  static tellWorkTomorrow(gold: number): string {
    const row = mgrOptions.bestOfADay();
    const hours = mgrOptions.hoursFor(gold, row);
    if (!row || hours <= 0 || hours > MAX_WORK_HOURS) return '';
    const [name, pay] = row === 'lead' ? ['带队搬砖', game.mgrContracter.tellPay()] : [row.work.called ?? row.name, mgrOptions.tellHour(row)];
    return `${name}约${hours}个钟头，${pay}`;
  }
  /** Returns "，8点开工" if a player who sets out now would come too early. */
  static tellOpening({ tag, row }: { tag: string; row: Work }): string {
    const { from } = row.work;
    return opensLater(game.mgrGameTimer.getHour() + hoursTo(tag) < from, from);
  }
  /**
   * Names this job first for the rest of the day, and leads to it, until the player has done it. Otherwise the job would change each time that the
   * player passes another door.
   */
  static nameFirst(jobId: JobId | undefined): void {
    const jobs = mgrOptions.namedToday();
    if (jobId !== undefined && !jobs.includes(jobId)) Object.assign(named, { day: game.mgrGameTimer.getCurDayIndex(), jobs: [...jobs, jobId] });
  }
  private static namedToday(): readonly JobId[] {
    return named.day === game.mgrGameTimer.getCurDayIndex() ? named.jobs : [];
  }
  /**
   * Lists today's other work and its pay for a newcomer who has only carried bricks: "网吧、澡堂、发传单". The work to which they are led comes
   * first. '' if a step already asks for such work.
   */
  static tellFirstWork(): string {
    const { mgrGameTimer, mgrJob, mgrPlot } = game;
    if (mgrGameTimer.getCurDayIndex() > LAST_NEWCOMER_DAY || !mgrJob.isJobUsed(E_JOB_ID.moveBrick)) return '';
    const isAsked = ({ curTaskId }: { curTaskId: number }) => cfg.get_plot_main_task_db(curTaskId)?.shortDesc?.includes(ODD_JOBS);
    const open = [...workByPlace().values()].flat().filter((row) => row.once === 'day' && mgrOptions.isOpenNow(row));
    const next = mgrOptions.workToDo()?.row;
    open.sort((a, b) => Number(b === next) - Number(a === next));
    const names = open.map(({ work }) => cfg.get_job_base_info_db(work.jobId ?? 0)?.title.replace('看', '')).filter(Boolean);
    if (names.length === 0 || mgrPlot.getAllNeedShowTaskIds().some(isAsked)) return '';
    mgrOptions.nameFirst(next?.work.jobId);
    return `${names.join('、')}\n每小时约${usualOddHour}元`;
  }
  /** Tells the best-paid work and its pay: "清洁街道，每小时70到130元"; '' while nothing is open, and for a player who still learns the first jobs. */
  static tellBestPaid(): string {
    return mgrOptions.describeBestPaid().join('');
  }
  /** Names the best-paid work: "清洁街道". */
  static nameBestPaid(): string {
    return mgrOptions.describeBestPaid()[0] ?? '';
  }
  private static describeBestPaid(): string[] {
    if (!mgrOptions.knowsWork()) return [];
    const logs = game.mgrFelling.worthToday();
    if (logs > 0) return ['木头卖给木材场', `，${formatNumToStr(logs)}块`];
    const ridden = mgrOptions.hourAsRider();
    if (ridden > 0) return ['送外卖', `${opensLater(game.mgrDelivery.isTooEarly(), game.mgrDelivery.DELIVERY_START_HOUR)}，${hourText(ridden)}`];
    const best = mgrOptions.bestPaid();
    // Leading workers may end long before the evening, so the work that pays best afterwards is named too.
    const ends = game.mgrGameTimer.getHour() + cfg.get_contracter_engineering_item_db(1)!.workTime;
    const then = best && best.row.work.to > ends ? `，再去${best.row.work.called ?? best.row.name}` : '';
    if (mgrOptions.isBestToLead()) return ['带队搬砖', `，${game.mgrContracter.tellPay()}${then}`];
    const hour = best && mgrOptions.tellHour(best.row);
    if (!hour) return [];
    const { row } = best;
    const opens = mgrOptions.tellOpening(best);
    // A player who led workers yesterday reads when they can do it again. Early in the morning the opening hour is more important.
    const days = !opens && mgrOptions.steadyHourOf(row) < LEADER_PAY ? game.mgrContracter.daysUntilShift() : 0;
    return [row.work.called ?? row.name, `${opens}，${hour}${days > 0 ? `，带队${days === 1 ? '明天' : `${days}天后`}再来` : ''}`];
  }
  /**
   * Returns the best work to begin now, at its nearest door; undefined if there is none.
   * For a skilled player it is what brings most until the evening, and for a beginner who needs money soon, the highest pay that is certain. Other
   * beginners first get work that exists once a day, then work that is new to them.
   * `counts`: work that the step still waits for, which comes first. `bWaits`: also work that opens later today.
   */
  static workToDo(counts = mgrOptions.countsFor(game.mgrPlot.ledTo), bWaits = false, bCountsPay = mgrOptions.countsPay()): FoundWork | undefined {
    const bSkilled = mgrOptions.isSkilled();
    const bSure = !bSkilled && bCountsPay;
    const { dayEndTime, getHour } = game.mgrGameTimer;
    const left = ({ work: { until = dayEndTime / HOUR } }: Work) => clamp(until - getHour(), 1, MAX_WORK_HOURS);
    const wait = ({ work: { from } }: Work) => Math.max(0, from - getHour());
    const anHour = (row: Work) => (bSure ? mgrOptions.sureHourOf(row) : mgrOptions.ofToday(mgrOptions.steadyHourOf(row), raisedAt(row)));
    const payOf = (row: Work) => anHour(row) * (row.once === 'day' ? 1 : left(row) - wait(row));
    const worth = (row: Work) => (bSkilled || bSure ? payOf(row) : 2 * Number(row.once === 'day') + Number(mgrOptions.isNew(row)));
    const isReady = (tag: string, row: Work) => wait(row) === 0 || (bWaits && wait(row) < left(row)) || mgrOptions.isOpenSoon(tag, row.work.from);
    // Cheap checks come first: the clock, then the way there, and the purse last.
    const isForHim = (tag: string, row: Work) =>
      getHour() <= row.work.to &&
      game.GameProxy.isOffered(row) &&
      isReady(tag, row) &&
      !mgrOptions.isOutOfReach(tag, row) &&
      mgrOptions.paysForGoods(row);
    const all = [...workByPlace()].flatMap(([tag, rows]) => {
      const place = game.mgrGame.getPathPointData(tag);
      return place ? rows.flatMap((row) => (isForHim(tag, row) ? { place, tag, row } : [])) : [];
    });
    const missing = all.filter(({ row }) => counts(row));
    const open = missing.length > 0 ? missing : all;
    const worths = open.map(({ row }) => worth(row));
    const most = Math.max(...worths);
    const equal = open.filter((_, i) => worths[i] === most);
    const first = mgrOptions.namedToday().find((jobId) => equal.some(({ row }) => row.work.jobId === jobId));
    const best = equal.filter(({ row }) => first === undefined || row.work.jobId === first);
    const place = nearest(best.map((one) => one.place));
    return best.find((one) => one.place === place);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrOptions: typeof mgrOptions;
  }
}
