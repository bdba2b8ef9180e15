import { cfg } from '@/cfg';
import { COP_DB_ID } from '@/cfgIds';
import type { VerbsOf } from '@/game/options/verbs';
import { mayWork } from '@/world/work/mayWork';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { later } from '@/zvframework/later';
import { closings, wanderers } from '@/zvframework/leadTo';
import { random, randomOne } from '@/zvframework/tools/random';
import { inShape, listOf } from '@/zvframework/tools/shape';
import { sumsText } from '@/zvframework/tools/texts';
import type { HouseMovingTaskRow } from './rows';

/** Kinds of pieces, by the way in which they are carried. */
export const HOUSE_MOVING_ITEM_TYPE = {
  /** At most five of the same kind can be stacked. */
  stackable: 1,
  notStackable: 2,
  /** Too heavy for the player: only the hired movers take it. */
  notSingle: 3,
  /** The piece has to be taken apart first. */
  detachable: 4,
} as const;
export const HOUSE_MOVING_TASK_STATE = { notReceived: 1, received: 2, finished: 3 } as const;
export const HOUSE_MOVING_TASK_Type = { othersLuanch: 1, selfLuanch: 2 } as const;

/** The player's id among the movers. */
export const PLAYER = -1;
/** The hour from which on there are no moves. */
const LATEST_HOUR = 21;
const FIRST_HOUR = 7;
/** Smallest and largest share of the wage, with other movers and alone. Alone only pieces left behind reduce it. */
const IN_CREW = [0.3, 0.9] as const;
const ALONE = [0.85, 1] as const;

export interface HouseMovingTask {
  /** A `HOUSE_MOVING_TASK_Type`. */
  taskType: number;
  taskId: number;
  /** A `HOUSE_MOVING_TASK_STATE`. */
  taskState: number;
  /** Ids of the movers by place. The first one has launched the job. */
  receivedWorkerIds: number[];
  /** Game minutes for which the offer stands, and from its end to the next offer. */
  duration: number;
  nextTaskCd: number;
  /** Game seconds at which the offer began and ended. `endTime`: −1 while it is open. */
  startTime: number;
  endTime: number;
}
/** The weight in kg that each mover has carried to the van, by place. */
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
  /** Game seconds at which a job was last lost by a wrong password; 0 if the last one wasn't. */
  failSecretSignalTime: number;
  /** Tasks of families that the player has already moved. */
  movedIds: number[];
}

/** Jobs for moving house, offered one at a time, and the player's experience with them. */
export class mgrHouseMoving extends GameManager {
  static override readonly RECORD_KEY = 'mgrHouseMoving';
  static readonly HOUSE_MOVING_ITEM_TYPE = HOUSE_MOVING_ITEM_TYPE;
  static readonly HOUSE_MOVING_TASK_STATE = HOUSE_MOVING_TASK_STATE;
  static readonly HOUSE_MOVING_TASK_Type = HOUSE_MOVING_TASK_Type;
  static readonly maxLevel = 4;
  /** Game minutes without an offer after a wrong password. */
  static readonly secretSignalCd = 60;
  /** Share of the wage that the launcher of the job gets before the rest is divided by weight. */
  static readonly defaultDivide = 0;
  /** Whether the player is doing a job. */
  static bInExcution = false;
  private static bShowTaskTip = false;
  private static record: HouseMovingRecord;
  /** The job that the player is doing. The save still holds it as an open offer, so that it isn't lost if the game is closed. */
  private static running: HouseMovingTask | null = null;

  static override onLoad(): void {
    mgrHouseMoving.bInExcution = false;
    mgrHouseMoving.bShowTaskTip = false;
    mgrHouseMoving.running = null;
    mgrHouseMoving.loadRecord();
    wanderers.moversApp = {
      bDoor: true,
      where: () => game.mgrGame.getWayTo('BuildingMoveHouseCompany'),
      isAnywhere: () => mgrHouseMoving.isHouseMovingUnlocked(),
      atHand: () => mgrHouseMoving.isHouseMovingUnlocked() && game.mgrPhone.openApp({ appViewName: 'vPhoneHouseMoveing' }),
    };
    closings.moversApp = () =>
      mgrHouseMoving.isHouseMovingUnlocked() && !mgrHouseMoving.isOffered() ? later(mgrHouseMoving.tellNext(), mgrHouseMoving.nextAt) : undefined;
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
  /** Returns the range of the player's wage as text, such as 你那份80到250块. */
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
  static isShowTaskTip(): boolean {
    return mgrHouseMoving.bShowTaskTip;
  }
  /** Whether the player has never moved a family. */
  static get bBeginner(): boolean {
    return mgrHouseMoving.record.movedIds.length === 0;
  }
  /** Returns the owner's greeting. Families that move again remember the player. */
  static greet(taskId: number): string {
    const { again } = cfg.get_house_moving_base_config_db(1)!;
    return (mgrHouseMoving.record.movedIds.includes(taskId) && randomOne(again)) || cfg.get_house_moving_task_db(taskId)!.hello;
  }
  /** Whether the present job can still be taken. */
  static isOffered(): boolean {
    return !mgrHouseMoving.isLate() && mgrHouseMoving.getCurTaskInfo()?.taskState === HOUSE_MOVING_TASK_STATE.notReceived;
  }
  static isLate(): boolean {
    return game.mgrGameTimer.getHour() >= LATEST_HOUR;
  }

  /** Hour of the next offer, rounded up to a full hour, or shortly before 21:00 to half an hour. 0: tomorrow. */
  private static get nextAt(): number {
    const { curTaskInfo: task, failSecretSignalTime } = mgrHouseMoving.record;
    const [since, mins] = task ? [task.endTime, task.nextTaskCd] : [failSecretSignalTime, mgrHouseMoving.secretSignalCd];
    const hour = game.mgrGameTimer.getHour() + Math.max(0, mins - mgrHouseMoving.minutesSince(since)) / 60;
    const at = Math.ceil(hour) < LATEST_HOUR ? Math.ceil(hour) : Math.ceil(2 * hour) / 2;
    return at >= LATEST_HOUR ? 0 : at;
  }
  /** Returns when the next family moves, such as 下一家约10点. */
  static tellNext(): string {
    const { nextAt: at } = mgrHouseMoving;
    return at ? `下一家约${Math.floor(at)}点${at % 1 ? '半' : ''}` : '下一家明早';
  }

  // ——— offers

  private static get now(): number {
    return game.mgrGameTimer.getCurTime();
  }
  private static minutesSince(time: number): number {
    return (mgrHouseMoving.now - time) / 60;
  }

  /** Ends an offer whose time is over, and creates the next one when it is due. */
  static tryGenerateTask(): void {
    const { record, bInExcution } = mgrHouseMoving;
    if (bInExcution || !mgrHouseMoving.isHouseMovingUnlocked()) return;
    if (mgrHouseMoving.isLate()) {
      mgrHouseMoving.bShowTaskTip = false;
      return;
    }
    const task = record.curTaskInfo;
    if (task?.taskState === HOUSE_MOVING_TASK_STATE.notReceived) {
      if (mgrHouseMoving.minutesSince(task.startTime) <= task.duration) return;
      mgrHouseMoving.lapse(task);
    }
    if (task) {
      if (mgrHouseMoving.minutesSince(task.endTime) > task.nextTaskCd) mgrHouseMoving.generateTask();
    } else if (record.failSecretSignalTime === 0 || mgrHouseMoving.minutesSince(record.failSecretSignalTime) > mgrHouseMoving.secretSignalCd) {
      record.failSecretSignalTime = 0;
      mgrHouseMoving.generateTask();
    }
  }
  /** Gives the offer to other movers. The pause before the next one counts from the end of the offer, even if the player was busy then. */
  private static lapse(task: HouseMovingTask): void {
    mgrHouseMoving.take(task);
    task.endTime = task.startTime + 60 * task.duration;
    if (task.taskType === HOUSE_MOVING_TASK_Type.othersLuanch) mgrHouseMoving.fill(task);
    mgrHouseMoving.saveRecord();
  }
  private static take(task: HouseMovingTask): void {
    task.taskState = HOUSE_MOVING_TASK_STATE.received;
    task.endTime = mgrHouseMoving.now;
    mgrHouseMoving.bShowTaskTip = false;
  }
  /** Fills the free places with one and the same helper. */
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
  /** Families that fit the player's experience. */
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
  /** Lets the player join another mover's job. */
  static receiveTask(): void {
    mgrHouseMoving.begin((task) => {
      mgrHouseMoving.fill(task);
      task.receivedWorkerIds[1] = PLAYER;
    });
  }
  /** Lets the player launch the job. */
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
  /** Ends the job after a wrong password. */
  static failSecretSignal(): void {
    mgrHouseMoving.stop();
    Object.assign(mgrHouseMoving.record, { failSecretSignalTime: mgrHouseMoving.now, curTaskInfo: null });
    mgrHouseMoving.saveRecord();
  }

  static readonly freshShift: MovedLoad = { taskId: 0, ids: listOf(0), weights: listOf(0) };
  /** Pays for a move that ended because the game was closed. The player can take the same job again. */
  static settleShift(load: MovedLoad): void {
    game.mgrDirector.openDialog('vHouseMovingOverDialog', { ...load, restNum: 0, bLeft: true });
  }
  /** Keeps offering this job. `hours`: hours from now at which the time limit of the offer begins anew. */
  static offerAgain(hours: number): void {
    const task = mgrHouseMoving.record.curTaskInfo;
    if (task?.taskState !== HOUSE_MOVING_TASK_STATE.notReceived) return;
    task.startTime = mgrHouseMoving.now + 3600 * hours;
    mgrHouseMoving.saveRecord();
  }

  /** Adds experience and raises the level by at most one. The rest counts for the next level. */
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

  // ——— other moves

  /** Starts the move of a friend, which pays nothing. */
  static openLoveHouseMoving(loveHouseMovingId: number, fOnHelped = (): void => {}): void {
    mgrHouseMoving.openScene({ loveHouseMovingId, fOnHelped });
  }
  /** Starts this family's move, for testers. */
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
    /** Adds the movers' app to the player's phone. */
    'moving.join': object;
    /** Helps with a move of `love_house_moving_db`. `favour`: points by which the friend likes the player more. */
    'moving.help': { id: number; favour: number };
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrHouseMoving: typeof mgrHouseMoving;
  }
}
