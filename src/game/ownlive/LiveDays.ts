/*
 * Keeps the player's data that outlasts a single stream in one static record, which is saved after
 * changes. The day's tasks and debut rewards have no timer: the getters for them, and for the task
 * reward, first call `refreshDailyInfo`, which draws new ones when the day index has changed. A
 * finished task raises a counter in `tryReceiveTask`, and `receiveTaskReward` later trades that
 * counter for an item. Messages and topics are drawn apart from this daily refresh.
 */
import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { GameController } from '@/world/control/GameController';
import { E_TASK_STATE } from '@/zvframework/Const';
import { newDayCount } from '@/zvframework/DayCount';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { random, randomGotArrayDatas, randomOne } from '@/zvframework/tools/random';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import type { OutdoorLiveBaseConfigRow } from './rows';

/** Number of tasks a day, of messages after a stream, and of topics to choose from. */
const CHOICES = 3;

interface LiveReward {
  itemId: number;
  amount: number;
}
/**
 * `audienceId` is also the key of the entry in `messageInfos`, so a viewer has at most one message
 * at a time.
 */
interface MessageInfo {
  audienceId: number;
  messageId: number;
  /** The answer that the player chose, 1 to 3; 0 for none yet. */
  replyId: number;
}

export const noLives = () => ({
  heatValue: 0,
  fansNum: 0,
  finishedTaskNum: 0,
  taskRewardId: 0,
  dailyLiveTaskIds: listOf(0),
  dailyDebutRewards: listOf({ itemId: 0, amount: 0 }),
  receiveDebutRewardDay: 0,
  refreshDailyInfoDay: 0,
  messageInfos: mapOf({ audienceId: 0, messageId: 0, replyId: 0 }),
  receivedHeatRewardIds: listOf(0),
  bOpenExplain: false,
  /** Number of gifts today, without those for finished tasks. */
  gifts: newDayCount(),
});

/** Data kept from stream to stream: tasks and rewards of the day, and messages of viewers. */
export class LiveDays extends GameManager {
  /**
   * Methods reach this through `LiveDays`, not `this`, so a loaded record has to be assigned to
   * `LiveDays.record` itself to take effect. Getters hand out its arrays, not copies.
   */
  protected static record = noLives();

  static saveRecord(): void {
    game.mgrOutdoorLive.save(LiveDays.record);
  }
  /**
   * Row 1 holds the settings. The `!` holds only once the tables are loaded, so code that may run
   * earlier has to check for the row first, as `refreshDailyInfo` does.
   */
  static get baseConfig(): OutdoorLiveBaseConfigRow {
    return cfg.get_outdoor_live_base_config_db(1)!;
  }

  // ——— tasks and rewards of the day

  protected static refreshDailyInfo(): void {
    const { record } = LiveDays;
    const today = game.mgrGameTimer.getCurDayIndex();
    // The tables are only loaded with the first screen of the feature.
    if (record.refreshDailyInfoDay === today || !cfg.get_outdoor_live_base_config_db(1)) return;
    // Marked only after the check for the tables. A call that comes too early leaves the day open,
    // and a later one still draws.
    record.refreshDailyInfoDay = today;
    const { debutRewards } = LiveDays.baseConfig;
    record.dailyDebutRewards = randomGotArrayDatas(debutRewards, 2).map(([itemId, amount]) => ({ itemId, amount }));
    LiveDays.generateLiveTask();
    // Unlike the tasks, the task reward isn't redrawn daily. It stays until it is received, and is
    // drawn here only if its id has no row in the table.
    if (!cfg.get_outdoor_live_task_reward_db(record.taskRewardId)) LiveDays.refreshTaskReward();
    LiveDays.saveRecord();
  }
  static getDebutReward(): LiveReward[] {
    LiveDays.refreshDailyInfo();
    return LiveDays.record.dailyDebutRewards;
  }
  static isReceivedDebutReward(): boolean {
    return LiveDays.record.receiveDebutRewardDay === game.mgrGameTimer.getCurDayIndex();
  }
  /**
   * Gives out the day's debut rewards at most once per day index. The day is noted before the
   * items are added, so a repeated call returns at once.
   */
  protected static receiveDebutReward(): void {
    if (LiveDays.isReceivedDebutReward()) return;
    LiveDays.record.receiveDebutRewardDay = game.mgrGameTimer.getCurDayIndex();
    for (const { itemId, amount } of LiveDays.getDebutReward()) {
      game.mgrBag.addItemAmount(itemId, amount, '');
      GameController.ins?.addItemTip(itemId, amount);
    }
    LiveDays.saveRecord();
  }

  private static baseTaskOf(taskId: number): number {
    return cfg.get_outdoor_live_task_db(taskId)?.baseTaskId ?? 0;
  }
  /**
   * Resets the base task before unlocking it, so that progress from an earlier draw doesn't count.
   * An id without a row gives base task 0 and is skipped.
   */
  private static begin(taskId: number): void {
    const baseTaskId = LiveDays.baseTaskOf(taskId);
    if (!baseTaskId) return;
    game.mgrTask.resetBaseTaskId(baseTaskId);
    game.mgrTask.unlockBaskTaskId(baseTaskId);
  }
  private static get taskIds(): number[] {
    return Object.values(cfg.get_outdoor_live_task_db_map()).map(({ id }) => id);
  }
  static getDailyLiveTaskIds(): number[] {
    LiveDays.refreshDailyInfo();
    return LiveDays.record.dailyLiveTaskIds;
  }
  /**
   * Doesn't save; `refreshDailyInfo` does so after it. The old list must be reset before it is
   * overwritten, since it is the only note of which tasks were running.
   */
  static generateLiveTask(): void {
    const { record } = LiveDays;
    // Resets yesterday's tasks.
    for (const id of record.dailyLiveTaskIds) game.mgrTask.resetBaseTaskId(LiveDays.baseTaskOf(id));
    record.dailyLiveTaskIds = randomGotArrayDatas(LiveDays.taskIds, CHOICES);
    for (const id of record.dailyLiveTaskIds) LiveDays.begin(id);
  }
  /** Replaces a task that isn't finished yet. Returns false if it can't. */
  static changeLiveTask(index: number): boolean {
    const ids = LiveDays.getDailyLiveTaskIds();
    const old = ids[index];
    // Leaves out all of today's tasks, the old one included. With tasks 1 to 5 and today's 1, 2
    // and 3, the new one is 4 or 5. If every task is already in the list, nothing is left to draw
    // and the change fails.
    const next = randomOne(LiveDays.taskIds.filter((id) => !ids.includes(id)));
    if (old === undefined || next === undefined || game.mgrTask.isBaseTaskFinised(LiveDays.baseTaskOf(old))) return false;
    game.mgrTask.resetBaseTaskId(LiveDays.baseTaskOf(old));
    // `ids` is the record's own array, so this changes the record. With a copy from the getter,
    // the new task would be lost.
    ids[index] = next;
    LiveDays.begin(next);
    LiveDays.saveRecord();
    return true;
  }
  static tellTask(taskId: number): { title: string; effDesc: string; bDone: boolean } | undefined {
    const row = cfg.get_outdoor_live_task_db(taskId);
    if (!row) return undefined;
    const [done, wanted] = game.mgrTask.getBaseTaskProgress(row.baseTaskId);
    const bDone = game.mgrTask.isBaseTaskFinised(row.baseTaskId);
    // Rounded down and capped: 2.7 of 5 shows as 2, and 7 of 5 as 5. A finished task shows the
    // full number whatever its counter says.
    const progress = bDone ? wanted : Math.floor(Math.min(done, wanted));
    return { title: row.title.replace('%p', String(progress)), effDesc: row.effDesc, bDone };
  }
  /**
   * Collects tasks that are finished but not yet counted. Moving the state on to `GetedReward`
   * makes a second call pass over them, so each adds to the counter and sends its gift message
   * once.
   */
  static tryReceiveTask(): void {
    for (const id of LiveDays.record.dailyLiveTaskIds) {
      const row = cfg.get_outdoor_live_task_db(id);
      if (!row || game.mgrTask.getBaseTaskState(row.baseTaskId) !== E_TASK_STATE.Finished) continue;
      game.mgrTask.setBaseTaskState(row.baseTaskId, E_TASK_STATE.GetedReward);
      LiveDays.addFinishedTaskNum();
      MsgHandler.sendMsg('MSG_OUTDOOR_LIVE_ADD_GIFT_BARRAGE', row.giftCount);
    }
  }
  static addFinishedTaskNum(): void {
    LiveDays.record.finishedTaskNum++;
    LiveDays.saveRecord();
  }
  static getFinishedTaskNum(): number {
    return LiveDays.record.finishedTaskNum;
  }
  static getTaskRewardId(): number {
    LiveDays.refreshDailyInfo();
    return LiveDays.record.taskRewardId;
  }
  static receiveTaskReward(): boolean {
    const { record } = LiveDays;
    const { rewardNeedTaskCount } = LiveDays.baseConfig;
    const row = cfg.get_outdoor_live_task_reward_db(LiveDays.getTaskRewardId());
    if (record.finishedTaskNum < rewardNeedTaskCount || !row) return false;
    // Subtracts the price and doesn't reset to 0, so surplus tasks count towards the next reward:
    // with 5 finished and 3 needed, 2 remain.
    record.finishedTaskNum -= rewardNeedTaskCount;
    game.mgrBag.addItemAmount(...row.reward, '');
    // Changes the id in the record, but `row` was read before, so the tip below still names the
    // item that was given.
    LiveDays.refreshTaskReward();
    LiveDays.saveRecord();
    game.mgrTip.addGotItemTip(...row.reward);
    return true;
  }
  /** Draws a reward other than the last one. */
  static refreshTaskReward(): void {
    const { record } = LiveDays;
    const others = Object.values(cfg.get_outdoor_live_task_reward_db_map()).filter(({ id }) => id !== record.taskRewardId);
    // Keeps the present reward if the table has no other. Callers save the record.
    record.taskRewardId = randomOne(others)?.id ?? record.taskRewardId;
  }

  // ——— messages after a live

  static generateMessage(): void {
    // Draws up to `CHOICES` ids from a table; used for both messages and senders, which are then
    // paired by position.
    const ids = (rows: Record<string, { id: number }>): number[] =>
      randomGotArrayDatas(
        Object.values(rows).map(({ id }) => id),
        CHOICES,
      );
    const messages = ids(cfg.get_outdoor_live_message_db_map());
    const senders = ids(cfg.get_outdoor_live_audience_db_map());
    // Replaces the whole map, so unanswered messages from an earlier stream are dropped.
    LiveDays.record.messageInfos = Object.fromEntries(
      senders.map((audienceId, i) => [audienceId, { audienceId, messageId: messages[i]!, replyId: 0 }]),
    );
    LiveDays.saveRecord();
  }
  static getMessages(): MessageInfo[] {
    // Hides messages whose id has no row in the table. The count of open replies builds on this
    // list and leaves them out too.
    return Object.values(LiveDays.record.messageInfos).filter(({ messageId }) => cfg.get_outdoor_live_message_db(messageId));
  }
  static getCanReplyMessageNum(): number {
    return LiveDays.getMessages().filter(({ replyId }) => replyId === 0).length;
  }
  /** Answers a message and returns the number of new fans; 0 when it was answered before. */
  static replyMessage(audienceId: number, replyId: number): number {
    const info = LiveDays.record.messageInfos[audienceId];
    // Also true for a viewer without a message, because `undefined` differs from 0.
    if (info?.replyId !== 0) return 0;
    info.replyId = replyId;
    // Answers 1 and 2 are friendly, the third is short.
    const fans = replyId < 3 ? random(3, 5) : random(1, 2);
    LiveDays.record.fansNum += fans;
    LiveDays.saveRecord();
    return fans;
  }

  // ——— topics and explanation before a live

  /** Returns three of the topics that are possible now. They differ from day to day. */
  static getContentIds(): number[] {
    const rows = Object.values(cfg.get_outdoor_live_content_db_map()).filter(({ id, when }) =>
      Condition.holds(when, `outdoor_live_content_db ${id}`),
    );
    const first = CHOICES * game.mgrGameTimer.getCurDayIndex();
    // The window moves on by three each day and wraps around. With 5 possible topics, day 1 starts
    // at 3 and takes indexes 3, 4 and 0; day 2 takes 1, 2 and 3. The `slice` only sets the count:
    // fewer than three topics are each listed once, and with none the remainder by 0 is never
    // computed.
    return rows.slice(0, CHOICES).map((_, i) => rows[(first + i) % rows.length]!.id);
  }
  static isOpenExplain(): boolean {
    return LiveDays.record.bOpenExplain;
  }
  static openExplain(): void {
    LiveDays.record.bOpenExplain = true;
    LiveDays.saveRecord();
  }
}
