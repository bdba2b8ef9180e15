/*
 * Keeps the lifetime totals of income, spending and jobs, and derives from them the scores, the
 * title and the state of each deed. Scores and deed states are worked out anew on each call from
 * the record, the config tables and other managers; only totals, title numbers, received deeds and
 * the chosen photo are stored. `onLoad` must read the record before `onStart` fills in the
 * estimate for earlier play. Each method that changes the record saves it at once.
 */
import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { Condition } from '@/world/condition/Condition';
import { E_TASK_STATE } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { random } from '@/zvframework/tools/random';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { isOneDay, time } from '@/zvframework/tools/texts';
import {
  ATTR,
  attrScoreParam_a,
  attrScoreParam_b,
  attrScoreParam_d,
  DEED_SHOW_STATE,
  type DeedShowState,
  type DeedState,
  LANES,
  shareOf,
  working_deed_state,
} from './attributes';
import { lookBack } from './lookBack';
import type { WorkingStageDeedRow, WorkingStageEvaluateRow } from './rows';

const ALL = 0;
/** Id of the task that counts all finished jobs. */
const JOBS_DONE = 634_001_900;
/**
 * Two hours make 200 jobs equal to the 400 hours that fill half of the workload lane.
 */
const HOURS_OF_A_JOB = 2;

/**
 * Builds a new object on each call, because the record and its nested list and map are changed in
 * place.
 */
const freshStage = () => ({
  evaluateNumsInfo: mapOf({ getNum: 0, addNumTime: 0 }),
  receivedDeedIds: listOf(0),
  /** Item id of the photo on the player's card; 0 for none. */
  picId: 0,
  totalIncome: 0,
  totalExpend: 0,
  /** Jobs done before this record existed. */
  earlierJobs: 0,
  /** Whether the totals from before this record existed have been added. */
  bLookedBack: false,
});

/** How the player's life is going: five scores, a title, and the deeds that bring a photo. */
export class mgrWorkingStage extends GameManager {
  static override readonly RECORD_KEY = 'mgrWorkingStage';
  private static record = freshStage();

  static override onLoad(): void {
    mgrWorkingStage.record = mgrWorkingStage.read(freshStage());
    slot.on(mgrWorkingStage, { SIDE_QUEST_REWARD: mgrWorkingStage.onSideQuestReward });
  }
  /**
   * `lookBack` asks other managers, so their records must be loaded by now. The estimate replaces
   * the totals and isn't added to them, so the flag is saved together with it to keep a later
   * start from overwriting real counts. With 700 spent, 500 in the purse and 900 on the statement,
   * income becomes max(900, 700 + 500) = 1200.
   */
  static override onStart(): void {
    const { record } = mgrWorkingStage;
    if (record.bLookedBack) return;
    const { income, expend, jobs } = lookBack();
    Object.assign(record, { totalIncome: income, totalExpend: expend, earlierJobs: jobs, bLookedBack: true });
    mgrWorkingStage.saveRecord();
  }
  static saveRecord(): void {
    mgrWorkingStage.save(mgrWorkingStage.record);
  }

  // ——— totals

  static getTotalIncome(): number {
    return mgrWorkingStage.record.totalIncome;
  }
  static getTotalExpend(): number {
    return mgrWorkingStage.record.totalExpend;
  }
  /** Hours worked. */
  static getTotalWorkingTime(): number {
    // Adds the jobs estimated for earlier play to the task's own count: 30 earlier and 5 counted
    // jobs make 70 hours.
    return HOURS_OF_A_JOB * (mgrWorkingStage.record.earlierJobs + game.mgrTask.getBaseTaskProgress(JOBS_DONE)[0]);
  }
  static addTotalIncome(amount: number): void {
    // Written as a negation so that NaN is dropped too; `amount <= 0` would let it through and
    // spoil the total for good.
    if (!(amount > 0)) return;
    mgrWorkingStage.record.totalIncome += amount;
    mgrWorkingStage.saveRecord();
  }
  static addTotalExpend(amount: number): void {
    // Spending is passed as a positive amount; a negative one is ignored.
    if (!(amount > 0)) return;
    mgrWorkingStage.record.totalExpend += amount;
    mgrWorkingStage.saveRecord();
  }

  // ——— the five scores

  /** Returns how far a lane is filled, from 0 to 1. */
  private static getShare(attrId: number): number {
    // Money and hours have no upper limit, so they go through the flattening curve: 180,000 元
    // earned gives 1 - 1 / (3 + 1) = 0.75. Friendship and achievements are plain parts of a known
    // whole, and an empty whole gives 0 instead of a division by zero.
    const { mgrSocialize, mgrAchievement } = game;
    const part = (done: number, of: number) => (of > 0 ? done / of : 0);
    switch (attrId) {
      case ATTR.income:
        return shareOf(mgrWorkingStage.getTotalIncome(), attrScoreParam_a);
      case ATTR.expend:
        return shareOf(mgrWorkingStage.getTotalExpend(), attrScoreParam_b);
      case ATTR.connections:
        return part(mgrSocialize.getTotalFavorite(), mgrSocialize.getTotalNpcNum());
      case ATTR.workload:
        return shareOf(mgrWorkingStage.getTotalWorkingTime(), attrScoreParam_d);
      case ATTR.life:
        return part(mgrAchievement.getCanReceiveAndObtainedAchievementNumByThemeId(ALL), mgrAchievement.getAchievementIdsByTheme(ALL).length);
      default:
        return 0;
    }
  }
  /** All lanes count the same. */
  static getAttrScoreWeight(_attrId: number, _score: number): number {
    return 1;
  }
  /**
   * Averages the unrounded lane scores, so that rounding happens once, in `getAttrScore`. Dividing
   * by the sum of the weights keeps the result on the same scale if the weights change.
   */
  private static getTotalScore(): number {
    const scores = LANES.map((attrId) => 100 * mgrWorkingStage.getShare(attrId));
    const weights = LANES.map((attrId, i) => mgrWorkingStage.getAttrScoreWeight(attrId, scores[i]!));
    const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);
    return sum(scores.map((score, i) => score * weights[i]!)) / sum(weights);
  }
  /** Returns a whole number from 0 to 100. */
  static getAttrScore(attrId: number): number {
    // Rounding up shows 1 as soon as anything is earned. It also makes 100 reachable on the curve,
    // which never gets there itself: income beyond 99 × 60,000 元 is enough.
    const score = attrId === ATTR.total ? mgrWorkingStage.getTotalScore() : 100 * mgrWorkingStage.getShare(attrId);
    return Math.min(100, Math.max(0, Math.ceil(score)));
  }
  /**
   * Returns the lane with the highest score, the first of equal ones. For the life lane deeds count here in place of achievements, so that its titles
   * go to players who have lived through something.
   */
  static getCurHighestScoreAttrId(): number {
    // These methods are called without their class, so they must name `mgrWorkingStage` and not
    // use `this`.
    const { getShare, getFinishedDeeds, getAllDeeds } = mgrWorkingStage;
    // Starts at a share of 0 and is replaced only by a greater one, so a player with nothing in
    // any lane gets the income lane.
    let best: { attrId: number; share: number } = { attrId: ATTR.income, share: 0 };
    for (const attrId of LANES) {
      const share = attrId === ATTR.life ? getFinishedDeeds().length / Math.max(1, getAllDeeds().length) : getShare(attrId);
      if (share > best.share) best = { attrId, share };
    }
    return best.attrId;
  }

  // ——— the title

  static getCurEvaluate(): WorkingStageEvaluateRow {
    // Picks the row with the highest `minScore` that the total reaches: with rows at 0, 30 and 60,
    // a total of 45 takes the one at 30. `reduce` has no starting value and throws on an empty
    // list, so each lane needs a row that a total of 0 can reach.
    const attrId = mgrWorkingStage.getCurHighestScoreAttrId();
    const total = mgrWorkingStage.getAttrScore(ATTR.total);
    return Object.values(cfg.get_working_stage_evaluate_db_map())
      .filter((row) => row.attrId === attrId && row.minScore <= total)
      .reduce((best, row) => (row.minScore > best.minScore ? row : best));
  }
  /**
   * Gives 0 until `tryUpdateEvaluateNum` has run for the current title, so call that first.
   */
  static getEvaluateGetNum(): number {
    return mgrWorkingStage.record.evaluateNumsInfo[mgrWorkingStage.getCurEvaluate().id]?.getNum ?? 0;
  }
  /** Raises the number of players with the same title, at most once a day and only when the player opens the page. */
  static tryUpdateEvaluateNum(): void {
    const { id, initGetPlayerNum, addGetPlayerNum } = mgrWorkingStage.getCurEvaluate();
    const { evaluateNumsInfo } = mgrWorkingStage.record;
    const known = evaluateNumsInfo[id];
    const now = time();
    // Nothing is added on the same day, nor when the clock stands before the last addition. Each
    // title has its own entry, so a title that is new to the player gets its first number even if
    // another one grew today.
    if (known && (known.addNumTime >= now || isOneDay(known.addNumTime, now))) return;
    evaluateNumsInfo[id] = { getNum: known ? known.getNum + random(...addGetPlayerNum) : random(...initGetPlayerNum), addNumTime: now };
    mgrWorkingStage.saveRecord();
  }

  // ——— deeds

  static getAllDeeds(): number[] {
    return Object.values(cfg.get_working_stage_deed_db_map()).map(({ id }) => id);
  }
  static getFinishedDeeds(): number[] {
    // The comparison includes deeds whose reward has been taken, unlike the count below, which
    // wants only those still waiting.
    return mgrWorkingStage.getAllDeeds().filter((id) => mgrWorkingStage.getDeedState(id) >= working_deed_state.finished);
  }
  static getCanReceiveDeedRewardNum(): number {
    return mgrWorkingStage.getAllDeeds().filter((id) => mgrWorkingStage.getDeedState(id) === working_deed_state.finished).length;
  }
  private static findDeed(deedId: number): WorkingStageDeedRow | undefined {
    const row = cfg.get_working_stage_deed_db(deedId);
    if (!row) console.error('不存在事迹id', deedId);
    return row;
  }
  /**
   * The order of the checks matters. A received reward settles the state for good, even if the
   * story's tasks are reset later; only then do the tasks decide.
   */
  private static stateOf({ id, unlockTaskId, finishNeedTaskId }: WorkingStageDeedRow): DeedState {
    if (mgrWorkingStage.isReceivedDeedReward(id)) return working_deed_state.getedReward;
    if (game.mgrPlot.getTaskState(unlockTaskId) === E_TASK_STATE.locked) return working_deed_state.locked;
    return game.mgrPlot.isTaskFinished(finishNeedTaskId) ? working_deed_state.finished : working_deed_state.executing;
  }
  static getDeedState(deedId: number): DeedState {
    const row = mgrWorkingStage.findDeed(deedId);
    return row ? mgrWorkingStage.stateOf(row) : working_deed_state.locked;
  }
  private static mayBegin({ id, condition }: WorkingStageDeedRow): boolean {
    return Condition.holds(condition, `working_stage_deed_db ${id}`);
  }
  /**
   * Translates the state into the sort number of the list, which runs in another order: a finished
   * deed is 3 as a state but 5 here, and a rewarded one goes from 4 to 1.
   */
  static getWorkingDeedShowState(deedId: number): DeedShowState {
    const row = mgrWorkingStage.findDeed(deedId);
    if (!row) return DEED_SHOW_STATE.notUnlcok;
    const { locked, executing, finished } = working_deed_state;
    switch (mgrWorkingStage.stateOf(row)) {
      case locked:
        return mgrWorkingStage.mayBegin(row) ? DEED_SHOW_STATE.canUnlcok : DEED_SHOW_STATE.notUnlcok;
      case executing:
        return DEED_SHOW_STATE.executing;
      case finished:
        return DEED_SHOW_STATE.finished;
      default:
        return DEED_SHOW_STATE.getedReward;
    }
  }
  /**
   * Reads the table directly, so an unknown id gives false without a message in the console.
   */
  static isCanStartDeedTask(deedId: number): boolean {
    const row = cfg.get_working_stage_deed_db(deedId);
    return row !== undefined && mgrWorkingStage.stateOf(row) === working_deed_state.locked && mgrWorkingStage.mayBegin(row);
  }
  /** Returns whether the deed's story was asked to begin. The story may still refuse. */
  static startDeedTask(deedId: number): boolean {
    const unlockTaskId = cfg.get_working_stage_deed_db(deedId)?.unlockTaskId;
    if (!unlockTaskId || !mgrWorkingStage.isCanStartDeedTask(deedId)) return false;
    game.mgrPlot.unlockNewTaskId(unlockTaskId);
    // The story is asked again because it may have refused; the tip appears only if the task is
    // really under way.
    if (game.mgrPlot.isTaskExecuting(unlockTaskId)) game.mgrTip.showMsgTip('事迹任务已开启！');
    return true;
  }
  static isReceivedDeedReward(deedId: number): boolean {
    return mgrWorkingStage.record.receivedDeedIds.includes(deedId);
  }
  /** Gives the photo and the other rewards of a deed when the player claims its last step on the task card. */
  private static onSideQuestReward({ taskId }: { taskId: number }): void {
    // Most simply, a task that ends no deed finds no row here and is ignored.
    const deed = Object.values(cfg.get_working_stage_deed_db_map()).find(({ finishNeedTaskId }) => finishNeedTaskId === taskId);
    if (deed) mgrWorkingStage.receiveDeedReward(deed.id);
  }
  /** Gives the rewards of a finished deed, once. */
  static receiveDeedReward(deedId: number): boolean {
    const row = cfg.get_working_stage_deed_db(deedId);
    if (!row || mgrWorkingStage.stateOf(row) !== working_deed_state.finished) return false;
    // The deed is marked and saved before anything is given, so a second claim, from the page or
    // the task card, finds it received and returns false.
    mgrWorkingStage.record.receivedDeedIds.push(deedId);
    mgrWorkingStage.saveRecord();
    game.mgrBag.giveAndShow(row.rewards, ITEM_REASON_DB_ID.goalReward);
    return true;
  }

  // ——— the photograph on the card

  static getHaveWorkingStagePicIds(): number[] {
    return Object.values(cfg.get_working_stage_picture_db_map())
      .map(({ id }) => id)
      .filter((id) => game.mgrBag.getItemAmountIncludeWarehouse(id) > 0);
  }
  static getCurWorkingStagePicId(): number {
    return mgrWorkingStage.record.picId;
  }
  /**
   * Stores the id as given, so the caller must pass a photo that the player has, or 0 for none.
   */
  static setCurWorkingStagePicId(id: number): void {
    mgrWorkingStage.record.picId = id;
    mgrWorkingStage.saveRecord();
  }
}

/**
 * The class itself serves as the manager, since all its members are static; hence `typeof` and not
 * an instance type.
 */
declare module '@/zvframework/game' {
  interface Game {
    mgrWorkingStage: typeof mgrWorkingStage;
  }
}
