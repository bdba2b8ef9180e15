import { stalls } from '#content/goods/anniversary/stalls';
import { feasts } from '#content/town/feasts';
import { cfg } from '@/cfg';
import { COP_DB_ID, GUIDE } from '@/cfgIds';
import type { VerbsOf } from '@/game/options/verbs';
import type { PetId } from '@/game/pets/rows';
import { GameController } from '@/world/control/GameController';
import { E_TASK_STATE } from '@/zvframework/Const';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { type CalendarDate, calendarDate, feastMoment, feastTime, feastWindow, isFeast } from '@/zvframework/feasts';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { onPage, wanderers } from '@/zvframework/leadTo';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type { AnniversaryConfigRow, AnniversaryLimitTaskRow, AnniversaryNormalTaskRow, FeastDate } from './rows';

const { ITEM_ID_ANNIVERSARY_WORK_TICKET: WORK_TICKET, ITEM_ID_ANNIVERSARY_GOOD_TICKET: GOOD_TICKET, ITEM_ID_ANNIVERSARY_NPC_BOOK: BOOK } = ItemConst;
/** The first task, which the television of 便民中心 announces. The festival's button appears when it is done. */
export const FIRST_TASK = 42_862;
/** First of the tasks in which the player tries out each part of the festival. */
const TRY_IT = 42_863;
const TV = { opening: 1, chests: 4 } as const;
/** Tickets for players who joined before the chests opened. */
const THANKS = [
  [WORK_TICKET, 100],
  [GOOD_TICKET, 20],
] as const;
const PACKED_UP = '永兴节收摊了。剩下的券，当书签吧';
/** Milliseconds. */
const YEAR = 365 * 24 * 3600 * 1000;
/** People who live in the park and are there without a festival too. */
const AT_HOME = ['NPCSinger', 'NPCBadmintonBoy'];

export const STAGE = { notOpen: 0, work: 1, happy: 2, over: 3 } as const;
export type Stage = (typeof STAGE)[keyof typeof STAGE];
/** Whether the player can open a page of the festival. */
export const PAGE = { locked: 1, open: 2, hidden: 3 } as const;

const fresh = () => ({
  normalTasks: mapOf({ taskId: 0 }),
  limitTaskInfos: listOf({ taskId: 0, bReward: false }),
  bOpenStage1: false,
  bOpenStage2: false,
  bOver: false,
  bTipDinner: false,
  bOpenDinner: false,
  /** Set on the testers' page. Nothing reads it any more. */
  bUseLocalTime: false,
  bOpenStage2Delay_2: false,
  bDelayCompensate: false,
  /** Start of the festival in which this life takes part, in milliseconds; 0 for none. */
  startTime: 0,
});

/** 永兴节 with its tickets: players earn them in jobs and at stalls, and spend them on the dice board and on chests. */
export class mgrAnniversary2023 extends GameManager {
  static override readonly RECORD_KEY = 'mgrAnniversary2023';
  static readonly verbs: VerbsOf<'anniversary.fish' | 'anniversary.snack'> = {
    'anniversary.fish': {
      test: () => (game.mgrFishing.getFishRodId() ? null : '先去渔具摊买根鱼竿!'),
      run: () => GameController.ins?.role?.parts.fishing.startFishChallenge(),
    },
    'anniversary.snack': {
      test: ({ tickets }) => {
        const cost = mgrAnniversary2023.costOf(tickets);
        return game.mgrBag.getItemAmount(WORK_TICKET) < cost ? `打工券数量不足!需要${cost}张哦!` : null;
      },
      run: ({ itemId, tickets }) => {
        const cost = mgrAnniversary2023.costOf(tickets);
        game.mgrBag.addItemAmount(WORK_TICKET, -cost, '');
        game.mgrTip.showMsgTip(`使用打工券${cost}张`);
        game.mgrBag.giveAndShow([[itemId, 1]]);
      },
    },
  };
  private static record = fresh();
  private static stage: Stage = STAGE.notOpen;
  private static normalTaskConfig: Record<number, AnniversaryNormalTaskRow[]> = {};

  static override onLoad(): void {
    mgrAnniversary2023.stage = STAGE.notOpen;
    mgrAnniversary2023.loadRecord();
    wanderers.anniversary = onPage('vAnniversaryActivityDialog', 'BuildingConvenienceCenter');
  }
  static override onStart(): void {
    mgrAnniversary2023.loadDefault();
  }
  static loadRecord(): void {
    mgrAnniversary2023.record = mgrAnniversary2023.read(fresh());
  }
  static saveRecord(): void {
    mgrAnniversary2023.save(mgrAnniversary2023.record);
  }
  static loadDefault(): void {
    const { limitTaskInfos, normalTasks } = mgrAnniversary2023.record;
    for (const { id } of Object.values(cfg.get_anniversary_limit_task_db_map()))
      if (!limitTaskInfos.some(({ taskId }) => taskId === id)) limitTaskInfos.push({ taskId: id, bReward: false });
    mgrAnniversary2023.normalTaskConfig = {};
    for (const row of Object.values(cfg.get_anniversary_normal_task_db_map())) (mgrAnniversary2023.normalTaskConfig[row.workId] ??= []).push(row);
    for (const workId of Object.keys(mgrAnniversary2023.normalTaskConfig).map(Number))
      if (!cfg.get_anniversary_normal_task_db(normalTasks[workId]?.taskId ?? 0)) mgrAnniversary2023.refreshNormalTask(workId);
    // A festival in which the player takes part goes on as soon as the town opens.
    const stage = mgrAnniversary2023.stageNow();
    if (mgrAnniversary2023.record.startTime && stage !== STAGE.over) mgrAnniversary2023.stage = stage;
  }

  // ——— dates

  private static momentOf([day, hour]: FeastDate): number {
    const { startTime } = mgrAnniversary2023.record;
    if (!startTime) return feastMoment('anniversary', day, hour);
    const start = new Date(startTime);
    return new Date(start.getFullYear(), start.getMonth(), start.getDate() + day, hour).getTime();
  }
  /** Returns the table's settings with the dates of this life's festival, or of the next one if it has none yet. */
  static get config(): AnniversaryConfigRow & Record<'timeStart1' | 'timeStart2' | 'timeEnd2' | 'timeDinnerStart' | 'timeRewardEnd', CalendarDate> {
    const row = cfg.get_anniversary_config_db(1)!;
    const { over, leaves } = feasts.anniversary;
    const date = (when: FeastDate): CalendarDate => calendarDate(mgrAnniversary2023.momentOf(when));
    return {
      ...row,
      timeStart1: date([0, 0]),
      timeStart2: date(row.happyStart),
      timeEnd2: date([over, 0]),
      timeDinnerStart: date(row.dinnerStart),
      timeRewardEnd: date([leaves, 0]),
    };
  }
  static setUseLocalTime(bLocal: boolean): void {
    mgrAnniversary2023.record.bUseLocalTime = bLocal;
    mgrAnniversary2023.saveRecord();
  }

  // ——— stages

  /** Returns the stage by the date alone. */
  private static stageNow(): Stage {
    const now = feastTime();
    const { momentOf } = mgrAnniversary2023;
    if (now < momentOf([0, 0])) return STAGE.notOpen;
    if (now < momentOf(cfg.get_anniversary_config_db(1)!.happyStart)) return STAGE.work;
    return now < momentOf([feasts.anniversary.over, 0]) ? STAGE.happy : STAGE.over;
  }
  static isStageWorkIng(): boolean {
    return mgrAnniversary2023.stage === STAGE.work;
  }
  static isStageHappyIng(): boolean {
    return mgrAnniversary2023.stage === STAGE.happy;
  }
  /** Reads the date and not `stage`, so that a player who comes back after the festival sees at once that it is over. */
  static isStageOver(): boolean {
    return mgrAnniversary2023.stageNow() === STAGE.over;
  }
  static isOn(): boolean {
    return mgrAnniversary2023.isStageWorkIng() || mgrAnniversary2023.isStageHappyIng();
  }
  /** Whether the television has told the player about the festival. */
  private static hasJoined(): boolean {
    return game.mgrPlot.isTaskObtain(FIRST_TASK);
  }
  static isButtonShown(): boolean {
    const now = feastTime();
    const { leaves } = feasts.anniversary;
    return (
      now > mgrAnniversary2023.momentOf([0, 0]) &&
      now < mgrAnniversary2023.momentOf([leaves, 0]) &&
      game.mgrPlot.getTaskState(FIRST_TASK) === E_TASK_STATE.GetedReward
    );
  }
  /** Closes a page when the tickets lose their value, so that none is sold after that. */
  static leaveWithFeast(page: DialogBase): void {
    page.leaveAfter(() => mgrAnniversary2023.isButtonShown(), PACKED_UP);
  }
  /** Milliseconds until the dinner begins; 0 before the chests open and for players who don't take part. */
  static timeToDinner(): number {
    const now = feastTime();
    const { happyStart, dinnerStart } = cfg.get_anniversary_config_db(1)!;
    const bWaits = now > mgrAnniversary2023.momentOf(happyStart) && mgrAnniversary2023.hasJoined();
    return bWaits ? Math.max(0, mgrAnniversary2023.momentOf(dinnerStart) - now) : 0;
  }

  /** Called once a second while no dialog is open and no guide runs. */
  static tyrUpdate(): void {
    const { mgrGuide } = game;
    if (DialogBase.hasDialogExists() || mgrGuide.isGuiding() || !mgrGuide.isGuideCompleted(GUIDE.opening)) return;
    const { record, momentOf } = mgrAnniversary2023;
    const stage = mgrAnniversary2023.stageNow();
    if (stage === STAGE.over) {
      mgrAnniversary2023.end();
      return;
    }
    mgrAnniversary2023.stage = stage;
    if (stage === STAGE.work && !record.bOpenStage1) mgrAnniversary2023.doEnterStageWork();
    if (stage === STAGE.happy) {
      if (!record.startTime) mgrAnniversary2023.begin();
      if (!record.bOpenStage2Delay_2) mgrAnniversary2023.doEnterStageHappyDelay();
      const { dinnerStart } = cfg.get_anniversary_config_db(1)!;
      if (!record.bOpenStage2) mgrAnniversary2023.doEnterStageHappy();
      else if (feastTime() > momentOf(dinnerStart) && !record.bTipDinner && mgrAnniversary2023.hasJoined()) mgrAnniversary2023.doTipDinner();
    }
  }
  /** Ends the festival: its stories end and pay, and the first task leaves the task card. */
  private static end(): void {
    if (mgrAnniversary2023.stage !== STAGE.over) {
      mgrAnniversary2023.stage = STAGE.over;
      mgrAnniversary2023.doEnterStageHappyDelay();
      if (mgrAnniversary2023.hasJoined()) {
        game.mgrPlot.obtainTaskReward(FIRST_TASK);
        game.mgrPlot.finishSeriesTask(FIRST_TASK);
      }
    }
    if (!mgrAnniversary2023.record.bOver) mgrAnniversary2023.doEnterOver();
  }
  /** Called when a saved life opens. A player who only heard of the festival before closing the page took part in the last one. */
  static fetchLeftovers(): void {
    if (!mgrAnniversary2023.record.startTime && mgrAnniversary2023.hasJoined())
      mgrAnniversary2023.begin(isFeast('anniversary') ? feastTime() : feastTime() - YEAR);
    if (mgrAnniversary2023.stageNow() === STAGE.over) mgrAnniversary2023.end();
  }
  /** Starts this life's festival. `at`: a moment of the year to which it belongs. */
  private static begin(at = feastTime()): void {
    const { record } = mgrAnniversary2023;
    Object.assign(record, { startTime: feastWindow('anniversary', at)[0], bOver: false });
    // A player who joins in the second half has no story of the first half to finish.
    record.bOpenStage2Delay_2 = mgrAnniversary2023.stageNow() === STAGE.happy;
    // Work done before the festival doesn't count for its tasks.
    for (const { baseTaskId } of Object.values(cfg.get_anniversary_normal_task_db_map())) game.mgrTask.resetBaseTaskId(baseTaskId);
    for (const { taskId } of Object.values(mgrAnniversary2023.record.normalTasks))
      game.mgrTask.unlockBaskTaskId(cfg.get_anniversary_normal_task_db(taskId)?.baseTaskId ?? 0);
    mgrAnniversary2023.saveRecord();
  }
  private static doEnterStageWork(): void {
    mgrAnniversary2023.record.bOpenStage1 = true;
    mgrAnniversary2023.begin();
  }
  /** Opens the chests, and the television programme about them if the player knows of the festival. */
  private static doEnterStageHappy(): void {
    mgrAnniversary2023.record.bOpenStage2 = true;
    mgrAnniversary2023.saveRecord();
    mgrAnniversary2023.doDelayCompensate();
    if (mgrAnniversary2023.hasJoined()) game.mgrDirector.openDialog('vTvDialog', { groupId: TV.chests });
  }
  /** Finishes and pays the stories that the player has begun. Called when the second half begins, and at the end. */
  static doEnterStageHappyDelay(): void {
    mgrAnniversary2023.record.bOpenStage2Delay_2 = true;
    mgrAnniversary2023.saveRecord();
    const stories = Object.values(cfg.get_anniversary_limit_task_db_map()).map(({ id }) => id);
    const { parkGarbageReplyTaksId } = cfg.get_anniversary_config_db(1)!;
    for (const start of [...stories, parkGarbageReplyTaksId, TRY_IT])
      if (game.mgrPlot.isTaskObtain(start)) mgrAnniversary2023.finishSeriesFrom(start);
  }
  private static finishSeriesFrom(start: number): void {
    const { mgrPlot, mgrTask, mgrTip } = game;
    for (let row = cfg.get_plot_main_task_db(start); row; row = cfg.get_plot_main_task_db(row.nextId ?? 0)) {
      if (mgrPlot.getTaskState(row.id) === E_TASK_STATE.locked) mgrPlot.unlockNewTaskId(row.id);
      // Steps that the player has not done are paid without the thanks.
      const bUndone = mgrPlot.getTaskState(row.id) === E_TASK_STATE.Executing;
      if (bUndone) mgrTask.finishBaseTask(row.baseTaskId!);
      if (mgrPlot.getTaskState(row.id) !== E_TASK_STATE.Finished) continue;
      mgrPlot.obtainTaskReward(row.id, bUndone);
      if (bUndone) for (const [itemId, amount] of row.rewardItems ?? []) mgrTip.addGotItemTip(itemId, amount);
    }
  }
  private static doTipDinner(): void {
    mgrAnniversary2023.record.bTipDinner = true;
    mgrAnniversary2023.saveRecord();
    game.mgrTip.alertCloseablePrompt('开席了', '公园里摆了一张长桌，从东头看不见西头。中间空着一把椅子，写着你的名字。', '忙完再去', '这就去', () =>
      game.mgrDirector.openDialog('vAnniversaryDinnerDialog'),
    );
  }
  static isDinnerOpen(): boolean {
    const { dinnerStart } = cfg.get_anniversary_config_db(1)!;
    return mgrAnniversary2023.isStageHappyIng() && feastTime() > mgrAnniversary2023.momentOf(dinnerStart) && !mgrAnniversary2023.record.bOpenDinner;
  }
  /** Called when the player has answered at the dinner. Gives them the book of guests. */
  static doOpneDinner(): void {
    if (mgrAnniversary2023.record.bOpenDinner) return;
    mgrAnniversary2023.record.bOpenDinner = true;
    mgrAnniversary2023.saveRecord();
    game.mgrBag.addItemAmount(BOOK, 1, '');
  }
  /** Puts unclaimed rewards into the bag, the book of guests too. Left tickets are bookmarks now, and the player is told so. */
  private static doEnterOver(): void {
    const { record } = mgrAnniversary2023;
    record.bOver = true;
    mgrAnniversary2023.saveRecord();
    if (!mgrAnniversary2023.hasJoined()) return;
    for (const workId of Object.keys(record.normalTasks).map(Number)) mgrAnniversary2023.receiveNormalTaskReward(workId);
    for (const info of record.limitTaskInfos) mgrAnniversary2023.payLimitTask(info);
    if (!record.bOpenDinner) {
      mgrAnniversary2023.doOpneDinner();
      game.mgrTip.addGotItemTip(BOOK, 1);
    }
    mgrAnniversary2023.saveRecord();
    if (!mgrAnniversary2023.isButtonShown() && [WORK_TICKET, GOOD_TICKET].some((id) => game.mgrBag.getItemAmount(id) > 0))
      game.mgrTip.tellInPassing(PACKED_UP);
  }

  private static isNeedDelayCompensate(): boolean {
    const { bOpenStage1, bDelayCompensate } = mgrAnniversary2023.record;
    return bOpenStage1 && !bDelayCompensate && mgrAnniversary2023.hasJoined();
  }
  /** Gives `THANKS` once, for the two weeks in which festival tickets could be earned but not spent. */
  static doDelayCompensate(): boolean {
    if (!mgrAnniversary2023.isNeedDelayCompensate()) return false;
    mgrAnniversary2023.record.bDelayCompensate = true;
    mgrAnniversary2023.saveRecord();
    for (const thanks of THANKS) game.mgrBag.giveAndShow([thanks]);
    return true;
  }

  /** Returns today's price of something that costs this many work tickets without a discount. */
  private static costOf(tickets: number): number {
    return Math.round(game.mgrBuff.calcBuffValue(tickets, [E_BUFF_TYPE.ANNIVERSARY_DISCOUNT]));
  }
  static buyTickets(count: number): boolean {
    const cost = count * mgrAnniversary2023.config.buyTicketCost;
    if (count < 1 || !game.mgrBag.pay(cost)) return game.mgrTip.refuse('余额不足!');
    game.mgrBag.giveAndShow([[WORK_TICKET, count]]);
    return true;
  }

  // ——— works

  static getWorkIds(): number[] {
    return Object.keys(mgrAnniversary2023.normalTaskConfig).map(Number);
  }
  static getNormalTask(workId: number): AnniversaryNormalTaskRow | undefined {
    return cfg.get_anniversary_normal_task_db(mgrAnniversary2023.record.normalTasks[workId]?.taskId ?? 0);
  }
  /** Sets the next task of a job, with its count at 0. The first one follows the last. */
  static refreshNormalTask(workId: number): void {
    const tasks = mgrAnniversary2023.normalTaskConfig[workId] ?? [];
    const at = tasks.findIndex(({ id }) => id === mgrAnniversary2023.record.normalTasks[workId]?.taskId);
    const next = tasks[(at + 1) % tasks.length];
    if (!next) return;
    mgrAnniversary2023.record.normalTasks[workId] = { taskId: next.id };
    game.mgrTask.resetBaseTaskId(next.baseTaskId);
    game.mgrTask.unlockBaskTaskId(next.baseTaskId);
  }
  static receiveNormalTaskReward(workId: number): true | undefined {
    const row = mgrAnniversary2023.getNormalTask(workId);
    if (!row || !game.mgrTask.isBaseTaskFinised(row.baseTaskId)) return undefined;
    mgrAnniversary2023.refreshNormalTask(workId);
    mgrAnniversary2023.saveRecord();
    game.mgrBag.giveAndShow([[WORK_TICKET, row.rewardTicketNum]]);
    return true;
  }

  // ——— stories of the festival

  /** Returns the first story whose reward is not fetched yet, or else the last one. */
  static getCurLimitTask(): { taskId: number; bReward: boolean } | undefined {
    const known = mgrAnniversary2023.record.limitTaskInfos.filter(({ taskId }) => cfg.get_anniversary_limit_task_db(taskId));
    return known.find(({ bReward }) => !bReward) ?? known.at(-1);
  }
  static isHaveLimitTaskInfo(id: number): boolean {
    return mgrAnniversary2023.record.limitTaskInfos.some(({ taskId }) => taskId === id);
  }
  static getLimitTaskDate({ startTime }: AnniversaryLimitTaskRow): Date {
    return new Date(mgrAnniversary2023.momentOf(startTime));
  }
  static isTaskArrivalTime(taskId: number): boolean {
    const row = cfg.get_anniversary_limit_task_db(taskId);
    return row !== undefined && feastTime() >= mgrAnniversary2023.momentOf(row.startTime);
  }
  static takeLimitTask(): boolean {
    const { taskId = 0 } = mgrAnniversary2023.getCurLimitTask() ?? {};
    if (!mgrAnniversary2023.isOn() || !mgrAnniversary2023.isTaskArrivalTime(taskId) || game.mgrPlot.isTaskObtain(taskId)) return false;
    game.mgrPlot.unlockNewTaskId(taskId);
    game.mgrPlot.showNext(taskId);
    return true;
  }
  /** Whether all steps of the story are done and paid. */
  static isLimitTaskDone(taskId: number): boolean {
    return game.mgrPlot.getseriesTaskState(taskId) === E_TASK_STATE.GetedReward;
  }
  static receiveLimitTaskReward(): boolean {
    const info = mgrAnniversary2023.getCurLimitTask();
    return info !== undefined && mgrAnniversary2023.payLimitTask(info);
  }
  private static payLimitTask(info: { taskId: number; bReward: boolean }): boolean {
    const row = cfg.get_anniversary_limit_task_db(info.taskId);
    if (!row || info.bReward || !mgrAnniversary2023.isLimitTaskDone(info.taskId)) return false;
    info.bReward = true;
    mgrAnniversary2023.saveRecord();
    game.mgrBag.giveAndShow([[WORK_TICKET, row.rewardTicketNum]]);
    return true;
  }

  /** Number of rewards that can be fetched now. */
  static getRedPointCount(): number {
    const { mgrTask } = game;
    const works = mgrAnniversary2023.getWorkIds().map((workId) => mgrAnniversary2023.getNormalTask(workId));
    const limit = mgrAnniversary2023.getCurLimitTask();
    return (
      works.filter((row) => row && mgrTask.isBaseTaskFinised(row.baseTaskId)).length +
      Number(limit !== undefined && !limit.bReward && mgrAnniversary2023.isLimitTaskDone(limit.taskId))
    );
  }

  // ——— pages, chests and stalls

  /** `page`: 1 jobs, 2 the dice board, 3 the chests, which open in the middle of the month. */
  static isShowPage(page: number): (typeof PAGE)[keyof typeof PAGE] {
    const { happyStart } = cfg.get_anniversary_config_db(1)!;
    return page === 3 && feastTime() < mgrAnniversary2023.momentOf(happyStart) ? PAGE.locked : PAGE.open;
  }
  static exchangeShopItem(chestId: number): { itemId: number; amount: number }[] | undefined {
    const { mgrBag, mgrDrop, mgrTip } = game;
    const row = cfg.get_anniversary_shop_db(chestId);
    if (!row || mgrBag.getItemAmount(GOOD_TICKET) < row.needTicketNum) {
      mgrTip.showMsgTip('永兴券不足!');
      return undefined;
    }
    const drawn = mgrDrop.drop(row.dropId).map(({ itemId, amount }) => ({ itemId, amount }));
    if (drawn.length === 0) {
      mgrTip.showMsgTip('空宝箱!');
      return undefined;
    }
    mgrBag.addItemAmount(GOOD_TICKET, -row.needTicketNum, '');
    for (const { itemId, amount } of drawn) mgrBag.addItemAmount(itemId, amount, '');
    game.mgrTask.commitData('MSG_ANNIVERSARY_CHEST', 1);
    return drawn;
  }
  /** `interactiveName`: the keeper of the stall. */
  static isStallShowing(interactiveName: string, _bInPark: boolean): boolean {
    return AT_HOME.includes(interactiveName) || mgrAnniversary2023.isOn();
  }
  /** Pays festival tickets for today's won game at a stall, ten times as many if the host has the quick start switched on. */
  static payWin(stall: keyof typeof stalls): void {
    game.mgrOptions.use({ id: stalls[stall], once: 'day' });
    const times = game.mgrSdk.getCopNumberValueByKey(COP_DB_ID.kb_driving_douyin_switch) === 1 ? 10 : 1;
    game.mgrBag.addItemAmount(GOOD_TICKET, times * mgrAnniversary2023.config[stall], '');
  }

  // ——— people and pets of the festival

  /** Returns everybody who has a page in the book, whether the player knows them or not. */
  static getCharacterIds(_bAll: boolean): number[] {
    return Object.values(cfg.get_character_book_db_map()).map(({ id }) => id);
  }
  static getCharacterStoryIds(characterId: number): readonly number[] {
    return cfg.get_character_book_db(characterId)?.storyIds ?? [];
  }
  /** Returns the pets from which the player may choose when a festival gives one away. */
  static getAnniversaryPetIds(): PetId[] {
    return [3, 5, 7];
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrAnniversary2023: typeof mgrAnniversary2023;
  }
}
declare module '@/game/options/rows' {
  interface Verbs {
    'anniversary.fish': {};
    'anniversary.snack': { itemId: number; tickets: number };
  }
}
