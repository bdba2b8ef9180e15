import { cfg } from '@/cfg';
import { E_TASK_STATE } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import type { WorkingRoadBaseConfigRow } from './rows';

/** The last day on which the dream of the future self can't come. */
const QUIET_DAYS = 30;
/** The day on which the road opens even without that dream. */
const ROAD_OPENS_DAY = 40;
const { Executing, Finished } = E_TASK_STATE;
const fresh = { bEnteredFutureDream: false, bClickedFutureDream: false };

/** The road on which the stages of a life are drawn, and the dream in which the player meets their future self there. */
export class mgrWorkingRoad extends GameManager {
  static override readonly RECORD_KEY = 'mgrWorkingRoad';
  private static record = { ...fresh };
  /** The day on which the player had that dream; 0 if not since the game was opened. */
  private static dreamtOn = 0;

  static override onLoad(): void {
    mgrWorkingRoad.loadRecord();
    mgrWorkingRoad.dreamtOn = 0;
  }
  static loadRecord(): void {
    mgrWorkingRoad.record = mgrWorkingRoad.read(fresh);
  }
  static saveRecord(): void {
    mgrWorkingRoad.save(mgrWorkingRoad.record);
  }
  static get baseConfig(): WorkingRoadBaseConfigRow {
    return cfg.get_working_road_base_config_db(1)!;
  }

  // ——— stages

  static getAllWorkingRoadIds(): number[] {
    return Object.values(cfg.get_working_road_task_db_map()).map(({ id }) => id);
  }
  /** Returns the stage under way, else the last one done, and at least that of the last finished main task. 0 before the first. */
  static getCurWorkingRoadId(): number {
    const [executing, got, main] = [[0], [0], [0]];
    for (const { id, taskId, mainTaskId } of Object.values(cfg.get_working_road_task_db_map())) {
      const state = game.mgrPlot.getseriesTaskState(taskId);
      if (state === Executing) executing.push(id);
      if (state > Finished) got.push(id);
      if (mainTaskId && game.mgrTask.getMainTaskState(mainTaskId) >= Finished) main.push(id);
    }
    return Math.max(...main, Math.max(...executing) || Math.max(...got));
  }
  static getWorkingRoadState(stageId: number): number {
    const { taskId, mainTaskId } = cfg.get_working_road_task_db(stageId)!;
    if (mainTaskId && game.mgrTask.getMainTaskState(mainTaskId) > Finished) return Finished;
    return game.mgrPlot.getseriesTaskState(taskId);
  }
  static isDone(stageId: number): boolean {
    return stageId < mgrWorkingRoad.getCurWorkingRoadId() || mgrWorkingRoad.getWorkingRoadState(stageId) >= Finished;
  }
  /** Returns the text for the part of the road that isn't drawn yet. */
  static tellBeyond(): string {
    const { mgrCataclysm2, mgrHouseManor } = game;
    if (mgrCataclysm2.isAterCataclysm() && !mgrHouseManor.hasHomestead()) return '再往后的路，街坊们正一起修。';
    return mgrWorkingRoad.getAllWorkingRoadIds().every(mgrWorkingRoad.isDone)
      ? '画到今天了。明天的，明天自己添一笔。'
      : '再往后的路，走到了才有颜色。';
  }

  // ——— the dream

  static isCanEnterFutureDream(): boolean {
    return !mgrWorkingRoad.record.bEnteredFutureDream && game.mgrGameTimer.getCurDayIndex() > QUIET_DAYS;
  }
  static enterFutureDream(): void {
    mgrWorkingRoad.record.bEnteredFutureDream = true;
    mgrWorkingRoad.dreamtOn = game.mgrGameTimer.getCurDayIndex();
    mgrWorkingRoad.saveRecord();
  }
  /** Whether the player can look at the road: after the dream, or some days later without it, because dreams need a bed. */
  static isRoadOpen(): boolean {
    return mgrWorkingRoad.isEnteredFutrueDream() || game.mgrGameTimer.getCurDayIndex() >= ROAD_OPENS_DAY;
  }
  static isEnteredFutrueDream(): boolean {
    return mgrWorkingRoad.record.bEnteredFutureDream;
  }
  /** Whether the player has met the future self tonight, because no second dream comes in the same night. */
  static hasDreamtTonight(): boolean {
    return mgrWorkingRoad.dreamtOn === game.mgrGameTimer.getCurDayIndex();
  }
  static isShowFutureTip(): boolean {
    return mgrWorkingRoad.record.bEnteredFutureDream && !mgrWorkingRoad.record.bClickedFutureDream;
  }
  static isClickFutureTip(): boolean {
    return mgrWorkingRoad.record.bClickedFutureDream;
  }
  static clickFutureTip(): void {
    if (mgrWorkingRoad.record.bClickedFutureDream) return;
    mgrWorkingRoad.record.bClickedFutureDream = true;
    mgrWorkingRoad.saveRecord();
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrWorkingRoad: typeof mgrWorkingRoad;
  }
}
