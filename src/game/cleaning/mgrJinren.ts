import { cfg } from '@/cfg';
import { PAID_FOR } from '@/cfgIds';
import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import type { Collider } from '@/engine/physics/collider';
import type { VerbsOf } from '@/game/options/verbs';
import { tellFestivals } from '@/world/work/tellFestivals';
import { Const } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { type Later, later } from '@/zvframework/later';
import { closings, isInReachToday } from '@/zvframework/leadTo';
import { randomOne } from '@/zvframework/tools/random';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { waitText } from '@/zvframework/tools/texts';
import { HOUR } from '@/zvframework/tools/time';
import { type PointType, point_type } from './codes';
import type { JinrenBaseConfigRow, JinrenPointRow, JinrenStageRow, RewardAmounts } from './rows';

export interface LaneCell {
  /** Column from the left, and row from below. */
  x: number;
  y: number;
  /** '' for a cell without a point. */
  pointId: string;
}
/** A cell of a lane that has just been drawn. */
export interface LaneGrid {
  xCoordinate: number;
  yCoordinate: number;
  pointConfig?: JinrenPointRow | null | undefined;
}
export interface Plan {
  stageId: number;
  /** Seconds on the game's clock. */
  startTime: number;
  /**
   * When the sweeper is back, in seconds on the game's clock; 0 if it is back, as in old saves. Saved, so that a slower pace in the tables doesn't
   * prolong a run.
   */
  endTime: number;
  gridInfos: LaneCell[];
  /** Event id by point id. */
  pointInfo: Record<string, number>;
}
export interface Reward {
  score: number;
  money: number;
  garbage1Amount: number;
  garbage2Amount: number;
  garbage3Amount: number;
  garbage4Amount: number;
}

interface JinrenRecord {
  /** Runs that were paid. */
  playCount: number;
  planedInfo: Plan | null;
  lastStageId: number;
  /** Whether the explanation has been shown. */
  bOpenExplain: boolean;
}

const GARBAGE = [101, 102, 103, 104] as const;
/** The plan of a machine that picks up litter by itself. */
const BLUEPRINT = 10000123;
const CLOSING_HOUR = 20;
const TOO_LATE = '天色已晚，明天再来吧!';
closings.BuildingSanitation = () => mgrJinren.whyClosed();

/** Returns what a route brings: its points, and the events that have happened on it. */
export function sumUp(baseMoney: number, points: readonly JinrenPointRow[], events: readonly RewardAmounts[]): Reward {
  const amounts = [baseMoney, 0, 0, 0, 0];
  for (const list of [...points.map(({ rewardAmounts }) => rewardAmounts), ...events]) for (const i of amounts.keys()) amounts[i]! += list[i] ?? 0;
  const [money, garbage1Amount, garbage2Amount, garbage3Amount, garbage4Amount] = amounts as [number, number, number, number, number];
  return { score: points.reduce((sum, { score }) => sum + score, 0), money, garbage1Amount, garbage2Amount, garbage3Amount, garbage4Amount };
}

/**
 * The job of planning routes for a street sweeper. The player draws a route, the sweeper drives it by the game's clock, and the player collects the
 * pay.
 */
export class mgrJinren extends GameManager {
  static override readonly RECORD_KEY = 'mgrJinren';
  static readonly verbs: VerbsOf<'cleaning.plan'> = { 'cleaning.plan': { run: () => mgrJinren.openLane() } };
  private static record: JinrenRecord;
  private static jinrenPointConfigs: Record<number, Record<string, JinrenPointRow>> = {};

  static override onLoad(): void {
    mgrJinren.loadRecord();
    mgrJinren.loadDefault();
  }
  static loadRecord(): void {
    const nobody = { stageId: 0, startTime: 0, endTime: 0, gridInfos: listOf({ x: 0, y: 0, pointId: '' }), pointInfo: mapOf(0) };
    const { planedInfo, ...rest } = mgrJinren.read({ playCount: 0, lastStageId: 0, bOpenExplain: false, planedInfo: nobody as Plan });
    // A plan without a route, or for a map that no longer exists, is dropped.
    const bPlanned = planedInfo.gridInfos.length > 0 && cfg.get_jinren_stage_db(planedInfo.stageId) !== undefined;
    // A damaged time must not keep the sweeper away for ever.
    planedInfo.startTime = Math.min(planedInfo.startTime, game.mgrGameTimer.getCurTime());
    planedInfo.endTime = Math.min(planedInfo.endTime, planedInfo.startTime + mgrJinren.timeFor(planedInfo.gridInfos));
    mgrJinren.record = { ...rest, planedInfo: bPlanned ? planedInfo : null };
  }
  static saveRecord(): void {
    mgrJinren.save(mgrJinren.record);
  }
  static loadDefault(): void {
    mgrJinren.jinrenPointConfigs = {};
    for (const row of Object.values(cfg.get_jinren_point_db_map())) (mgrJinren.jinrenPointConfigs[row.stageId] ??= {})[row.pointId] = row;
  }
  static get baseConfig(): JinrenBaseConfigRow {
    return cfg.get_jinren_base_config_db(1)!;
  }
  /** Why the player isn't led to the sanitation office now; undefined if they can go there. */
  static whyClosed(): Later | undefined {
    if (!mgrJinren.record.planedInfo) return isInReachToday('BuildingSanitation', undefined, CLOSING_HOUR) ? undefined : { says: TOO_LATE };
    const rest = mgrJinren.getRestRunTime();
    const back = game.mgrGameTimer.getHour() + rest / HOUR;
    return rest > 0 ? later(`车还在扫街，${waitText(rest)}后回来`, back < CLOSING_HOUR ? back : 0) : undefined;
  }
  static openLane(): boolean {
    if (game.mgrGameTimer.getHour() >= CLOSING_HOUR && !mgrJinren.record.planedInfo) return game.mgrTip.refuse(TOO_LATE);
    game.mgrDirector.openDialog('vJinrenLaneDialog');
    return true;
  }

  // ——— maps and points

  static getJinrenConfig(stageId: number, pointId: string): JinrenPointRow | undefined {
    return mgrJinren.jinrenPointConfigs[stageId]?.[pointId];
  }
  static getPoints(stageId: number): JinrenPointRow[] {
    return Object.values(mgrJinren.jinrenPointConfigs[stageId] ?? {});
  }
  static getPointType(pointId: string): PointType | undefined {
    return Object.entries(point_type).find(([name, type]) => pointId.includes(type === point_type.start ? name : `${name}_`))?.[1];
  }
  /** Whether a node stands within the outline of an area. */
  static isNodeIntersect(node: Node, area: Node): boolean {
    // Searched by its method, because importing the class of the outline would load all physics code with the town.
    const outline = area.getComponents(Component).find((part): part is Collider => 'containsPoint' in part);
    return outline?.containsPoint(node.toWorld({ x: 0, y: 0 })) ?? false;
  }
  /** Whether the sweeper can drive on this cell. It is the same on all maps. */
  static isStreet(x: number, y: number): boolean {
    return mgrJinren.baseConfig.streets[y]?.[x] === '.';
  }
  private static drawStage(fits: (row: JinrenStageRow) => boolean): number {
    const { planedInfo } = mgrJinren.record;
    return planedInfo?.stageId ?? randomOne(Object.values(cfg.get_jinren_stage_db_map()).filter(fits))?.id ?? 1;
  }
  /** Returns the map of the present plan, or a random one that isn't the last one. */
  static getStageId(): number {
    const { lastStageId } = mgrJinren.record;
    return mgrJinren.drawStage(({ id, bRewardStage }) => !bRewardStage && id !== lastStageId);
  }
  static getRewardStageId(): number {
    return mgrJinren.drawStage(({ bRewardStage }) => bRewardStage === true);
  }
  /** Draws an event for each point. None happens twice in a run. */
  static generatePointEvent(stageId: number): Record<string, number> {
    const drawn: Record<string, number> = {};
    for (const { pointId, eventIds } of mgrJinren.getPoints(stageId)) {
      const taken = Object.values(drawn);
      const eventId = randomOne(eventIds.filter((id) => !taken.includes(id)));
      if (eventId !== undefined) drawn[pointId] = eventId;
    }
    return drawn;
  }

  // ——— a run

  static getPlanedInfo(): Plan | null {
    return mgrJinren.record.planedInfo;
  }
  static setGameStateToRun(stageId: number, lane: readonly LaneGrid[]): void {
    if (mgrJinren.record.planedInfo) return;
    const now = game.mgrGameTimer.getCurTime();
    mgrJinren.record.planedInfo = {
      stageId,
      startTime: now,
      // In a trial the clock stands still, so the sweeper is back at once.
      endTime: game.mgrGameTimer.isPauseTime() ? 0 : now + mgrJinren.timeFor(lane),
      gridInfos: lane.map(({ xCoordinate: x, yCoordinate: y, pointConfig }) => ({ x, y, pointId: pointConfig?.pointId ?? '' })),
      pointInfo: mgrJinren.generatePointEvent(stageId),
    };
    mgrJinren.saveRecord();
  }
  /** Calls the sweeper back: the run isn't paid or counted. */
  static setGameStateToPlan(): void {
    mgrJinren.record.planedInfo = null;
    mgrJinren.saveRecord();
  }
  /** Drops the plan without saving. It comes back when the record is loaded again, unless something else has been saved meanwhile. */
  static restart(): void {
    mgrJinren.record = { ...mgrJinren.record, planedInfo: null };
  }
  static immediatelyFinishRun(): void {
    if (!mgrJinren.record.planedInfo) return;
    mgrJinren.record.planedInfo.endTime = 0;
    mgrJinren.saveRecord();
  }
  /** Seconds on the game's clock that the sweeper needs for this route. */
  private static timeFor(lane: readonly unknown[]): number {
    return Math.max(0, lane.length - 1) * mgrJinren.baseConfig.gridTime * 60;
  }
  static getWillRunTime(): number {
    const { planedInfo } = mgrJinren.record;
    return planedInfo ? Math.max(0, planedInfo.endTime - planedInfo.startTime) : 0;
  }
  static getRunedTime(): number | undefined {
    const { planedInfo } = mgrJinren.record;
    return planedInfo ? game.mgrGameTimer.getCurTime() - planedInfo.startTime : undefined;
  }
  /** Seconds on the game's clock until the sweeper is back; 0 or less if it is. */
  static getRestRunTime(): number {
    return mgrJinren.getWillRunTime() - (mgrJinren.getRunedTime() ?? 0);
  }
  /** Cells that the sweeper has passed, with the fraction of the present one. */
  static getPassedCells(): number {
    const cells = Math.max(0, (mgrJinren.record.planedInfo?.gridInfos.length ?? 0) - 1);
    return mgrJinren.getRestRunTime() > 0 ? (cells * mgrJinren.getRunedTime()!) / mgrJinren.getWillRunTime() : cells;
  }
  static getEventIdByPointId(pointId: string): number | undefined {
    return mgrJinren.record.planedInfo?.pointInfo[pointId];
  }
  /** Returns what the present run brings, with the events at the first `reached` cells, or with all. */
  static getRewardInfo(bAllEvents: boolean, reached = 0): Reward {
    const { stageId, gridInfos } = mgrJinren.record.planedInfo!;
    const found = gridInfos.flatMap(({ pointId }, i) => {
      const point = mgrJinren.getJinrenConfig(stageId, pointId);
      return point
        ? [{ point, event: bAllEvents || i < reached ? cfg.get_jinren_event_db(mgrJinren.getEventIdByPointId(pointId) ?? 0) : undefined }]
        : [];
    });
    return sumUp(
      cfg.get_jinren_stage_db(stageId)!.baseMoney,
      found.map(({ point }) => point),
      found.flatMap(({ event }) => (event ? [event.rewardAmounts] : [])),
    );
  }
  static receiveReward(callback: () => void): boolean {
    const { planedInfo } = mgrJinren.record;
    if (!planedInfo) return false;
    const { money, garbage1Amount, garbage2Amount, garbage3Amount, garbage4Amount } = mgrJinren.getRewardInfo(true);
    const amounts = [garbage1Amount, garbage2Amount, garbage3Amount, garbage4Amount];
    const itemInfos = [[Const.ITEM_ID_GOLD, money], ...GARBAGE.map((id, i) => [id, amounts[i]!])] as [number, number][];
    // Removed before the payment, so that a double tap pays once.
    Object.assign(mgrJinren.record, { planedInfo: null, lastStageId: planedInfo.stageId });
    for (const [itemId, amount] of itemInfos) game.mgrBag.addItemAmount(itemId, amount, PAID_FOR.cleaning);
    game.mgrDirector.openDialog('vGetItem10Dialog', { itemInfos, callback });
    tellFestivals({ bWell: true });
    mgrJinren.addPlayedCount();
    game.mgrTask.commitData('MSG_RECEIVE_JINREN_REWARD', 1);
    game.mgrTask.commitData('MSG_FINISH_JOB_ANY', 1);
    return true;
  }

  // ——— number of runs, and its reward

  static getPlayedCount(): number {
    return mgrJinren.record.playCount;
  }
  static addPlayedCount(): void {
    mgrJinren.record.playCount++;
    mgrJinren.saveRecord();
  }
  /** Returns how many plans of the machine the player owns. With none they can take the reward, also a second time. */
  static isReceivedCountReward(): number {
    return game.mgrBag.getItemAmountIncludeWarehouse(BLUEPRINT);
  }
  static receiveCountReward(): void {
    if (mgrJinren.isReceivedCountReward() > 0) return;
    if (mgrJinren.record.playCount < mgrJinren.baseConfig.countRewardCount) {
      game.mgrTip.showMsgTip('成功规划20次路线后即可领取“自动收集垃圾组件蓝图”');
      return;
    }
    game.mgrBag.addItemAmount(BLUEPRINT, 1, '');
    game.mgrTip.addGotItemTip(BLUEPRINT, 1);
  }
  static isOpenExplain(): boolean {
    return mgrJinren.record.bOpenExplain;
  }
  static openExplain(): void {
    mgrJinren.record.bOpenExplain = true;
    mgrJinren.saveRecord();
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrJinren: typeof mgrJinren;
  }
}
declare module '@/game/options/rows' {
  interface Verbs {
    /** Opens the plan of the sweeper's route, or shows how far the sweeper has come. */
    'cleaning.plan': object;
  }
}
