import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { GameController } from '@/world/control/GameController';
import { roleWays } from '@/world/role/roleWays';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { pDistance } from '@/zvframework/tools/geometry';
import type { VehicleRow } from './rows';
import { town } from './townRecord';

const WALKING_SPEED = 160;
/** `SPEED_LEVEL`: seconds until the tricycle gets faster again. `SPEED_LEVELS`: how often it does. */
const SPEED_LEVEL = 1.5;
const SPEED_LEVELS = 5;
/** Map units from which on a player with a vehicle rides. */
const LONG_WAY = 1200;

/** Rows of each vehicle by its item, in the order of its levels. */
const vehicleConfigs = new Map<number, VehicleRow[]>();
const ride = slot.memory(() => ({
  /** Reasons for which the player goes on foot now, though they have a vehicle. */
  noneTags: new Set<string>(),
  /** Seconds that the tricycle has been rolling. */
  rolled: 0,
  /** Day on which the player got off by choice: for the rest of it they walk. */
  walksOn: 0,
}));

export function openVehicles(): void {
  vehicleConfigs.clear();
  cfg.forDb_vehicle_db((_id, row) => {
    vehicleConfigs.set(row.itemId, [...(vehicleConfigs.get(row.itemId) ?? []), row]);
    town.record.vehicleInfos[row.itemId] ??= { lv: 0, dis: 0 };
  });
  slot.on(town, { MSG_MOVE_TO_POS: rideTo, MSG_CAR_INTO: park });
}

// ——— current vehicle and its speed

/** Item that the player rides now; 0 on foot. */
export const getCurVehicleId = (): number => (ride.noneTags.size > 0 ? 0 : town.record.trailVehicleId || town.record.vehicleId);
export function setVehicleId(id: number): void {
  town.record.vehicleId = id;
  town.record.quickestThen = id && quickest();
  ride.walksOn = id ? 0 : game.mgrGameTimer.getCurDayIndex();
  game.mgrGame.saveRecord();
}
/** Called when the player gets into a car. They get out of it on foot, and ride again on the next long way. */
function park(): void {
  town.record.vehicleId = 0;
  game.mgrGame.saveRecord();
}
const speedOf = (id: number): number | undefined => getVehicelData(id, getVehicleLv(id))?.speed;
/** Item of the quickest vehicle in the bag that works; 0 for none. */
function quickest(): number {
  const own = [...vehicleConfigs.keys()].filter((id) => game.mgrBag.getItemAmount(id) > 0 && !game.mgrCataclysm2.isVehicleBad(id));
  return own.sort((a, b) => (speedOf(b) ?? 0) - (speedOf(a) ?? 0))[0] ?? 0;
}
/** Map units a second of the player's quickest vehicle; undefined without one. */
export const ownSpeed = (): number | undefined => speedOf(quickest());
/** Whether a vehicle is quicker than all that the player owns. */
export const isQuickerThanOwn = (id: number): boolean => (speedOf(id) ?? 0) > (ownSpeed() ?? 0);
/** The vehicle for the way to a place. On a long way it is the player's quickest, unless they had it already when they chose another. */
function vehicleTo(goal: Readonly<Point>, from: Readonly<Point> = game.mgrGame.getRolePos()): number {
  const { mgrGame, mgrGameTimer } = game;
  const { vehicleId, trailVehicleId, quickestThen } = town.record;
  const bWalks = ride.walksOn === mgrGameTimer.getCurDayIndex() || ride.noneTags.size > 0 || mgrGame.getCurInArea(from) !== undefined;
  if (bWalks || trailVehicleId || pDistance(from, goal) < LONG_WAY) return getCurVehicleId();
  const best = quickest();
  return best && !(vehicleId && best === quickestThen) ? best : vehicleId;
}
function rideTo(goal: Readonly<Point>): void {
  const [before, best] = [getCurVehicleId(), vehicleTo(goal)];
  if (best === before) return;
  setVehicleId(best);
  const name = cfg.get_item_template_db(best)?.name;
  game.mgrTip.showMsgTip(before ? `路远，换${name}，快。想骑别的，就在背包里挑` : `路远，骑上${name}。想走路，就在背包里停好`);
}
/** Map units a second at which the player walks beside somebody; undefined when they are alone. */
export const paceForTwo = (): number | undefined => {
  const role = GameController.ins?.role;
  return role ? roleWays.keptPace(role) : undefined;
};
/** Map units a second at which the player will ride to a place; undefined on foot. `from`: where they will start. */
export const rideSpeedTo = (goal: Readonly<Point>, from?: Readonly<Point>): number | undefined =>
  paceForTwo() ? undefined : speedOf(vehicleTo(goal, from));
/** Sets the shared vehicle that is lent for the day. */
export function setTrailVehicleId(id: number): void {
  town.record.trailVehicleId = id;
  game.mgrGame.saveRecord();
}
/** Lets the player go on foot for a reason, until that is taken back. */
export function setVehicleNoneTag(tag: string, on: boolean): void {
  if (on) ride.noneTags.add(tag);
  else ride.noneTags.delete(tag);
}

// ——— levels

export const getVehicleInfo = (id: number): { lv: number; dis: number } => town.record.vehicleInfos[id] ?? { lv: 0, dis: 0 };
export const getVehicleLv = (id: number): number => getVehicleInfo(id).lv;
export const getVehicelData = (id: number, level = 0): VehicleRow | undefined => vehicleConfigs.get(id)?.[level];
export function getCurVehicelData(): VehicleRow | undefined {
  const id = getCurVehicleId();
  return id ? getVehicelData(id, getVehicleLv(id)) : undefined;
}
/** Counts ridden map units, because an upgrade needs them. */
export function addVehicleDis(way: number): void {
  const info = town.record.vehicleInfos[getCurVehicleId()];
  if (info) info.dis += way;
}
export function canUpgradeVehicle(id: number, bTip = false): boolean {
  const info = getVehicleInfo(id);
  const row = getVehicelData(id, info.lv);
  if (!row || !getVehicelData(id, info.lv + 1)) return game.mgrTip.refuse('当前已达最大等级', bTip);
  if (info.dis < row.distance) return game.mgrTip.refuse('尚未行驶足够距离', bTip);
  return game.mgrBag.hasAll(row.upNeedItems) || game.mgrTip.refuse('尚未拥有所需材料', bTip);
}
export function doUpgradeVehicle(id: number, bTip = false): boolean {
  if (!canUpgradeVehicle(id, bTip)) return false;
  const info = town.record.vehicleInfos[id]!;
  for (const [item, amount] of getVehicelData(id, info.lv)!.upNeedItems) game.mgrBag.addItemAmount(item, -amount, '');
  info.lv++;
  game.mgrGame.saveRecord();
  game.mgrTip.showMsgTip('升级载具成功');
  return true;
}

// ——— slow start of the tricycle

export function addYGBCMoveLevel(dt: number): void {
  ride.rolled += dt;
}
export function resetYGBCSpeedLevel(): void {
  ride.rolled = 0;
}
/** How far the tricycle is between walking speed and its own, 0 to 1. */
const swing = (): number => Math.min(1, Math.floor(ride.rolled / SPEED_LEVEL) / SPEED_LEVELS);
export const getYGBCSpeed = (): number => WALKING_SPEED + ((getCurVehicelData()?.speed ?? WALKING_SPEED) - WALKING_SPEED) * swing();
export const getYGBCMoveAnim = (): string => (swing() < 1 ? 'zxz_walk' : 'zxz_run');
