import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { isSonsLife } from '@/world/role/whoseLife';
import { isAround } from '@/zvframework/absences';
import { E_TASK_STATE } from '@/zvframework/Const';
import { type CalendarDate, calendarDate, feastTime, feastWindow } from '@/zvframework/feasts';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { whyNotNow } from '@/zvframework/leadTo';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { DAY_MS } from '@/zvframework/tools/time';
import type { ViewName } from '@/zvframework/view/view';
import { type QixiConfigRow, type QixiDailyRewardRow, VEGAS, type VegaId } from './rows';

const TIERS = [1, 2, 3] as const;
export type Tier = (typeof TIERS)[number];
/** Hearts for a gift that doesn't exist: more than a player can have. */
const UNREACHABLE_HEARTS = 100;

const tiers = () => ({ reward1: false, reward2: false, reward3: false });
const fresh = () => ({
  bFirstTip: false,
  /** Real time in milliseconds: the midnight before the player chose a partner. */
  beginTime: 0,
  taskDay: 0,
  vegaId: 0,
  dayHeartNum: 0,
  takedTaskIds: listOf(0),
  takedDayRewards: mapOf(tiers()),
  takedJigsawIds: listOf(0),
  takedJigsawRewardIds: listOf(0),
  bShowAnim: false,
  /** Gifts that were reached and not taken yet. */
  cantakedDayRewards: { ...tiers(), day: 0 },
  bCheckReward: false,
});

/** 七夕 for a couple, over seven days: their plans bring hearts, hearts bring pieces of a picture, and nine pieces make it whole. */
export class mgrQiXi extends GameManager {
  static override readonly RECORD_KEY = 'mgrQiXi';
  private static record = fresh();
  /** Real time at which the couple's seven days end; 0 before they have begun. */
  static endTime = 0;

  static override onLoad(): void {
    mgrQiXi.loadRecord();
  }
  static override onStart(): void {
    mgrQiXi.loadDefault();
  }
  static loadRecord(): void {
    const record = mgrQiXi.read(fresh());
    if (!VEGAS.some((npcId) => npcId === record.vegaId)) record.vegaId = 0;
    record.taskDay = Math.min(record.taskDay, mgrQiXi.config.timeDurDay);
    record.takedJigsawIds = [...new Set(record.takedJigsawIds)].filter((id) => cfg.get_qixi_jigsaw_db(id));
    mgrQiXi.record = record;
  }
  static saveRecord(): void {
    mgrQiXi.save(mgrQiXi.record);
  }
  static loadDefault(): void {
    const { record } = mgrQiXi;
    mgrQiXi.endTime = record.beginTime ? mgrQiXi.generateEndTime() : 0;
    for (const { id } of Object.values(cfg.get_qixi_daily_reward_db_map())) record.takedDayRewards[id] ??= tiers();
    if (record.taskDay > 0) mgrQiXi.forgetPlans();
  }
  /**
   * Resets the unfinished stories of days that are over, in case the player comes back to them. After the seventh day all are reset, once the rewards
   * are given.
   */
  private static forgetPlans(): void {
    const { bCheckReward, taskDay } = mgrQiXi.record;
    const today = mgrQiXi.getActivityDay();
    const bOver = today > mgrQiXi.config.timeDurDay || mgrQiXi.isParted();
    if (bOver && !bCheckReward) return;
    for (const { id, day } of Object.values(cfg.get_qixi_task_db_map())) {
      const start = mgrQiXi.getPlanStart(id);
      const bForgotten = bOver ? !mgrQiXi.isPlanDone(id) : day < today && day < taskDay;
      if (bForgotten && game.mgrPlot.getTaskInfo(start)) game.mgrPlot.resetTask(start);
    }
  }

  // ——— dates

  /** The settings, with the dates of this year's festival. */
  static get config(): QixiConfigRow & { timeStart: CalendarDate; timeEnd: CalendarDate } {
    const [start, end] = feastWindow('qixi');
    return { ...cfg.get_qixi_config_db(1)!, timeStart: calendarDate(start), timeEnd: calendarDate(end) };
  }
  private static generateEndTime(): number {
    const begin = new Date(mgrQiXi.record.beginTime);
    return new Date(begin.getFullYear(), begin.getMonth(), begin.getDate() + mgrQiXi.config.timeDurDay).getTime();
  }
  static getResidueTime(): number {
    return Math.max(0, mgrQiXi.endTime - feastTime());
  }
  /** Returns the number of the couple's day, from 1 on. */
  static getActivityDay(): number {
    return Math.floor((feastTime() - mgrQiXi.record.beginTime) / DAY_MS) + 1;
  }
  static isInActivityTime(): boolean {
    const { record } = mgrQiXi;
    const now = feastTime();
    const [start, end] = record.vegaId ? [record.beginTime, mgrQiXi.endTime] : feastWindow('qixi');
    const bParted = mgrQiXi.isParted();
    if (isSonsLife() && start < now && now < end && !bParted) {
      // A couple that had separated may be together again, so their festival isn't over.
      record.bCheckReward = false;
      if (record.vegaId) mgrQiXi.stepOn();
      return true;
    }
    // Without a partner there are no rewards to be given later.
    if (!record.bCheckReward && record.vegaId && (now >= end || bParted)) {
      if (bParted && now < end) game.mgrTip.showMsgTip('七夕就过到这儿。攒下过什么，都给你送回来');
      record.bCheckReward = true;
      mgrQiXi.takeFinishedPlans();
      mgrQiXi.tryToBullinyDailyReward();
      mgrQiXi.tryToBullinyJigsawReward();
      mgrQiXi.forgetPlans();
      mgrQiXi.saveRecord();
    }
    return false;
  }
  /** Begins a new day at midnight, with new plans and no hearts. Rewards reached the day before are given. */
  private static stepOn(): void {
    const { record } = mgrQiXi;
    const today = Math.min(mgrQiXi.getActivityDay(), mgrQiXi.config.timeDurDay);
    if (today <= record.taskDay) return;
    mgrQiXi.takeFinishedPlans();
    mgrQiXi.tryToBullinyDailyReward();
    Object.assign(record, { taskDay: today, dayHeartNum: 0 });
    mgrQiXi.forgetPlans();
    mgrQiXi.saveRecord();
  }
  /** Whether the player has separated from the partner. A partner who has only vanished may come back, so the festival goes on. */
  private static isParted(): boolean {
    const { vegaId } = mgrQiXi.record;
    return vegaId > 0 && game.mgrLove.isBreakWithNpc(vegaId);
  }

  // ——— choice of the partner

  static tryFirstTip(): void {
    const { mgrLove, mgrDirector } = game;
    if (mgrQiXi.record.bFirstTip || !mgrQiXi.isInActivityTime() || !mgrQiXi.isCanToBeVega(mgrLove.getLoverNpcId())) return;
    if (Condition.holds('QUIET==1', 'qixi')) mgrDirector.openDialog('vQiXiFirstDialog');
  }
  static isCanToBeVega(npcId: number, bTip = false): boolean {
    const { mgrLove, mgrTip } = game;
    const lover = mgrLove.getLoverNpcId();
    const refused =
      (!mgrLove.isLover(npcId) && '选定角色不是可恋爱角色') ||
      (!mgrLove.isInLoveWithNpc(lover) && '恋爱角色才可选择') ||
      (lover !== npcId && '只能选定正在恋爱角色');
    if (refused && bTip) mgrTip.showMsgTip(refused);
    return !refused;
  }
  static doToBeVega(npcId: number): void {
    const { record } = mgrQiXi;
    if (record.vegaId || !mgrQiXi.isCanToBeVega(npcId)) return;
    const now = new Date(feastTime());
    Object.assign(record, {
      vegaId: npcId,
      beginTime: new Date(now.getFullYear(), now.getMonth(), now.getDate()).getTime(),
      taskDay: 1,
      dayHeartNum: 0,
      bCheckReward: false,
    });
    mgrQiXi.endTime = mgrQiXi.generateEndTime();
    mgrQiXi.saveRecord();
  }
  static getVegaId(): number {
    return mgrQiXi.record.vegaId;
  }
  /** NPC id of the partner, with which the names of her columns in the tables end. */
  static get hers(): VegaId {
    return (mgrQiXi.record.vegaId || 18) as VegaId;
  }

  // ——— state for the screens

  static isFirstTiped(): boolean {
    return mgrQiXi.record.bFirstTip;
  }
  static doMarkFirstTip(): void {
    mgrQiXi.record.bFirstTip = true;
    mgrQiXi.saveRecord();
  }
  static isShowedAnim(): boolean {
    return mgrQiXi.record.bShowAnim;
  }
  static doMarkShowedAnim(): void {
    mgrQiXi.record.bShowAnim = true;
    mgrQiXi.saveRecord();
  }
  static getTaskDay(): number {
    return mgrQiXi.record.taskDay;
  }
  static getTodayHeartNum(): number {
    return mgrQiXi.record.dayHeartNum;
  }
  static getTakedJigsawIds(): readonly number[] {
    return mgrQiXi.record.takedJigsawIds;
  }
  static getTakedJigsawCount(): number {
    return mgrQiXi.record.takedJigsawIds.length;
  }
  static isTakedAllJigsaw(): boolean {
    return Object.values(cfg.get_qixi_jigsaw_db_map()).every(({ id }) => mgrQiXi.record.takedJigsawIds.includes(id));
  }
  static doTakedJigsaw(pieceId: number): void {
    const { takedJigsawIds } = mgrQiXi.record;
    if (takedJigsawIds.includes(pieceId) || !cfg.get_qixi_jigsaw_db(pieceId)) return;
    takedJigsawIds.push(pieceId);
    mgrQiXi.saveRecord();
  }
  static getDayReward(day: number): QixiDailyRewardRow | undefined {
    return cfg.get_qixi_daily_reward_db(day);
  }
  /** Returns the pieces of earlier days that are still missing. */
  static getMissedJigsawIds(): number[] {
    const days = Array.from({ length: Math.max(0, mgrQiXi.record.taskDay - 1) }, (_, i) => i + 1);
    return days
      .flatMap((day) => mgrQiXi.getDayReward(day)?.[`rewards3_${mgrQiXi.hers}`] ?? [])
      .filter((id) => !mgrQiXi.record.takedJigsawIds.includes(id));
  }

  // ——— plans and their hearts

  /** Returns the first step of a plan's story. */
  static getPlanStart(taskId: number): number {
    return cfg.get_qixi_task_db(taskId)?.[`taskId${mgrQiXi.hers}`] ?? 0;
  }
  static getTodayTaskIds(): number[] {
    return Object.values(cfg.get_qixi_task_db_map())
      .filter(({ day }) => day === mgrQiXi.record.taskDay)
      .map(({ id }) => id);
  }
  /** Whether the story of a plan has come to its end. */
  static isPlanDone(taskId: number): boolean {
    return game.mgrPlot.isTaskFinished(game.mgrPlot.getEndTaskId(mgrQiXi.getPlanStart(taskId)));
  }
  /** Returns why a plan has to wait, because the partner is away; else undefined. */
  static whyPlanWaits(taskId: number): string | undefined {
    const whom = cfg.get_plot_main_task_db(mgrQiXi.getPlanStart(taskId))?.executeTaskNpcTag ?? '';
    return isAround(whom) ? undefined : whyNotNow(whom)?.says;
  }
  static isTakedTaskReward(taskId: number): boolean {
    return mgrQiXi.record.takedTaskIds.includes(taskId);
  }
  static isCanTakeTaskReward(taskId: number): boolean {
    const bToday = cfg.get_qixi_task_db(taskId)?.day === mgrQiXi.record.taskDay;
    return bToday && mgrQiXi.isInActivityTime() && !mgrQiXi.isTakedTaskReward(taskId) && mgrQiXi.isPlanDone(taskId);
  }
  static doTakeTaskReward(taskId: number): boolean {
    if (!mgrQiXi.isCanTakeTaskReward(taskId)) return false;
    mgrQiXi.takeHearts(taskId);
    return true;
  }
  /** Takes the hearts of finished plans, so that they also count if midnight came before the player took them. */
  private static takeFinishedPlans(): void {
    for (const id of mgrQiXi.getTodayTaskIds()) if (!mgrQiXi.isTakedTaskReward(id) && mgrQiXi.isPlanDone(id)) mgrQiXi.takeHearts(id);
  }
  private static takeHearts(taskId: number): void {
    const { record } = mgrQiXi;
    record.takedTaskIds.push(taskId);
    record.dayHeartNum += cfg.get_qixi_task_db(taskId)!.rewardNum;
    record.cantakedDayRewards.day = record.taskDay;
    for (const tier of TIERS)
      if (record.dayHeartNum >= mgrQiXi.needOf(tier) && !mgrQiXi.isTakedDayReward(record.taskDay, tier))
        record.cantakedDayRewards[`reward${tier}`] = true;
    // Takes the finished plan off the task card.
    game.mgrPlot.obtainTaskReward(game.mgrPlot.getEndTaskId(mgrQiXi.getPlanStart(taskId)));
    mgrQiXi.saveRecord();
  }
  static needOf(tier: number): number {
    const { config } = mgrQiXi;
    return tier === 1 || tier === 2 || tier === 3 ? config[`dailyRewardNum${tier}`] : UNREACHABLE_HEARTS;
  }

  // ——— the day's three gifts

  static isTakedDayReward(day: number, tier: Tier): boolean {
    return mgrQiXi.record.takedDayRewards[day]?.[`reward${tier}`] ?? false;
  }
  static isCanTakeDayReward(day: number, tier: Tier): boolean {
    const { record } = mgrQiXi;
    if (mgrQiXi.isTakedDayReward(day, tier)) return false;
    return day === record.taskDay ? record.dayHeartNum >= mgrQiXi.needOf(tier) : record.cantakedDayRewards[`reward${tier}`];
  }
  static doTakeDayReward(day: number, tier: Tier): boolean {
    const row = mgrQiXi.getDayReward(day);
    if (!row || !mgrQiXi.isCanTakeDayReward(day, tier)) return false;
    const { record } = mgrQiXi;
    if (tier === 3) for (const id of row[`rewards3_${mgrQiXi.hers}`]) mgrQiXi.doTakedJigsaw(id);
    else game.mgrBag.giveAndShow([row[`rewards${tier}_${mgrQiXi.hers}`]]);
    record.cantakedDayRewards[`reward${tier}`] = false;
    (record.takedDayRewards[day] ??= tiers())[`reward${tier}`] = true;
    mgrQiXi.saveRecord();
    return true;
  }

  // ——— the picture

  static isTakedJigsawReward(rewardId: number): boolean {
    return mgrQiXi.record.takedJigsawRewardIds.includes(rewardId);
  }
  static isCanTakeJigsawReward(rewardId: number): boolean {
    const row = cfg.get_qixi_jigsaw_reward_db(rewardId);
    return row !== undefined && !mgrQiXi.isTakedJigsawReward(rewardId) && mgrQiXi.getTakedJigsawCount() >= row.needNum;
  }
  static doTakeJigsawReward(rewardId: number): boolean {
    if (!mgrQiXi.isCanTakeJigsawReward(rewardId)) return false;
    mgrQiXi.record.takedJigsawRewardIds.push(rewardId);
    mgrQiXi.saveRecord();
    for (const reward of cfg.get_qixi_jigsaw_reward_db(rewardId)!.rewards) game.mgrBag.giveAndShow([reward]);
    return true;
  }

  // ——— unclaimed rewards

  private static tryToBullinyDailyReward(): void {
    const { day } = mgrQiXi.record.cantakedDayRewards;
    for (const tier of TIERS) if (mgrQiXi.record.cantakedDayRewards[`reward${tier}`]) mgrQiXi.doTakeDayReward(day, tier);
  }
  private static tryToBullinyJigsawReward(): void {
    for (const { id } of Object.values(cfg.get_qixi_jigsaw_reward_db_map())) mgrQiXi.doTakeJigsawReward(id);
  }

  static getRedPointCount(): number {
    if (!mgrQiXi.isInActivityTime()) return 0;
    const { taskDay } = mgrQiXi.record;
    return (
      mgrQiXi.getTodayTaskIds().filter((id) => mgrQiXi.isCanTakeTaskReward(id)).length +
      (taskDay ? TIERS.filter((tier) => mgrQiXi.isCanTakeDayReward(taskDay, tier)).length : 0) +
      Object.values(cfg.get_qixi_jigsaw_reward_db_map()).filter(({ id }) => mgrQiXi.isCanTakeJigsawReward(id)).length
    );
  }
  /** Returns the dialog to which the button for events in town leads. */
  static getEntry(): ViewName {
    if (mgrQiXi.getVegaId()) return 'vQiXiMainDialog';
    return mgrQiXi.isFirstTiped() ? 'vQiXiVegaSelectDialog' : 'vQiXiFirstDialog';
  }
  /** For testers: finishes the present step of a plan. */
  static _debugFishingExectingTask(taskId: number): void {
    const step = game.mgrPlot.getSeriesExecutingTaskId(mgrQiXi.getPlanStart(taskId));
    const baseTaskId = cfg.get_plot_main_task_db(step)?.baseTaskId;
    if (baseTaskId && game.mgrPlot.getTaskState(step) === E_TASK_STATE.Executing) game.mgrTask.finishBaseTask(baseTaskId);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrQiXi: typeof mgrQiXi;
  }
}
