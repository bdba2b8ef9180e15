import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { E_TASK_STATE, type TaskState } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { inOnePiece } from '@/zvframework/tools/data';
import { listOf } from '@/zvframework/tools/shape';
import { ACHIEVEMENT_TYPE, type AchievementRow } from './rows';

const { Finished, GetedReward } = E_TASK_STATE;
const ALL = 0;
const SECRET = '?????????';
/** As many as the page shows of what was earned last. */
const RECENT = 20;

/** The stamps on the player's card: everything that somebody has managed in this town. */
export class mgrAchievement extends GameManager {
  static override readonly RECORD_KEY = 'mgrAchievement';
  /** Earned last, the newest first. */
  private static recentIds: number[] = [];
  private static byBaseTask = new Map<number, number>();
  /** Earned since the player was told. */
  private static bNew = false;
  /** Earned since the player has looked at his card. */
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
    mgrAchievement.recentIds = [id, ...mgrAchievement.recentIds.filter((other) => other !== id)].slice(0, RECENT);
    mgrAchievement.bNew = true;
    mgrAchievement.bUnseen = true;
    mgrAchievement.store();
  }
  private static store(): void {
    const { recentIds, bNew, bUnseen } = mgrAchievement;
    mgrAchievement.save({ recentIds, bNew, bUnseen });
  }
  /** The player looks at his card: its button calls again when something new stands there. */
  static look(): void {
    mgrAchievement.bUnseen = false;
    mgrAchievement.store();
  }
  /** Whether there is something to tell the player; several at once are one piece of news. */
  static tryShowAchievementTip(): boolean {
    if (!mgrAchievement.bNew) return false;
    mgrAchievement.bNew = false;
    mgrAchievement.store();
    return true;
  }

  private static rows(): AchievementRow[] {
    return Object.values(cfg.get_achievement_db_map());
  }

  // ——— one

  static getAchievementProgress(id: number): [done: number, wanted: number] {
    return game.mgrTask.getBaseTaskProgress(cfg.get_achievement_db(id)?.baseTaskId ?? 0);
  }
  static getAchievementState(id: number): TaskState {
    return game.mgrTask.getBaseTaskState(cfg.get_achievement_db(id)?.baseTaskId ?? 0);
  }
  /** A hidden one keeps its name to itself until it is earned. */
  static getName(id: number): string {
    const { title = '', type } = cfg.get_achievement_db(id) ?? {};
    const isSecret = type === ACHIEVEMENT_TYPE.HIDE && mgrAchievement.getAchievementState(id) < Finished;
    return isSecret ? SECRET : title.split(';')[0]!;
  }
  static isObtainedReward(id: number): boolean {
    return mgrAchievement.getAchievementState(id) === GetedReward;
  }
  /** The first of its family whose reward has not been taken, else the last. */
  static forwardOneAchievement(id: number): number {
    const next = cfg.get_achievement_db(id)?.nextId;
    return next && mgrAchievement.isObtainedReward(id) ? mgrAchievement.forwardOneAchievement(next) : id;
  }
  /** Pays once. */
  static obtainAchievement(id: number): boolean {
    const row = cfg.get_achievement_db(id);
    if (!row || mgrAchievement.getAchievementState(id) !== Finished) return false;
    game.mgrTask.setBaseTaskState(row.baseTaskId, GetedReward);
    // No window for each: after a month there are many to take.
    game.mgrBag.giveInPassing(row.rewards, ITEM_REASON_DB_ID.goalReward);
    return true;
  }
  /** What they bring comes in one piece. */
  static obtainAll(): void {
    const { mgrBag, mgrTask } = game;
    const waiting = mgrAchievement.rows().filter(({ id }) => mgrAchievement.getAchievementState(id) === Finished);
    for (const { baseTaskId } of waiting) mgrTask.setBaseTaskState(baseTaskId, GetedReward);
    mgrBag.giveInPassing(inOnePiece(waiting.flatMap(({ rewards }) => rewards)), ITEM_REASON_DB_ID.goalReward);
  }
  static transformProgressDesc(description: string, done: number, wanted: number): string {
    return description.replace('%c', String(done)).replace('%m', String(wanted));
  }

  // ——— many

  /** The first of each family. */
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
