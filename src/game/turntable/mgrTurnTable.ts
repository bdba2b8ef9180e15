import { type DayCount, newDayCount, usedToday, useToday } from '@/zvframework/DayCount';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { randomOne } from '@/zvframework/tools/random';

interface TurnTableRecord {
  score: number;
  /** Points paid for turns whose prize is still to come. */
  staked: number;
  ads: DayCount;
  /** Parts won in a row that the player already had. */
  repeatFragmentCount: number;
}

/** Points for one turn, and for ten. */
const [ONE, TEN] = [100, 1000] as const;
const VIDEOS = 3;
/** After this many parts that the player already had, the next one is new. */
const MAX_REPEATS = 5;
/** The special prizes: vehicles, collected one after the other. */
const VEHICLES = [ItemConst.ITEM_ID_PHC, ItemConst.ITEM_ID_SKATE, ItemConst.ITEM_ID_DPC] as const;

/** Returns how many of an item the player owns, in the bag and in the warehouse. */
export const held = (itemId: number): number => game.mgrBag.getItemAmountIncludeWarehouse(itemId);

/** The wheel of fortune in the supermarket. Each 元 spent there gives a point. */
export class mgrTurnTable extends GameManager {
  static override readonly RECORD_KEY = 'mgrTurnTable';
  /** Points for a part that the player already has. */
  static readonly transformationIntegral = 60;
  private static record: TurnTableRecord;

  static override onLoad(): void {
    mgrTurnTable.record = mgrTurnTable.read<TurnTableRecord>({ score: 0, staked: 0, ads: newDayCount(), repeatFragmentCount: 0 });
  }
  /** Gives back points if the game was closed while the wheel was turning. */
  static override onStart(): void {
    mgrTurnTable.takeBack();
  }
  private static changed(): void {
    mgrTurnTable.save(mgrTurnTable.record);
  }

  // ——— points

  static getTurntableScore(): number {
    return mgrTurnTable.record.score;
  }
  static addTurntableScore(points: number): void {
    if (!(points > 0)) return;
    mgrTurnTable.record.score += points;
    mgrTurnTable.changed();
  }
  private static pay(points: number): void {
    mgrTurnTable.record.score = Math.max(0, mgrTurnTable.record.score - points);
    mgrTurnTable.record.staked += points;
    mgrTurnTable.changed();
  }
  /** Called for each prize, also for an empty one: its points are now spent. */
  static prizeCame(): void {
    mgrTurnTable.record.staked = Math.max(0, mgrTurnTable.record.staked - ONE);
    mgrTurnTable.changed();
  }
  /** Gives back the points of turns that were broken off before their result came. */
  static takeBack(): void {
    const { staked } = mgrTurnTable.record;
    mgrTurnTable.record.staked = 0;
    mgrTurnTable.addTurntableScore(staked);
  }
  static checkCouldTurn(): boolean {
    return mgrTurnTable.record.score >= ONE;
  }
  static turnUseScore(): void {
    mgrTurnTable.pay(ONE);
  }
  static cheCouldTurnTenCount(): boolean {
    return mgrTurnTable.record.score >= TEN;
  }
  static turnUseScoreTenCount(): void {
    mgrTurnTable.pay(TEN);
  }
  static checkAdCount(): boolean {
    return usedToday(mgrTurnTable.record.ads) < VIDEOS;
  }
  static addAdCount(): void {
    useToday(mgrTurnTable.record.ads);
    mgrTurnTable.changed();
  }

  // ——— special prizes

  /** Returns the vehicle whose parts are being collected; 0 if the player has all of them. */
  static getCurRewardId(): number {
    return VEHICLES.find((id) => held(id) === 0) ?? 0;
  }
  static getFragmentIds(vehicleId: number): readonly number[] {
    return game.mgrGame.getVehicelData(vehicleId)?.fragmentIds ?? [];
  }
  static randomSkateFragmentId(): number {
    const all = mgrTurnTable.getFragmentIds(mgrTurnTable.getCurRewardId());
    const missing = all.filter((id) => held(id) === 0);
    return randomOne(mgrTurnTable.record.repeatFragmentCount >= MAX_REPEATS && missing.length > 0 ? missing : all) ?? 0;
  }
  private static isWhole(vehicleId: number): boolean {
    const parts = mgrTurnTable.getFragmentIds(vehicleId);
    return parts.length > 0 && parts.every((id) => held(id) > 0);
  }
  static checkCanGetPhc(): boolean {
    return mgrTurnTable.isWhole(ItemConst.ITEM_ID_PHC);
  }
  static checkCanGetSkate(): boolean {
    return mgrTurnTable.isWhole(ItemConst.ITEM_ID_SKATE);
  }
  static checkCanGetDpc(): boolean {
    return mgrTurnTable.isWhole(ItemConst.ITEM_ID_DPC);
  }

  static addRepeatFragmentCount(): void {
    mgrTurnTable.record.repeatFragmentCount++;
    mgrTurnTable.changed();
  }
  static resetRepeatFragmentCount(): void {
    mgrTurnTable.record.repeatFragmentCount = 0;
    mgrTurnTable.changed();
  }
  static getRepeatFragmentCount(): number {
    return Math.min(MAX_REPEATS, mgrTurnTable.record.repeatFragmentCount);
  }
  /** Returns after how many parts that the player already had the next one is new; 0 if nothing is left to collect. */
  static getNeedRepeatFragmentCount(): number {
    return mgrTurnTable.getCurRewardId() ? MAX_REPEATS : 0;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrTurnTable: typeof mgrTurnTable;
  }
}
