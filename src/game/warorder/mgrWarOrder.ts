/*
 * Keeps the progress of a season pass in one saved record and hands out its rewards. Finished
 * daily tasks add experience, the level is worked out from the total whenever it is needed, and
 * the level decides which rewards and shop goods are open. onLoad has to run first, since it reads
 * the record and sorts the tasks into pools. After that, update drives the changes of season and
 * day, and methods that change the record save it themselves, except where their caller does.
 */
import { cfg } from '@/cfg';
import { type ItemReason, ITEM_REASON_DB_ID as REASON } from '@/cfgIds';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { drawByWeight, randomOne } from '@/zvframework/tools/random';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { getTimeByParam, time } from '@/zvframework/tools/texts';
import type { PassReward, TheWarOrderLevelRow, TheWarOrderTaskRow } from './rows';

export const WARORDER_SHOP_ITEM_TYPE = { ITEM: 1, SKIN: 2 } as const;
/**
 * buyShop uses the value minus 1 as an index into its reasons, so the values must stay 1 to 3 in
 * this order.
 */
const WARORDER_SHOP_EXTRACT_TYPE = { ALL: 1, RANDOM_REPEAT: 2, RANDOM_NO_REPEAT: 3 } as const;

export interface DailyTask {
  taskId: number;
  finishCount: number;
}
/**
 * getedIndexs holds the positions in the shop row's reward list that were drawn so far, each once.
 * count is the number of purchases.
 */
interface Purchase {
  getedIndexs: number[];
  count: number;
}
/**
 * Starting values of a season. loadRecord passes them to read, and update uses them to wipe the
 * record when the season changes.
 */
const fresh = () => ({
  currentStageIndex: 0,
  bWarOrderUnlocked: false,
  totalExp: 0,
  getedNormalRewardLevels: listOf(0),
  getedAdRewardLevels: listOf(0),
  getedExtraRewardLevels: listOf(0),
  dailyTasks: listOf<DailyTask>({ taskId: 0, finishCount: 0 }),
  dailyTaskRefreshDayIndex: 0,
  buyedShops: mapOf<Purchase>({ getedIndexs: listOf(0), count: 0 }),
  bWarOrderPoped: false,
  bNeedAutoTakeTip: false,
  autoTakeInfos: mapOf(0),
});
/** Steps of the story of which one must be finished before the preview opens. */
const SETTLED = [1052, 1682];

/** The season's pass, shown as a train. Daily tasks bring it from station to station, and each station has rewards. */
export class mgrWarOrder extends GameManager {
  static override readonly RECORD_KEY = 'mgrWarOrder';
  private static record = fresh();
  /**
   * Task rows by pool id and then by group id. A day draws one task from each group of its pool.
   */
  private static taskPools = new Map<number, Map<number, TheWarOrderTaskRow[]>>();
  /**
   * Lasts until the next onLoad and is not saved, unlike bWarOrderPoped.
   */
  private static bCurOpened = false;

  static override onLoad(): void {
    mgrWarOrder.loadRecord();
    mgrWarOrder.bCurOpened = false;
    mgrWarOrder.taskPools = new Map();
    for (const row of Object.values(cfg.get_the_war_order_task_db_map())) {
      const pool = mgrWarOrder.taskPools.get(row.poolId) ?? new Map<number, TheWarOrderTaskRow[]>();
      // Rows of one pool with the groups 1, 1 and 2 become two groups, and so two daily tasks.
      mgrWarOrder.taskPools.set(row.poolId, pool.set(row.groupId, [...(pool.get(row.groupId) ?? []), row]));
    }
  }
  static loadRecord(): void {
    mgrWarOrder.record = mgrWarOrder.read(fresh());
  }
  static saveRecord(): void {
    mgrWarOrder.save(mgrWarOrder.record);
  }

  // ——— the season

  /** Whether the pass is open: not if the host has closed it, or while the player competes for a rank. */
  static isOpen(): boolean {
    return game.mgrSdk.getCopNumberValueByKey('b_ban_tianxuan') !== 1 && !game.mgrGameTimer.isInChallenge();
  }
  static isWarOrderOpened(): boolean {
    return mgrWarOrder.record.bWarOrderUnlocked;
  }
  static unlockWarOrder(): void {
    mgrWarOrder.record.bWarOrderUnlocked = true;
    mgrWarOrder.saveRecord();
  }
  static isWarOrderPoped(): boolean {
    return mgrWarOrder.record.bWarOrderPoped;
  }
  static setWarOrderPoped(): void {
    mgrWarOrder.record.bWarOrderPoped = true;
    mgrWarOrder.saveRecord();
  }
  static getStartDayTime(): number {
    // The division gives seconds, the unit that getCurDayIndex expects.
    return getTimeByParam(...cfg.get_the_war_order_config_db(1)!.startDate) / 1000;
  }
  static getCurDayIndex(): number {
    // Comparing local midnights makes the day change at midnight and not at the hour of the start.
    // A start on the 1st at 18:00 and a present of 9:00 on the 3rd are two days apart, which gives
    // day 3. Rounding evens out days of 23 or 25 hours. Before the start day the result is 0 or
    // less.
    const midnight = (seconds: number) => new Date(seconds * 1000).setHours(0, 0, 0, 0);
    return 1 + Math.round((midnight(time()) - midnight(mgrWarOrder.getStartDayTime())) / 86_400_000);
  }
  /** Called once a second, and before the day's tasks are shown. */
  static update(): void {
    const { record } = mgrWarOrder;
    const { currentStageIndex } = cfg.get_the_war_order_config_db(1)!;
    // A new stage number in the table starts a new season. Everything in the record begins again,
    // including the unlocked pass and the purchases.
    if (currentStageIndex !== record.currentStageIndex) {
      Object.assign(record, fresh(), { currentStageIndex });
      mgrWarOrder.saveRecord();
    }
    if (game.mgrSdk.getCopNumberValueByKey('b_ban_tianxuan') === 1) mgrWarOrder.tryAutoTakeRewardWhenCloseFunction();
    const today = mgrWarOrder.getCurDayIndex();
    // The day is noted only if tasks were drawn, so a failed draw is tried again at the next
    // update.
    if (today !== record.dailyTaskRefreshDayIndex && mgrWarOrder.randomTaskByDayIndex(today)) {
      record.dailyTaskRefreshDayIndex = today;
      mgrWarOrder.saveRecord();
    }
    // Finds base tasks that mgrTask already reports as finished. One that was finished while the
    // pass was locked counts here after the unlock, if it is still reported then.
    for (const { taskId } of record.dailyTasks) {
      const row = cfg.get_the_war_order_task_db(taskId);
      if (row && game.mgrTask.isBaseTaskFinised(row.baseTaskId)) mgrWarOrder.onMsgBaseTaskFinished(row.baseTaskId);
    }
  }

  // ——— tasks of the day

  static getDailyTasks(): readonly DailyTask[] {
    return mgrWarOrder.record.dailyTasks;
  }
  static randomTaskByDayIndex(day: number): boolean {
    const last = Object.values(cfg.get_the_war_order_day_db_map())
      .filter((row) => row.day > 0)
      .sort((a, b) => b.day - a.day)[0];
    // Days without a row of their own use the row with the highest day. If that is day 7, day 9
    // uses it too.
    const row = cfg.get_the_war_order_day_db(day) ?? last;
    if (!row) return false;
    const pool = mgrWarOrder.taskPools.get(row.taskPoolId);
    if (!pool) {
      console.error('没有找到对应的池子!', row.taskPoolId);
      return false;
    }
    // Replaces the whole list but does not save it. update saves once it has noted the day.
    mgrWarOrder.record.dailyTasks = [...pool.values()].map((group) => {
      const { id, baseTaskId } = randomOne(group)!;
      mgrWarOrder.countAnew(baseTaskId);
      return { taskId: id, finishCount: 0 };
    });
    return true;
  }
  private static countAnew(baseTaskId: number): void {
    // The reset comes before the unlock, so the base task starts from nothing and can be finished
    // again.
    game.mgrTask.resetBaseTaskId(baseTaskId);
    game.mgrTask.unlockBaskTaskId(baseTaskId);
  }
  static onMsgBaseTaskFinished(baseTaskId: number): void {
    if (!mgrWarOrder.record.bWarOrderUnlocked) return;
    let bCounted = false;
    for (const task of mgrWarOrder.record.dailyTasks) {
      const row = cfg.get_the_war_order_task_db(task.taskId);
      // A task at its limit earns nothing more. With a limit of 3 and 10 experience each time, it
      // brings 30 at most.
      if (row?.baseTaskId !== baseTaskId || task.finishCount >= row.maxFinishCount) continue;
      task.finishCount++;
      mgrWarOrder.record.totalExp += row.unitExp;
      bCounted = true;
    }
    // Without a counted task the base task is not reset, so after the limit it stays finished and
    // later calls change nothing.
    if (!bCounted) return;
    mgrWarOrder.countAnew(baseTaskId);
    mgrWarOrder.saveRecord();
  }

  // ——— levels

  static allLevels(): TheWarOrderLevelRow[] {
    return Object.values(cfg.get_the_war_order_level_db_map());
  }
  /** Returns the level, and the experience gathered since this level. At the last level the experience stops at the full amount. */
  static getWarOrderLevel(): { level: number; exp: number } {
    let level = 0;
    let exp = mgrWarOrder.record.totalExp;
    // Pays for one level after another out of the total. If level 0 needs 100 and level 1 needs
    // 150, a total of 180 gives level 1 with 80 left over.
    for (;;) {
      // needExp is the price of leaving a level. A level without a row costs nothing, so a table
      // may begin at level 1.
      const need = cfg.get_the_war_order_level_db(level)?.needExp ?? 0;
      // Without a next level the loop ends however much is left: 400 at a need of 150 is reported
      // as 150. A need of 0 sets no cap.
      if (!cfg.get_the_war_order_level_db(level + 1) || exp < need) return { level, exp: need > 0 ? Math.min(exp, need) : exp };
      exp -= need;
      level++;
    }
  }
  static addExp(amount: number): void {
    mgrWarOrder.record.totalExp += amount;
    mgrWarOrder.saveRecord();
  }
  static isLevelUnlocked(level: number): boolean {
    return mgrWarOrder.getWarOrderLevel().level >= level;
  }
  static isNormalRewardGeted(level: number): boolean {
    return mgrWarOrder.record.getedNormalRewardLevels.includes(level);
  }
  static isAdRewardGeted(level: number): boolean {
    // Either list counts as taken, because getAdReward writes to only one of them.
    return mgrWarOrder.record.getedAdRewardLevels.includes(level) || mgrWarOrder.record.getedExtraRewardLevels.includes(level);
  }
  private static whyNot(level: number, bTaken: boolean): string | null {
    // The order decides which message the player sees when several reasons apply. Null means that
    // the reward may be taken.
    if (!mgrWarOrder.isLevelUnlocked(level)) return '该等级尚未解锁!';
    if (bTaken) return '已领取!';
    return mgrWarOrder.record.bWarOrderUnlocked ? null : '战令尚未解锁!';
  }
  static canGetRewardNormal(level: number): boolean {
    return mgrWarOrder.whyNot(level, mgrWarOrder.isNormalRewardGeted(level)) === null;
  }
  static canGetRewardAd(level: number): boolean {
    return mgrWarOrder.whyNot(level, mgrWarOrder.isAdRewardGeted(level)) === null;
  }
  /** Rewards of a level for watching a video. */
  static adRewardsOf({ adRewards, extraAdReward }: TheWarOrderLevelRow): PassReward[] {
    // Extra rewards replace the ordinary ones and are not added to them.
    return extraAdReward.length > 0 ? extraAdReward : adRewards;
  }
  private static give(rewards: readonly PassReward[], reason: ItemReason, bTip = true): void {
    for (const [itemId, amount, durability] of rewards) {
      game.mgrBag.addItemAmount(itemId, amount, reason, false, { durability });
      if (bTip) game.mgrTip.addGotItemTip(itemId, amount);
    }
  }
  static getNormalReward(level: number): void {
    const refused = mgrWarOrder.whyNot(level, mgrWarOrder.isNormalRewardGeted(level));
    const row = cfg.get_the_war_order_level_db(level);
    if (refused) game.mgrTip.showMsgTip(refused);
    if (refused || !row) return;
    // Noted and saved before the items are given, so that a failure while giving cannot leave the
    // reward open to be taken twice.
    mgrWarOrder.record.getedNormalRewardLevels.push(level);
    mgrWarOrder.saveRecord();
    mgrWarOrder.give(row.normalRewards, REASON.passReward);
  }
  static getAdReward(level: number): void {
    const refused = mgrWarOrder.whyNot(level, mgrWarOrder.isAdRewardGeted(level));
    const row = cfg.get_the_war_order_level_db(level);
    if (refused) game.mgrTip.showMsgTip(refused);
    if (refused || !row) return;
    const bExtra = row.extraAdReward.length > 0;
    // The list matters later, because tryCompensate looks only at levels in getedAdRewardLevels. A
    // level taken with extra rewards is therefore not compensated.
    (bExtra ? mgrWarOrder.record.getedExtraRewardLevels : mgrWarOrder.record.getedAdRewardLevels).push(level);
    mgrWarOrder.saveRecord();
    mgrWarOrder.give(mgrWarOrder.adRewardsOf(row), bExtra ? REASON.passExtraReward : REASON.passAdReward);
  }
  /** Gives rewards that were added to a level after the player had already taken the rewards for its video. */
  static tryCompensate(): void {
    const { getedAdRewardLevels, getedExtraRewardLevels } = mgrWarOrder.record;
    for (const level of getedAdRewardLevels) {
      const row = cfg.get_the_war_order_level_db(level);
      // Added rewards are given once. A level without any may still get some later.
      if (!row?.extraAdReward.length || getedExtraRewardLevels.includes(level)) continue;
      // The level now stands in both lists, which makes the check above skip it next time.
      getedExtraRewardLevels.push(level);
      mgrWarOrder.saveRecord();
      mgrWarOrder.give(row.extraAdReward, REASON.passCompensation);
    }
  }

  // ——— rewards collected at the end of the season

  static tryAutoTakeRewardWhenCloseFunction(): void {
    const { record } = mgrWarOrder;
    // While a notice is pending nothing more is collected, so the sums that the dialog shows do
    // not change under it.
    if (record.bNeedAutoTakeTip || !record.bWarOrderUnlocked) return;
    const waiting = mgrWarOrder.allLevels().filter(({ level }) => mgrWarOrder.canGetRewardNormal(level));
    if (waiting.length === 0) return;
    for (const { level, normalRewards } of waiting) {
      record.getedNormalRewardLevels.push(level);
      // Adds up by item over all levels. Two levels with 50 of the same item are shown as 100.
      for (const [itemId, amount] of normalRewards) record.autoTakeInfos[itemId] = (record.autoTakeInfos[itemId] ?? 0) + amount;
      // Gives without single tips, because the notice shows the sums. Rewards for videos are not
      // collected here.
      mgrWarOrder.give(normalRewards, REASON.passReward, false);
    }
    record.bNeedAutoTakeTip = true;
    mgrWarOrder.saveRecord();
  }
  static getAutoTakeInfos(): Readonly<Record<number, number>> {
    return mgrWarOrder.record.autoTakeInfos;
  }
  static tryTipAutoTake(): void {
    if (mgrWarOrder.record.bNeedAutoTakeTip) game.mgrDirector.openDialog('vWarOrderAutoTakeDialog');
  }
  static doTipAutoTake(): void {
    // Clears the flag together with the sums. This also lets tryAutoTakeRewardWhenCloseFunction
    // collect again.
    Object.assign(mgrWarOrder.record, { bNeedAutoTakeTip: false, autoTakeInfos: {} });
    mgrWarOrder.saveRecord();
  }
  /** Opens the preview by itself, once a season. */
  static tryOpenPreviewDialog(): void {
    const { mgrDirector, mgrGame, mgrPlot } = game;
    if (mgrWarOrder.bCurOpened || mgrWarOrder.isWarOrderPoped() || mgrWarOrder.isWarOrderOpened() || !mgrWarOrder.isOpen()) return;
    // The story condition needs just one of the steps, but the button has to be visible as well.
    if (!SETTLED.some((taskId) => mgrPlot.isTaskFinished(taskId)) || !mgrGame.isShowButton(mgrGame.HAVE_CONDITION_BTNS.WAR_ORDER)) return;
    mgrWarOrder.bCurOpened = true;
    // Saved before the dialog opens, so the preview does not return after a restart in the same
    // season.
    mgrWarOrder.setWarOrderPoped();
    mgrDirector.openDialog('vWarOrderPreviewDialog');
  }

  // ——— the shop on the train

  static isShopItemBuyed(shopId: number): boolean {
    const row = cfg.get_the_war_order_shop_db(shopId);
    if (!row) return false;
    // Comes before the look at past purchases, so goods that the player got in another way also
    // count as bought.
    if (row.ownItems.length > 0 && game.mgrBag.hasAll(row.ownItems)) return true;
    const bought = mgrWarOrder.record.buyedShops[shopId];
    if (!bought) return false;
    // The goods also count as bought once every tagged reward has been drawn, whatever the number
    // of purchases.
    if (row.tagRewardIndex.length > 0 && row.tagRewardIndex.every((index) => bought.getedIndexs.includes(index))) return true;
    // A maxBuyCount of -1 means no limit.
    return row.maxBuyCount !== -1 && bought.count >= row.maxBuyCount;
  }
  static buyShop(shopId: number): boolean {
    const row = cfg.get_the_war_order_shop_db(shopId);
    const { mgrBag, mgrTip } = game;
    if (!row) return false;
    const [coin, price] = row.price;
    const { name } = cfg.get_item_template_db(coin)!;
    const refused = !mgrWarOrder.isLevelUnlocked(row.levelLimit)
      ? '等级不够!'
      : mgrWarOrder.isShopItemBuyed(shopId)
        ? '超过了购买限制!'
        : mgrBag.getItemAmount(coin) < price
          ? `${name} 不足!`
          : null;
    // Nothing has been changed up to here, so a refused purchase costs nothing.
    if (refused) return mgrTip.refuse(refused);
    mgrBag.addItemAmount(coin, -price, REASON.passShopPaid);
    // The minus sign comes from the number: a price of 30 shows the name followed by -30.
    mgrTip.showMsgTip(`${name}${-price}`);
    const bought = (mgrWarOrder.record.buyedShops[shopId] ??= { getedIndexs: [], count: 0 });
    const drawn = mgrWarOrder.extract(row.extractType, row.rewardItemIds);
    // The set keeps each index once, while the rewards are given for each draw. Drawing 2 and 2
    // notes index 2 once and gives its reward twice.
    bought.getedIndexs = [...new Set([...bought.getedIndexs, ...drawn])];
    bought.count++;
    mgrWarOrder.saveRecord();
    const reason = [REASON.passShopAll, REASON.passShopDrawn, REASON.passShopDrawnOnce][row.extractType[0] - 1]!;
    // The third number of a shop reward is its weight. It is cut off because give would read it as
    // the durability.
    for (const index of drawn) mgrWarOrder.give([row.rewardItemIds[index]!.slice(0, 2) as PassReward], reason);
    return true;
  }
  /** Draws the rewards of a purchase. Returns their indexes in the list. */
  private static extract([kind, draws]: readonly [number, number], rewards: readonly (readonly [number, number, number])[]): number[] {
    // Each weight keeps its index, since filtering below would otherwise shift the positions.
    const all = rewards.map(([, , weight], index) => [index, weight] as const);
    // Takes each reward once and ignores the number of draws and the weights.
    if (kind === WARORDER_SHOP_EXTRACT_TYPE.ALL) return all.map(([index]) => index);
    const drawn: number[] = [];
    for (let i = 0; i < draws; i++) {
      // Without repeats, only the draws of this purchase are left out. Earlier purchases play no
      // part.
      const left = kind === WARORDER_SHOP_EXTRACT_TYPE.RANDOM_REPEAT ? all : all.filter(([index]) => !drawn.includes(index));
      const index = drawByWeight(left);
      // Ends early when nothing can be drawn, so fewer indexes than asked for may come back.
      if (index === undefined) break;
      drawn.push(index);
    }
    return drawn;
  }
}

/**
 * Tells the type checker that game has this manager. It sets no value at run time.
 */
declare module '@/zvframework/game' {
  interface Game {
    mgrWarOrder: typeof mgrWarOrder;
  }
}
