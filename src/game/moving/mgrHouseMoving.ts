import { cfg } from '@/cfg';
import { COP_DB_ID } from '@/cfgIds';
import type { VerbsOf } from '@/game/options/verbs';
import { mayWork } from '@/world/work/mayWork';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { wanderers } from '@/zvframework/leadTo';
import { random, randomOne } from '@/zvframework/tools/random';
import { inShape, listOf } from '@/zvframework/tools/shape';
import { sumsText } from '@/zvframework/tools/texts';
import type { HouseMovingTaskRow } from './rows';

/** How a piece wants to be carried. */
export const HOUSE_MOVING_ITEM_TYPE = {
  /** Up to five of a kind on one pile. */
  stackable: 1,
  notStackable: 2,
  /** Too much for one who does not do it every day: only the hired men take it. */
  notSingle: 3,
  /** Has to be taken apart. */
  detachable: 4,
} as const;
export const HOUSE_MOVING_TASK_STATE = { notReceived: 1, received: 2, finished: 3 } as const;
export const HOUSE_MOVING_TASK_Type = { othersLuanch: 1, selfLuanch: 2 } as const;

/** The player among the movers. */
export const PLAYER = -1;
/** From then on nobody moves house. */
const LATE = 21;
const FIRST_HOUR = 7;
/** What part of the wage a slow mover gets, and a quick one: beside others, and alone, where only what stays behind costs him. */
const IN_CREW = [0.3, 0.9] as const;
const ALONE = [0.85, 1] as const;

export interface HouseMovingTask {
  /** A `HOUSE_MOVING_TASK_Type`. */
  taskType: number;
  taskId: number;
  /** A `HOUSE_MOVING_TASK_STATE`. */
  taskState: number;
  /** In the order of their places: the first one has launched it. */
  receivedWorkerIds: number[];
  /** Game minutes that the offer stays, and until the next one. */
  duration: number;
  nextTaskCd: number;
  /** Game time of the offer, and of whatever ended it; −1 while it stands. */
  startTime: number;
  endTime: number;
}
/** What each mover has carried to the van, by their places. */
export interface MovedLoad {
  taskId: number;
  ids: number[];
  weights: number[];
}
const anOffer = (): HouseMovingTask => ({
  taskType: HOUSE_MOVING_TASK_Type.othersLuanch,
  taskId: 0,
  taskState: HOUSE_MOVING_TASK_STATE.notReceived,
  receivedWorkerIds: listOf(0),
  duration: 0,
  nextTaskCd: 0,
  startTime: 0,
  endTime: -1,
});
interface HouseMovingRecord {
  bUnlocked: boolean;
  curLevel: number;
  curExp: number;
  curTaskInfo: HouseMovingTask | null;
  /** When a wrong word at the door cost the last job; 0: it did not. */
  failSecretSignalTime: number;
  /** Families that have been moved before. */
  movedIds: number[];
}

/** Offers of people who move house, one at a time, and how good the player has become at it. */
export class mgrHouseMoving extends GameManager {
  static override readonly RECORD_KEY = 'mgrHouseMoving';
  static readonly HOUSE_MOVING_ITEM_TYPE = HOUSE_MOVING_ITEM_TYPE;
  static readonly HOUSE_MOVING_TASK_STATE = HOUSE_MOVING_TASK_STATE;
  static readonly HOUSE_MOVING_TASK_Type = HOUSE_MOVING_TASK_Type;
  static readonly maxLevel = 4;
  /** Game minutes without an offer after a wrong word at the door. */
  static readonly secretSignalCd = 60;
  /** Share of the wage that goes to whoever has launched the job, whatever he carries. */
  static readonly defaultDivide = 0;
  /** A job is being done. */
  static bInExcution = false;
  private static bShowTaskTip = false;
  private static record: HouseMovingRecord;
  /** The job that is being done. In the record it stays on offer until it is over. */
  private static running: HouseMovingTask | null = null;

  static override onLoad(): void {
    mgrHouseMoving.bInExcution = false;
    mgrHouseMoving.bShowTaskTip = false;
    mgrHouseMoving.running = null;
    mgrHouseMoving.loadRecord();
    wanderers.moversApp = {
      bDoor: true,
      where: () => game.mgrGame.getWayTo('BuildingMoveHouseCompany'),
      atHand: () => mgrHouseMoving.isHouseMovingUnlocked() && game.mgrPhone.openApp({ appViewName: 'vPhoneHouseMoveing' }),
    };
  }
  static override onStart(): void {
    mgrHouseMoving.tryGenerateTask();
  }
  static loadRecord(): void {
    const record = mgrHouseMoving.read<HouseMovingRecord>({
      bUnlocked: false,
      curLevel: 1,
      curExp: 0,
      curTaskInfo: null,
      failSecretSignalTime: 0,
      movedIds: listOf(0),
    });
    const { curTaskInfo, curLevel } = record;
    const task = curTaskInfo && inShape(curTaskInfo, anOffer());
    record.curLevel = Math.max(1, Math.min(mgrHouseMoving.maxLevel, Math.floor(curLevel)));
    record.curTaskInfo = task && cfg.get_house_moving_task_db(task.taskId) ? task : null;
    mgrHouseMoving.record = record;
  }
  static saveRecord(): void {
    mgrHouseMoving.save(mgrHouseMoving.record);
  }

  static unlockHouseMoving(): void {
    mgrHouseMoving.record.bUnlocked = true;
    mgrHouseMoving.saveRecord();
  }
  static isHouseMovingUnlocked(): boolean {
    return mgrHouseMoving.record.bUnlocked || game.mgrSdk.getCopNumberValueByKey(COP_DB_ID.kb_driving_douyin_switch) === 1;
  }
  declare static curLevel: number;
  declare static curExp: number;
  static getCurTaskInfo(): HouseMovingTask | null {
    return mgrHouseMoving.running ?? mgrHouseMoving.record.curTaskInfo;
  }
  /** The player's part of it, which his arms decide: 你那份80到250块. */
  static tellShare({ taskType, taskId }: HouseMovingTask): string {
    const { reward } = cfg.get_house_moving_task_db(taskId)!;
    const bSelf = taskType === HOUSE_MOVING_TASK_Type.selfLuanch;
    const raised = game.mgrGameVip.calcValue('INCOME', game.mgrBuff.getSalaryAfaterBuff(E_BUFF_TYPE.INCOME_HOUSE_MOVEING, reward));
    const [least, most] = bSelf ? ALONE : IN_CREW;
    return `${bSelf ? '都归你，' : '按斤两分，你那份'}${sumsText(raised * least, raised * most)}`;
  }
  static setShowTaskTip(bShow: boolean): void {
    mgrHouseMoving.bShowTaskTip = bShow;
  }
  /** Somebody is looking for movers, and the player has not seen it yet. */
  static isShowTaskTip(): boolean {
    return mgrHouseMoving.bShowTaskTip;
  }
  /** Has never moved anybody. */
  static get bBeginner(): boolean {
    return mgrHouseMoving.record.movedIds.length === 0;
  }
  /** What the owner says: some people move more than once, and know who carried last time. */
  static greet(taskId: number): string {
    const { again } = cfg.get_house_moving_base_config_db(1)!;
    return (mgrHouseMoving.record.movedIds.includes(taskId) && randomOne(again)) || cfg.get_house_moving_task_db(taskId)!.hello;
  }
  static isLate(): boolean {
    return game.mgrGameTimer.getHour() >= LATE;
  }

  // ——— offers

  private static get now(): number {
    return game.mgrGameTimer.getCurTime();
  }
  private static minutesSince(time: number): number {
    return (mgrHouseMoving.now - time) / 60;
  }

  /** Lets an offer lapse, and brings the next one when it is time. */
  static tryGenerateTask(): void {
    const { record, bInExcution } = mgrHouseMoving;
    if (bInExcution || !mgrHouseMoving.isHouseMovingUnlocked()) return;
    if (mgrHouseMoving.isLate()) {
      mgrHouseMoving.bShowTaskTip = false;
      return;
    }
    const task = record.curTaskInfo;
    if (task?.taskState === HOUSE_MOVING_TASK_STATE.notReceived) {
      if (mgrHouseMoving.minutesSince(task.startTime) > task.duration) mgrHouseMoving.lapse(task);
    } else if (task) {
      if (mgrHouseMoving.minutesSince(task.endTime) > task.nextTaskCd) mgrHouseMoving.generateTask();
    } else if (record.failSecretSignalTime === 0 || mgrHouseMoving.minutesSince(record.failSecretSignalTime) > mgrHouseMoving.secretSignalCd) {
      record.failSecretSignalTime = 0;
      mgrHouseMoving.generateTask();
    }
  }
  /** Others were quicker. */
  private static lapse(task: HouseMovingTask): void {
    mgrHouseMoving.take(task);
    if (task.taskType === HOUSE_MOVING_TASK_Type.othersLuanch) mgrHouseMoving.fill(task);
    mgrHouseMoving.saveRecord();
  }
  private static take(task: HouseMovingTask): void {
    task.taskState = HOUSE_MOVING_TASK_STATE.received;
    task.endTime = mgrHouseMoving.now;
    mgrHouseMoving.bShowTaskTip = false;
  }
  /** The same man helps wherever somebody is missing. */
  private static fill({ taskId, receivedWorkerIds: ids }: HouseMovingTask): void {
    const helper = Object.values(cfg.get_house_moving_worker_db_map()).findLast(({ id }) => id !== ids[0]);
    const wanted = cfg.get_house_moving_task_db(taskId)!.employeesNum;
    while (helper && ids.length < wanted) ids.push(helper.id);
  }

  static generateTask(): void {
    const row = randomOne(mgrHouseMoving.families());
    if (!row) return;
    mgrHouseMoving.record.curTaskInfo = mgrHouseMoving.offerOf(row);
    mgrHouseMoving.bShowTaskTip = true;
    mgrHouseMoving.saveRecord();
  }
  /** Nobody sends a beginner to a piano on the fifth floor. */
  private static families(): HouseMovingTaskRow[] {
    const { curLevel, curExp } = mgrHouseMoving.record;
    let exp = curExp;
    for (let level = 1; level < curLevel; level++) exp += cfg.get_house_moving_level_db(level)!.needExp;
    return Object.values(cfg.get_house_moving_task_db_map()).filter(({ fromExp }) => fromExp >= 0 && fromExp <= exp);
  }
  private static offerOf({ id, duration, nextTaskCd }: HouseMovingTaskRow): HouseMovingTask {
    const bSelf = mgrHouseMoving.record.curLevel >= mgrHouseMoving.maxLevel;
    const captain = randomOne(Object.values(cfg.get_house_moving_worker_db_map()));
    return {
      taskType: bSelf ? HOUSE_MOVING_TASK_Type.selfLuanch : HOUSE_MOVING_TASK_Type.othersLuanch,
      taskId: id,
      taskState: HOUSE_MOVING_TASK_STATE.notReceived,
      receivedWorkerIds: bSelf || !captain ? [] : [captain.id],
      duration: random(...duration),
      startTime: mgrHouseMoving.now,
      endTime: -1,
      nextTaskCd: random(...nextTaskCd),
    };
  }

  private static mayCarry(): boolean {
    return mayWork({ also: [[mgrHouseMoving.isLate(), '今天太晚了，明天再来做任务吧！']] });
  }
  /** The player joins a captain. */
  static receiveTask(): void {
    mgrHouseMoving.begin((task) => {
      mgrHouseMoving.fill(task);
      task.receivedWorkerIds[1] = PLAYER;
    });
  }
  /** The player has a van of his own to fill. */
  static luanchTask(): void {
    mgrHouseMoving.begin((task) => {
      const [first, second] = Object.values(cfg.get_house_moving_worker_db_map());
      task.receivedWorkerIds = [PLAYER, first!.id, second!.id];
    });
  }
  private static begin(hire: (task: HouseMovingTask) => void): void {
    const offer = mgrHouseMoving.record.curTaskInfo;
    if (offer?.taskState !== HOUSE_MOVING_TASK_STATE.notReceived || mgrHouseMoving.bInExcution || !mgrHouseMoving.mayCarry()) return;
    const task = structuredClone(offer);
    mgrHouseMoving.take(task);
    hire(task);
    mgrHouseMoving.run(task);
  }
  private static run(task: HouseMovingTask): void {
    mgrHouseMoving.running = task;
    mgrHouseMoving.bInExcution = true;
    mgrHouseMoving.openScene();
  }
  private static openScene(context: { loveHouseMovingId?: number; fOnHelped?(): void } = {}): void {
    game.mgrDirector.openDialog('vHouseMovingLoadingDialog', context, true);
  }

  // ——— the end of a job

  static finishTask(): void {
    const task = mgrHouseMoving.getCurTaskInfo();
    if (task) {
      const { movedIds } = mgrHouseMoving.record;
      mgrHouseMoving.addExp(cfg.get_house_moving_task_db(task.taskId)!.addExp);
      if (!movedIds.includes(task.taskId)) movedIds.push(task.taskId);
    }
    mgrHouseMoving.failTask();
  }
  static failTask(): void {
    const task = mgrHouseMoving.getCurTaskInfo();
    mgrHouseMoving.stop();
    if (task) mgrHouseMoving.record.curTaskInfo = { ...task, taskState: HOUSE_MOVING_TASK_STATE.finished, endTime: mgrHouseMoving.now };
    mgrHouseMoving.saveRecord();
  }
  private static stop(): void {
    mgrHouseMoving.bInExcution = false;
    mgrHouseMoving.running = null;
  }
  /** Sends a player away who does not know the word of the movers. */
  static failSecretSignal(): void {
    mgrHouseMoving.stop();
    Object.assign(mgrHouseMoving.record, { failSecretSignalTime: mgrHouseMoving.now, curTaskInfo: null });
    mgrHouseMoving.saveRecord();
  }

  static readonly freshShift: MovedLoad = { taskId: 0, ids: listOf(0), weights: listOf(0) };
  /** The page was closed in the middle of a move: what the player has carried is paid, and the family still waits for somebody. */
  static settleShift(load: MovedLoad): void {
    game.mgrDirector.openDialog('vHouseMovingOverDialog', { ...load, restNum: 0, bLeft: true });
  }
  /** `hours`: until the player is back in the street. */
  static offerAgain(hours: number): void {
    const task = mgrHouseMoving.record.curTaskInfo;
    if (task?.taskState !== HOUSE_MOVING_TASK_STATE.notReceived) return;
    task.startTime = mgrHouseMoving.now + 3600 * hours;
    mgrHouseMoving.saveRecord();
  }

  /** One level at a time; what is left over counts for the next. */
  static addExp(amount: number): void {
    const { record } = mgrHouseMoving;
    if (record.curLevel >= mgrHouseMoving.maxLevel) return;
    record.curExp += amount;
    const { bAdvanced, needExp } = cfg.get_house_moving_level_db(record.curLevel)!;
    if (bAdvanced) return;
    if (record.curExp >= needExp) {
      record.curLevel++;
      record.curExp -= needExp;
      game.mgrTip.showMsgTip(`力气长了！现在能搬${cfg.get_house_moving_level_db(record.curLevel)!.limitLoad}公斤`);
    }
    mgrHouseMoving.saveRecord();
  }
  static isShowAdvancedBtn(): boolean {
    return false;
  }
  static finishAdvancedTask(): void {
    const { record } = mgrHouseMoving;
    Object.assign(record, { curExp: 0, curLevel: Math.min(mgrHouseMoving.maxLevel, record.curLevel + 1) });
    mgrHouseMoving.saveRecord();
  }

  // ——— other ways in

  /** Somebody close moves: nobody pays, and nobody counts. */
  static openLoveHouseMoving(loveHouseMovingId: number, fOnHelped = (): void => {}): void {
    mgrHouseMoving.openScene({ loveHouseMovingId, fOnHelped });
  }
  /** For developers: this family, now. */
  static _debugSetTask(taskId: number): void {
    const row = cfg.get_house_moving_task_db(taskId);
    if (!row) return;
    const task = mgrHouseMoving.offerOf(row);
    task.taskState = HOUSE_MOVING_TASK_STATE.received;
    task.endTime = mgrHouseMoving.now;
    mgrHouseMoving.fill(task);
    task.receivedWorkerIds[1] = PLAYER;
    mgrHouseMoving.run(task);
  }

  static readonly verbs: VerbsOf<'moving.join' | 'moving.help'> = {
    'moving.join': {
      run: () => {
        mgrHouseMoving.unlockHouseMoving();
        mgrHouseMoving.tryGenerateTask();
        game.mgrTip.showMsgTip('手机里多了个“搬得动”');
      },
    },
    'moving.help': {
      test: () => (game.mgrGameTimer.getHour() < FIRST_HOUR || mgrHouseMoving.isLate() ? '太晚了，箱子也要睡觉' : null),
      bTakesTime: true,
      run: ({ id, favour }, { fOnDone }) =>
        mgrHouseMoving.openLoveHouseMoving(id, () => {
          fOnDone?.();
          game.mgrPlot.addFavorability(cfg.get_love_house_moving_db(id)!.npcId, favour);
        }),
    },
  };
}

declare module '@/game/options/rows' {
  interface Verbs {
    /** The player signs up with the movers. */
    'moving.join': object;
    /** Helps somebody of `love_house_moving_db`, who doesn't forget it. */
    'moving.help': { id: number; favour: number };
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrHouseMoving: typeof mgrHouseMoving;
  }
}
