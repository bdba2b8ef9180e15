import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { RoundTableProbability } from '@/zvframework/tools/random';
import { isMarried } from './bride';
import { LovePeople, type LoverInfo, moodWeights } from './LovePeople';
import type { LoveEventPoolRow, LoveProgressRow } from './rows';
import { LOVE_EVENT_STATE, LOVE_EVENT_TYPE, type LoveEventState, type LoveEventType } from './states';

const { Finished, GetedReward } = E_TASK_STATE;
const { NONE, ACCOMPANY, CONSUME } = LOVE_EVENT_TYPE;
const UNITS = { DAY: 86_400, HOUR: 3600, MIN: 60 } as const;
/** Returns the highest row number that is not above `number`, which may be anything in a damaged save. */
function lastUpTo(rows: object, number: number): number | undefined {
  const numbers = () => Object.keys(rows).map(Number);
  return typeof number === 'number' && Object.hasOwn(rows, number) ? number : numbers().findLast((one) => one <= number);
}

/** Stage from which on the player and a heroine are a couple. */
const COUPLE_STAGE = 5;
/** Weight of both types of events before any has been played. */
const FIRST_WEIGHT = 3;
/** Game seconds in which an event isn't repeated while there are others. */
const FRESH_AGAIN = 14 * UNITS.DAY;
/** Game seconds in which a story that can't move on doesn't repeat an event, so that some of its days are quiet. */
export const AT_REST = 60 * UNITS.DAY;
const PASSES = 10_000;
const [YES, NO] = [1, 2];

/** The progress of the love stories: an event is drawn, its tasks are played, and the story moves on by a step. */
export class LoveLines extends LovePeople {
  /** The weights by mood of each row in an event pool. */
  private static readonly moodsOf = new WeakMap<LoveEventPoolRow, ReturnType<typeof moodWeights>>();

  // ——— stage and step

  /**
   * Returns the row of the heroine's present step. If a save names a step that no longer exists, the step before it counts. Undefined after a
   * breakup, unless `bCheckBreak` is false.
   */
  static getLoverProgressConfig(npcId: number, bCheckBreak = true): LoveProgressRow | undefined {
    const info = this.getLoverInfo(npcId);
    const stages = this.tables.loverProgressConfigs[npcId];
    if (!info || !stages || (bCheckBreak && info.bBreaking)) return undefined;
    info.stage = lastUpTo(stages, info.stage) ?? 1;
    const steps = stages[info.stage];
    if (!steps) return undefined;
    info.progress = lastUpTo(steps, info.progress) ?? 0;
    return steps[info.progress];
  }
  private static rowAt(npcId: number, stage: number, progress: number): LoveProgressRow | undefined {
    return this.tables.loverProgressConfigs[npcId]?.[stage]?.[progress];
  }
  private static haveNextProgress(npcId: number): boolean {
    return this.rowAt(npcId, this.getLoveStage(npcId), this.getLoveProgress(npcId) + 1) !== undefined;
  }
  private static haveNextStage(npcId: number): boolean {
    return this.rowAt(npcId, this.getLoveStage(npcId) + 1, 1) !== undefined;
  }
  private static isStageConditionPassed(npcId: number, stage: number, progress: number): boolean {
    const row = this.rowAt(npcId, stage, progress);
    return row !== undefined && Condition.holds(row.condition, `love_progress_db ${row.id}`);
  }
  /** Returns the step after the heroine's present one, if its condition holds. */
  private static nextStep(npcId: number): { stage: number; progress: number } | undefined {
    const [stage, progress] = [this.getLoveStage(npcId), this.getLoveProgress(npcId)];
    const next = this.haveNextProgress(npcId) ? { stage, progress: progress + 1 } : this.haveNextStage(npcId) && { stage: stage + 1, progress: 1 };
    return next && this.isStageConditionPassed(npcId, next.stage, next.progress) ? next : undefined;
  }
  private static isEventBelongTo(npcId: number, stage: number, progress: number, eventId: number): boolean {
    const pool = this.tables.loverEventPools[this.rowAt(npcId, stage, progress)?.eventPool ?? 0];
    return [...(pool?.accompanyEvents ?? []), ...(pool?.consumeEvents ?? [])].some((row) => row.eventId === eventId);
  }
  private static getEventPlotType(npcId: number): number {
    return this.getLoveStage(npcId) < COUPLE_STAGE ? 1 : 2;
  }

  // ——— the next event

  static getCurEventState(npcId: number): LoveEventState {
    const start = cfg.get_love_event_db(this.getCurLoveEvent(npcId))?.plotTaskId;
    if (!start || game.mgrPlot.getTaskState(start) !== GetedReward) return LOVE_EVENT_STATE.NOT_RECEIVE;
    const bDone = game.mgrPlot.getTaskState(game.mgrPlot.getEndTaskId(start)) >= Finished;
    return bDone ? LOVE_EVENT_STATE.FINISHED : LOVE_EVENT_STATE.EXECUTING;
  }
  static needRefreshEvent(npcId: number): boolean {
    const info = this.getLoverInfo(npcId);
    if (!info) return false;
    if (info.curEventId <= 0) return true;
    if (this.getCurEventState(npcId) === LOVE_EVENT_STATE.EXECUTING || this.isWaitingForThanks(info)) return false;
    const row = this.getLoverProgressConfig(npcId, false);
    if (!row) return false;
    const unit = UNITS[row.refreshType];
    if (!unit) {
      console.error(`异常: ${row.id} 刷新类型错误!`);
      return false;
    }
    // Days begin at midnight in local time, not in UTC.
    const units = (time: number) => Math.floor((time - 60 * new Date(1000 * time).getTimezoneOffset()) / unit);
    return units(game.mgrGameTimer.getCurTime()) - units(info.lastEventRefreshTime) >= row.refreshParam;
  }

  /** Whether only the last talk of the heroine's event is left. The event must not be replaced then. */
  private static isWaitingForThanks({ curEventId }: LoverInfo): boolean {
    const start = cfg.get_love_event_db(curEventId)?.plotTaskId;
    return start !== undefined && game.mgrPlot.getTaskState(game.mgrPlot.getEndTaskId(start)) === Finished;
  }

  /** Whether at least one task of the heroine's event is done. */
  protected static hasBegun({ curEventId }: LoverInfo): boolean {
    const start = cfg.get_love_event_db(curEventId)?.plotTaskId;
    return start !== undefined && game.mgrPlot.getTaskState(start) >= Finished;
  }

  static randomNewEvent(npcId: number): void {
    const info = this.getLoverInfo(npcId);
    const row = this.getLoverProgressConfig(npcId, false);
    if (!info || !row) return;
    const unique = this.getUniqueNpcId() || this.getGirlfriend();
    info.lastEventRefreshTime = game.mgrGameTimer.getCurTime();
    if (row.bUnique && unique && unique !== npcId) return;
    const type = (row.bInherit && info.lastEventType) || this.drawType(info);
    const before = cfg.get_love_event_db(info.curEventId);
    info.curEventId = this.randomeOneEventFromPool(npcId, row.eventPool, type);
    this.saveRecord();
    // Events whose tasks are no longer in the tables can't be reset.
    if (before && game.mgrPlot.map2Start.has(before.plotTaskId)) game.mgrPlot.resetTask(before.plotTaskId);
    const event = cfg.get_love_event_db(info.curEventId);
    if (event) game.mgrPlot.unlockNewTaskId(event.plotTaskId);
  }
  /** Draws the type of the next event. The type that was played more often is more likely. */
  private static drawType({ accompanyEventCount, consumeEventCount }: { accompanyEventCount: number; consumeEventCount: number }): LoveEventType {
    const types = [
      { type: ACCOMPANY, weight: FIRST_WEIGHT + accompanyEventCount },
      { type: CONSUME, weight: FIRST_WEIGHT + consumeEventCount },
    ];
    return RoundTableProbability(types, 'weight')?.type ?? NONE;
  }

  static randomeOneEventFromPool(npcId: number, poolId: number, type: LoveEventType): number {
    const candidates = this.candidates(npcId, poolId, type);
    if (candidates.length === 0) return 0;
    const mood = this.getNpcMood(npcId);
    const canPass = candidates.some((row) => this.moodWeightsOf(row).some((one) => one.mood === mood && one.weight > 0));
    for (let pass = 0; canPass && pass < PASSES; pass++) {
      const passed = candidates.filter((row) => RoundTableProbability(this.moodWeightsOf(row), 'weight')?.mood === mood);
      if (passed.length) return RoundTableProbability(passed, 'weight')?.eventId ?? 0;
    }
    console.error(`${npcId}, ${poolId},不能正确的获得事件!`);
    return 0;
  }
  private static candidates(npcId: number, poolId: number, type: LoveEventType): LoveEventPoolRow[] {
    const { accompanyEvents = [], consumeEvents = [] } = this.tables.loverEventPools[poolId] ?? {};
    const plotType = this.getEventPlotType(npcId);
    const fits = (row: LoveEventPoolRow) =>
      row.loveEventPlotType === plotType && !(this.isLeafleting() && cfg.get_love_event_db(row.eventId)?.category === 'FLYER');
    const all = [accompanyEvents.filter(fits), consumeEvents.filter(fits)];
    const wanted = (ofAll: (row: LoveEventPoolRow) => boolean): LoveEventPoolRow[] => {
      const [time = [], money = []] = all.map((rows) => rows.filter(ofAll));
      return type === ACCOMPANY ? (time.length ? time : money) : money.length ? money : time;
    };
    // First come the chapters of the present step, then events never played, then those not played lately. Only a story that can move on also repeats
    // recent events.
    const bAtRest = this.isAtRest(npcId);
    const isFresh = (eventId: number) => this.isFresh(eventId, bAtRest ? AT_REST : FRESH_AGAIN);
    const isNew = (eventId: number) => !this.hasLived(eventId);
    const ranks = [(eventId: number) => this.isToCome(eventId), isNew, isFresh, ...(bAtRest ? [] : [this.isEveryday, () => true])];
    return ranks.map((rank) => wanted(({ eventId }) => rank(eventId))).find(({ length }) => length > 0) ?? [];
  }
  /** Whether the heroine's story can't move on now: it has ended, or waits for the player's answer, proposal or family. */
  private static isAtRest(npcId: number): boolean {
    return !this.nextStep(npcId);
  }
  private static isEveryday(eventId: number): boolean {
    return !cfg.get_love_event_db(eventId)?.bOnce;
  }
  private static isFresh(eventId: number, after: number): boolean {
    const lived = this.record.lived[eventId];
    return this.isEveryday(eventId) && !(lived && cfg.get_love_event_db(eventId)?.bNews) && !this.isRecent(lived, after);
  }
  static hasLived(eventId: number): boolean {
    return Boolean(this.record.lived[eventId]);
  }
  private static isToCome(eventId: number): boolean {
    return !this.isEveryday(eventId) && !this.hasLived(eventId);
  }
  protected static isRecent(since = 0, after = FRESH_AGAIN): boolean {
    return since > 0 && game.mgrGameTimer.elapsed(since) < after;
  }
  private static moodWeightsOf(row: LoveEventPoolRow): ReturnType<typeof moodWeights> {
    const weights = this.moodsOf.get(row) ?? moodWeights(row);
    this.moodsOf.set(row, weights);
    return weights;
  }

  // ——— the next step

  protected static onSideQuestReward({ firstTaskId, taskId }: { firstTaskId?: number; taskId: number }): void {
    if (game.mgrPlot.getEndTaskId(taskId) !== taskId) return;
    for (const [npcId, info] of this.getLovers()) {
      const event = cfg.get_love_event_db(info.curEventId);
      if (!event || event.plotTaskId !== firstTaskId) continue;
      if (event.type === 'ACCOMPANY') info.accompanyEventCount++;
      else info.consumeEventCount++;
      this.record.lived[event.id] = game.mgrGameTimer.getCurTime();
      this.tryForwardRelation(npcId);
      if (this.isKnowEachOther(npcId)) game.mgrPlot.addWechat(npcId);
      this.addCycleTo(npcId, event.afterFriendCycleShow);
      this.saveRecord();
      return;
    }
  }
  static tryForwardRelation(npcId: number): boolean {
    const info = this.getLoverInfo(npcId);
    if (!info || info.bBreaking || this.isTaken(npcId)) return false;
    const next = this.nextStep(npcId);
    if (!next) return false;
    const bBefore = this.isInLoveWithNpc(npcId);
    const bRises = next.stage !== info.stage;
    if (bRises) Object.assign(info, { accompanyEventCount: 0, consumeEventCount: 0 });
    const event = cfg.get_love_event_db(info.curEventId);
    Object.assign(info, next, event && { lastEventType: LOVE_EVENT_TYPE[event.type] });
    // A new stage raises the lowest value of the heroine's feelings at once.
    if (bRises) game.mgrPlot.loadResetLoverInfos();
    // A new girlfriend takes the place of the woman chosen on the phone.
    if (!bBefore && this.isInLoveWithNpc(npcId)) this.record.heartGirlNpcId = npcId;
    return true;
  }
  /** Begins the heroine's story if its condition holds. */
  protected static tryUnlockFirstStage(npcId: number): void {
    if (this.getLoveProgress(npcId) === 0 && this.tryForwardRelation(npcId)) this.saveRecord();
  }

  /** Stores the player's answer to the question whether the two are a couple. */
  protected static answer(npcId: number, bYes: boolean): void {
    this.record.answers[npcId] = bYes ? YES : NO;
    this.saveRecord();
  }
  /** Continues the heroine's story after the player has changed their mind. */
  protected static decide(npcId: number): void {
    const info = this.getLoverInfo(npcId);
    if (!info) return;
    this.answer(npcId, true);
    this.dropEvent(info);
    this.tryForwardRelation(npcId);
    info.lastEventRefreshTime = 0;
    this.saveRecord();
  }
  /** Drops the heroine's present event. */
  protected static dropEvent(info: LoverInfo): void {
    const event = cfg.get_love_event_db(info.curEventId);
    if (event && game.mgrPlot.map2Start.has(event.plotTaskId)) game.mgrPlot.resetTask(event.plotTaskId);
    info.curEventId = 0;
  }

  // ——— the only girlfriend

  /** Whether the player has left this heroine, or is engaged to another one. */
  static isOverWith(npcId: number): boolean {
    return this.isTaken(npcId) || this.isBreakWithNpc(npcId);
  }
  private static isAway(npcId: number): boolean {
    return this.isOverWith(npcId) || this.isDisappeared(npcId);
  }
  /** Returns the heroine who is asking the player whether they are a couple, or has done so; 0 for none. */
  static getUniqueNpcId(): number {
    const isReached = (npcId: number, { stageId, progress, bUnique }: LoveProgressRow): boolean => {
      const info = this.getLoverInfo(npcId)!;
      if (!bUnique || stageId > info.stage) return false;
      if (stageId < info.stage || progress < info.progress) return true;
      return progress === info.progress && this.isEventBelongTo(npcId, stageId, progress, info.curEventId);
    };
    // A heroine who was told that they are only friends doesn't exclude the others.
    const isOpen = (npcId: number) => !this.isAway(npcId) && this.getAnswer(npcId) !== NO;
    return this.getLovers().find(([npcId]) => isOpen(npcId) && this.stepsOf(npcId).some((row) => isReached(npcId, row)))?.[0] ?? 0;
  }
  private static stepsOf(npcId: number): LoveProgressRow[] {
    return Object.values(this.tables.loverProgressConfigs[npcId] ?? {}).flatMap((steps) => Object.values(steps));
  }
  /** Whether the player has said yes to the heroine's question if the two are a couple. */
  private static isGirlfriend(npcId: number): boolean {
    const info = this.getLoverInfo(npcId);
    const exclusive = this.stepsOf(npcId).findLast(({ bUnique }) => bUnique);
    if (!info || !exclusive || this.isOverWith(npcId)) return false;
    return info.stage > exclusive.stageId || (info.stage === exclusive.stageId && info.progress > exclusive.progress);
  }
  static isInLoveWithNpc(npcId: number): boolean {
    const { finalLoverId } = this.record;
    return finalLoverId ? finalLoverId === npcId : this.isGirlfriend(npcId) && !this.isDisappeared(npcId);
  }
  /** Returns the heroine to whom the player has said yes, even while she has vanished; 0 for none. */
  static getGirlfriend(): number {
    return this.record.finalLoverId || (this.getLovers().find(([npcId]) => this.isGirlfriend(npcId))?.[0] ?? 0);
  }
  /** Returns the player's girlfriend, or else one whom they have left; 0 for none. */
  static getLoverNpcId(): number {
    const left = () => this.getLovers().find(([, { bBreaking, stage }]) => bBreaking && stage >= COUPLE_STAGE)?.[0] ?? 0;
    return this.getGirlfriend() || left();
  }

  // ——— regular updates

  protected static updateLines(): void {
    for (const [npcId, info] of this.getLovers()) {
      if (this.isDisappeared(npcId) && info.curEventId) this.dropEvent(info);
      if (this.isAway(npcId)) continue;
      this.tryUnlockFirstStage(npcId);
      this.handOn(npcId);
      if (this.getLoveProgress(npcId) > 0 && !this.isDrawRested(npcId) && this.needRefreshEvent(npcId)) this.randomNewEvent(npcId);
    }
  }
  /**
   * Begins the heroine's event as soon as it may begin, and ends tasks without a reward. A task that asks for the wedding also ends if the two are
   * married already.
   */
  private static handOn(npcId: number): void {
    const { plotTaskId: start = 0, bRegistry } = cfg.get_love_event_db(this.getCurLoveEvent(npcId)) ?? {};
    // An event that needs dry weather may have been drawn in the rain, and begins when it is over.
    if (start) game.mgrPlot.unlockNewTaskId(start);
    const taskId = start ? game.mgrPlot.getSeriesExecutingTaskId(start) : 0;
    const row = cfg.get_plot_main_task_db(taskId);
    const bPassed = Boolean(bRegistry) && taskId === start && isMarried();
    if (row?.baseTaskId && bPassed) game.mgrTask.finishBaseTask(row.baseTaskId);
    if (row && !row.rewardItems?.length && !row.finisTaskNpcTag && game.mgrPlot.getTaskState(taskId) === Finished)
      game.mgrPlot.obtainTaskReward(taskId, bPassed);
  }
  /** Whether a draw found no fitting event less than a game hour ago. The next draw waits until that hour is over. */
  private static isDrawRested(npcId: number): boolean {
    const { curEventId, lastEventRefreshTime } = this.getLoverInfo(npcId)!;
    return curEventId === 0 && lastEventRefreshTime > 0 && game.mgrGameTimer.elapsed(lastEventRefreshTime) < UNITS.HOUR;
  }
}
