import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { E_TASK_STATE, type TaskState } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { sumByItem } from '@/zvframework/tools/data';
import { listOf } from '@/zvframework/tools/shape';
import { ACHIEVEMENT_TYPE, type AchievementRow } from './rows';

const { Finished, GetedReward } = E_TASK_STATE;
const ALL = 0;
const SECRET = '?????????';
/** How many of the latest achievements are shown. */
const MAX_RECENT = 20;

/** The achievements of the player, shown as stamps on a card. */
export class mgrAchievement extends GameManager {
  static override readonly RECORD_KEY = 'mgrAchievement';
  /** Ids of the latest achievements, the newest first. */
  private static recentIds: number[] = [];
  private static byBaseTask = new Map<number, number>();
  /** Whether there are new achievements of which the player hasn't been told. */
  private static bNew = false;
  /** Whether there are new achievements since the player last looked at the achievements. */
  static bUnseen = false;

  static override onLoad(): void {
    const { recentIds, bNew, bUnseen } = mgrAchievement.read({ recentIds: listOf(0), bNew: false, bUnseen: false });
    Object.assign(mgrAchievement, { bNew, bUnseen });
    mgrAchievement.recentIds = recentIds.filter((id) => cfg.get_achievement_db(id));
    mgrAchievement.byBaseTask = new Map(mgrAchievement.rows().map(({ id, baseTaskId }) => [baseTaskId, id]));
    slot.on(mgrAchievement, { MSG_BASE_TASK_FINISHED: mgrAchievement.onFinished });
  }
  private static onFinished(baseTaskId: number): void {
    const id = mgrAchievement.byBaseTask.get(baseTaskId);
    if (!id) return;
    mgrAchievement.recentIds = [id, ...mgrAchievement.recentIds.filter((other) => other !== id)].slice(0, MAX_RECENT);
    mgrAchievement.bNew = true;
    mgrAchievement.bUnseen = true;
    mgrAchievement.store();
  }
  private static store(): void {
    const { recentIds, bNew, bUnseen } = mgrAchievement;
    mgrAchievement.save({ recentIds, bNew, bUnseen });
  }
  /** Called when the player looks at the achievements. Their button is marked again after the next new one. */
  static look(): void {
    mgrAchievement.bUnseen = false;
    mgrAchievement.store();
  }
  /** Returns true once after new achievements, so that the player is told of several in one message. */
  static tryShowAchievementTip(): boolean {
    if (!mgrAchievement.bNew) return false;
    mgrAchievement.bNew = false;
    mgrAchievement.store();
    return true;
  }

  private static rows(): AchievementRow[] {
    return Object.values(cfg.get_achievement_db_map());
  }

  // ——— a single achievement

  static getAchievementProgress(id: number): [done: number, wanted: number] {
    return game.mgrTask.getBaseTaskProgress(cfg.get_achievement_db(id)?.baseTaskId ?? 0);
  }
  static getAchievementState(id: number): TaskState {
    return game.mgrTask.getBaseTaskState(cfg.get_achievement_db(id)?.baseTaskId ?? 0);
  }
  /** Returns the name of an achievement. The name of a hidden one is a secret until it is earned. */
  static getName(id: number): string {
    const { title = '', type } = cfg.get_achievement_db(id) ?? {};
    const isSecret = type === ACHIEVEMENT_TYPE.HIDE && mgrAchievement.getAchievementState(id) < Finished;
    return isSecret ? SECRET : title.split(';')[0]!;
  }
  static isObtainedReward(id: number): boolean {
    return mgrAchievement.getAchievementState(id) === GetedReward;
  }
  /** Returns the first achievement of a series whose reward hasn't been taken, or else the last. */
  static forwardOneAchievement(id: number): number {
    const next = cfg.get_achievement_db(id)?.nextId;
    return next && mgrAchievement.isObtainedReward(id) ? mgrAchievement.forwardOneAchievement(next) : id;
  }
  /** Pays the reward, once. */
  static obtainAchievement(id: number): boolean {
    const row = cfg.get_achievement_db(id);
    if (!row || mgrAchievement.getAchievementState(id) !== Finished) return false;
    game.mgrTask.setBaseTaskState(row.baseTaskId, GetedReward);
    // Shows no dialog for each reward, because after a month there are many to take.
    game.mgrBag.giveInPassing(row.rewards, ITEM_REASON_DB_ID.goalReward);
    return true;
  }
  /** Pays all rewards that can be taken, and tells them together. */
  static obtainAll(): void {
    const { mgrBag, mgrTask } = game;
    const waiting = mgrAchievement.rows().filter(({ id }) => mgrAchievement.getAchievementState(id) === Finished);
    for (const { baseTaskId } of waiting) mgrTask.setBaseTaskState(baseTaskId, GetedReward);
    mgrBag.giveInPassing(sumByItem(waiting.flatMap(({ rewards }) => rewards)), ITEM_REASON_DB_ID.goalReward);
  }
  static transformProgressDesc(description: string, done: number, wanted: number): string {
    return description.replace('%c', String(done)).replace('%m', String(wanted));
  }

  // ——— lists and totals

  /** Returns the first achievement of each series. */
  static getAchievementCategoryList(category: AchievementRow['category']): { id: number }[] {
    const rows = mgrAchievement.rows();
    const followers = new Set(rows.map(({ nextId }) => nextId));
    return rows.filter((row) => row.category === category && !followers.has(row.id));
  }
  static getAchievementRecent(): { id: number }[] {
    return mgrAchievement.recentIds.map((id) => ({ id }));
  }
  static getAllAchieveThemeIds(): number[] {
    return Object.values(cfg.get_achievement_theme_db_map()).map(({ id }) => id);
  }
  static getAchievementIdsByTheme(themeId: number): number[] {
    return mgrAchievement
      .rows()
      .filter(({ theme }) => themeId === ALL || theme === themeId)
      .map(({ id }) => id);
  }
  private static count(themeId: number, fits: (state: TaskState) => boolean): number {
    let count = 0;
    cfg.forDb_achievement_db((_id, { theme, baseTaskId }) => {
      if ((themeId === ALL || theme === themeId) && fits(game.mgrTask.getBaseTaskState(baseTaskId))) count++;
    });
    return count;
  }
  static getCanReceiveAchievementNum(): number {
    return mgrAchievement.getCanReceiveAchievementNumByThemeId(ALL);
  }
  static getCanReceiveAchievementNumByThemeId(themeId: number): number {
    return mgrAchievement.count(themeId, (state) => state === Finished);
  }
  static getCanReceiveAndObtainedAchievementNumByThemeId(themeId: number): number {
    return mgrAchievement.count(themeId, (state) => state >= Finished);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrAchievement: typeof mgrAchievement;
  }
}
