import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { RoundTableProbability } from '@/zvframework/tools/random';
import { LovePeople, type LoverInfo, moodWeights } from './LovePeople';
import type { LoveEventPoolRow, LoveProgressRow } from './rows';
import { LOVE_EVENT_STATE, LOVE_EVENT_TYPE, type LoveEventState, type LoveEventType } from './states';

const { Finished, GetedReward } = E_TASK_STATE;
const { NONE, ACCOMPANY, CONSUME } = LOVE_EVENT_TYPE;
const UNITS = { DAY: 86_400, HOUR: 3600, MIN: 60 } as const;
/** The last of some numbered rows that is no higher; a damaged save may name any number. */
const lastUpTo = (rows: object, number: number): number | undefined =>
  Object.keys(rows)
    .map(Number)
    .filter((one) => one <= number)
    .sort((a, b) => a - b)
    .at(-1);

/** The stage from which on two belong together. */
const TOGETHER = 5;
/** Before time and money have been spent, one is as likely as the other. */
const FIRST_WEIGHT = 3;
/** Seconds in which nothing that the two have lived comes again, as long as there is something else. */
const FRESH_AGAIN = 14 * UNITS.DAY;
const PASSES = 10_000;
const [YES, NO] = [1, 2];

/** How the lines go on: something happens, its series is played, and the two are a step further. */
export class LoveLines extends LovePeople {
  /** Pool row → its moods, to draw from. */
  private static readonly moodsOf = new WeakMap<LoveEventPoolRow, ReturnType<typeof moodWeights>>();

  // ——— where somebody stands

  /** Lines change from version to version: who stood on a step that is gone stands on the one before. */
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
  private static isEventBelongTo(npcId: number, stage: number, progress: number, eventId: number): boolean {
    const pool = this.tables.loverEventPools[this.rowAt(npcId, stage, progress)?.eventPool ?? 0];
    return [...(pool?.accompanyEvents ?? []), ...(pool?.consumeEvents ?? [])].some((row) => row.eventId === eventId);
  }
  private static getEventPlotType(npcId: number): number {
    return this.getLoveStage(npcId) < TOGETHER ? 1 : 2;
  }

  // ——— what happens next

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
    // A day of the town begins with its own midnight.
    const units = (time: number) => Math.floor((time - 60 * new Date(1000 * time).getTimezoneOffset()) / unit);
    return units(game.mgrGameTimer.getCurTime()) - units(info.lastEventRefreshTime) >= row.refreshParam;
  }

  /** All is done, only she has not been told: it must not begin anew overnight. */
  private static isWaitingForThanks({ curEventId }: LoverInfo): boolean {
    const start = cfg.get_love_event_db(curEventId)?.plotTaskId;
    return start !== undefined && game.mgrPlot.getTaskState(game.mgrPlot.getEndTaskId(start)) === Finished;
  }

  /** A step of what the two are at is done. */
  protected static hasBegun({ curEventId }: LoverInfo): boolean {
    const start = cfg.get_love_event_db(curEventId)?.plotTaskId;
    return start !== undefined && game.mgrPlot.getTaskState(start) >= Finished;
  }

  static randomNewEvent(npcId: number): void {
    const info = this.getLoverInfo(npcId);
    const row = this.getLoverProgressConfig(npcId, false);
    if (!info || !row) return;
    const unique = this.getUniqueNpcId();
    info.lastEventRefreshTime = game.mgrGameTimer.getCurTime();
    if (row.bUnique && unique && unique !== npcId) return;
    const type = (row.bInherit && info.lastEventType) || this.drawType(info);
    const before = cfg.get_love_event_db(info.curEventId);
    info.curEventId = this.randomeOneEventFromPool(npcId, row.eventPool, type);
    this.saveRecord();
    // What has been taken out of the tables can't be begun again.
    if (before && game.mgrPlot.map2Start.has(before.plotTaskId)) game.mgrPlot.resetTask(before.plotTaskId);
    const event = cfg.get_love_event_db(info.curEventId);
    if (event) game.mgrPlot.unlockNewTaskId(event.plotTaskId);
  }
  /** Draws the kind of the next outing: a woman who likes to spend time goes on spending time. */
  private static drawType({ accompanyEventCount, consumeEventCount }: { accompanyEventCount: number; consumeEventCount: number }): LoveEventType {
    const types = [
      { type: ACCOMPANY, weight: FIRST_WEIGHT + accompanyEventCount },
      { type: CONSUME, weight: FIRST_WEIGHT + consumeEventCount },
    ];
    return RoundTableProbability(types, 'weight')?.type ?? NONE;
  }

  static randomeOneEventFromPool(npcId: number, poolId: number, type: LoveEventType): number {
    const candidates = this.candidates(npcId, poolId, type);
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
    // First the chapter of this step, then what they have not done lately.
    const ranks = [this.isToCome, this.isFresh, this.isEveryday, () => true];
    return ranks.map((rank) => wanted(({ eventId }) => rank.call(this, eventId))).find(({ length }) => length > 0) ?? [];
  }
  private static isEveryday(eventId: number): boolean {
    return !cfg.get_love_event_db(eventId)?.bOnce;
  }
  private static isFresh(eventId: number): boolean {
    return this.isEveryday(eventId) && !this.isRecent(this.record.lived[eventId]);
  }
  private static isToCome(eventId: number): boolean {
    return !this.isEveryday(eventId) && !this.record.lived[eventId];
  }
  protected static isRecent(since = 0): boolean {
    return since > 0 && game.mgrGameTimer.elapsed(since) < FRESH_AGAIN;
  }
  private static moodWeightsOf(row: LoveEventPoolRow): ReturnType<typeof moodWeights> {
    const weights = this.moodsOf.get(row) ?? moodWeights(row);
    this.moodsOf.set(row, weights);
    return weights;
  }

  // ——— a step further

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
    const next = this.haveNextProgress(npcId)
      ? { stage: info.stage, progress: info.progress + 1 }
      : this.haveNextStage(npcId) && { stage: info.stage + 1, progress: 1 };
    if (!next || !this.isStageConditionPassed(npcId, next.stage, next.progress)) return false;
    const bBefore = this.isInLoveWithNpc(npcId);
    if (next.stage !== info.stage) Object.assign(info, { accompanyEventCount: 0, consumeEventCount: 0 });
    const event = cfg.get_love_event_db(info.curEventId);
    Object.assign(info, next, event && { lastEventType: LOVE_EVENT_TYPE[event.type] });
    // The one he belongs to has his heart, whomever he chose before.
    if (!bBefore && this.isInLoveWithNpc(npcId)) this.record.heartGirlNpcId = npcId;
    return true;
  }
  /** Two who have not met yet do when its time has come. */
  protected static tryUnlockFirstStage(npcId: number): void {
    if (this.getLoveProgress(npcId) === 0 && this.tryForwardRelation(npcId)) this.saveRecord();
  }

  /** The one question, and what came of it. */
  protected static answer(npcId: number, bYes: boolean): void {
    this.record.answers[npcId] = bYes ? YES : NO;
    this.saveRecord();
  }
  /** Goes on with her line after the player has thought it over. */
  protected static decide(npcId: number): void {
    const info = this.getLoverInfo(npcId);
    if (!info) return;
    this.answer(npcId, true);
    this.dropEvent(info);
    this.tryForwardRelation(npcId);
    info.lastEventRefreshTime = 0;
    this.saveRecord();
  }
  /** What the two were at is forgotten. */
  protected static dropEvent(info: LoverInfo): void {
    const event = cfg.get_love_event_db(info.curEventId);
    if (event && game.mgrPlot.map2Start.has(event.plotTaskId)) game.mgrPlot.resetTask(event.plotTaskId);
    info.curEventId = 0;
  }

  // ——— one at a time

  private static isAway(npcId: number): boolean {
    return this.isTaken(npcId) || this.isBreakWithNpc(npcId) || this.isDisappeared(npcId);
  }
  /** Whose exclusive step has been reached, or 0. */
  static getUniqueNpcId(): number {
    const isReached = (npcId: number, { stageId, progress, bUnique }: LoveProgressRow): boolean => {
      const info = this.getLoverInfo(npcId)!;
      if (!bUnique || stageId > info.stage) return false;
      if (stageId < info.stage || progress < info.progress) return true;
      return progress === info.progress && this.isEventBelongTo(npcId, stageId, progress, info.curEventId);
    };
    // Being told that they are friends holds nobody else back.
    const isOpen = (npcId: number) => !this.isAway(npcId) && this.getAnswer(npcId) !== NO;
    return this.getLovers().find(([npcId]) => isOpen(npcId) && this.stepsOf(npcId).some((row) => isReached(npcId, row)))?.[0] ?? 0;
  }
  private static stepsOf(npcId: number): LoveProgressRow[] {
    return Object.values(this.tables.loverProgressConfigs[npcId] ?? {}).flatMap((steps) => Object.values(steps));
  }
  static isInLoveWithNpc(npcId: number): boolean {
    const { finalLoverId } = this.record;
    if (finalLoverId) return finalLoverId === npcId;
    const info = this.getLoverInfo(npcId);
    if (!info || this.isAway(npcId)) return false;
    const exclusive = this.stepsOf(npcId).findLast(({ bUnique }) => bUnique);
    if (!exclusive) return false;
    return info.stage > exclusive.stageId || (info.stage === exclusive.stageId && info.progress > exclusive.progress);
  }
  /** The woman he is with. One whom he left still counts as long as nobody has followed her. */
  static getLoverNpcId(): number {
    const left = () => this.getLovers().find(([, { bBreaking, stage }]) => bBreaking && stage >= TOGETHER)?.[0] ?? 0;
    return this.record.finalLoverId || this.getUniqueNpcId() || left();
  }

  // ——— by itself

  protected static updateLines(): void {
    for (const [npcId] of this.getLovers()) {
      if (this.isAway(npcId)) continue;
      this.tryUnlockFirstStage(npcId);
      this.handOn(npcId);
      if (this.getLoveProgress(npcId) > 0 && !this.isDrawRested(npcId) && this.needRefreshEvent(npcId)) this.randomNewEvent(npcId);
    }
  }
  /** What was only told needs no pay: the next step follows by itself. */
  private static handOn(npcId: number): void {
    const start = cfg.get_love_event_db(this.getCurLoveEvent(npcId))?.plotTaskId;
    const taskId = start ? game.mgrPlot.getSeriesExecutingTaskId(start) : 0;
    const row = cfg.get_plot_main_task_db(taskId);
    if (row && !row.rewardItems?.length && !row.finisTaskNpcTag && game.mgrPlot.getTaskState(taskId) === Finished)
      game.mgrPlot.obtainTaskReward(taskId);
  }
  /** When nothing fitted, nothing will within the hour. */
  private static isDrawRested(npcId: number): boolean {
    const { curEventId, lastEventRefreshTime } = this.getLoverInfo(npcId)!;
    return curEventId === 0 && lastEventRefreshTime > 0 && game.mgrGameTimer.elapsed(lastEventRefreshTime) < UNITS.HOUR;
  }
}
