import type { Point } from '@/engine/geometry';
import { game } from '@/zvframework/game';
import { mapOf } from '@/zvframework/tools/shape';
import { MapData } from './MapData';
import type { Placements } from './mapFile';

/** The x of a player who has no position yet. */
const NOWHERE = 10_000_000;
/** Every real position lies within this distance. */
const FARTHEST = 30_000;

export interface NpcState extends Point {
  state: number;
  param: unknown;
}

/** Positions of the player and all people when the game was last open. Saves keep these fields, so their names and meanings stay. */
export interface Places {
  rolePos: Point;
  lastSavePointPos: Point | null;
  /** Position and state of people, by name and id. */
  npcPoss: Record<string, Record<number, NpcState>>;
  pedestrainInfos: Record<number, { posX: number; posY: number; lastThrowGarbageTime?: number }>;
  drivingCarNpcInfos: Record<number, Point & { state: number; index: number }>;
  punishedNpcs: Record<string, boolean>;
}
export const freshPlaces = (): Places => ({
  rolePos: { x: NOWHERE, y: 0 },
  lastSavePointPos: null,
  npcPoss: mapOf(mapOf<NpcState>({ x: 0, y: 0, state: 0, param: null })),
  pedestrainInfos: mapOf({ posX: 0, posY: 0 }),
  drivingCarNpcInfos: mapOf({ x: 0, y: 0, state: 0, index: 0 }),
  punishedNpcs: mapOf(false),
});

let places = freshPlaces();
/** Saves the record. `bSoon`: at once; otherwise with the next save, because positions change all the time. */
let keep: (bSoon: boolean) => void = () => {};

/** Sets the places of a save. `keeper` saves the larger record that they belong to. */
export function openPlaces(record: Places, keeper: typeof keep): void {
  places = record;
  keep = keeper;
}

// ——— the player

/**
 * Returns the player's position in town, or their last one. This file also knows where everybody else is. Features find all of it in `game.mgrGame`.
 * @piece street
 */
export const getRolePos = (): Point => places.rolePos;
/** Whether this is a real position. A new life has none before the first step. */
export const isSomewhere = ({ x }: Point): boolean => Math.abs(x) < FARTHEST;
export function setRolePos({ x, y }: Point, bSoon = false): void {
  places.rolePos = { x, y };
  keep(bSoon);
}
/** Whether the player is in an area outside the city, where it neither rains nor snows. */
export const isIndoor = (): boolean => MapData.getCurInArea(places.rolePos) !== undefined;

export const getSavePointPos = (): Point | null => places.lastSavePointPos;
export function setSavePointPos({ x, y }: Point): void {
  places.lastSavePointPos = { x, y };
  keep(true);
}

// ——— positions by name

/** Returns the position of anything on the map; (0, 0) for an unknown name. */
export function getNpcPos(name = 'role', index = 0): Point {
  if (name === 'role') return places.rolePos;
  const id = MapData.mapId;
  const standing = (datas: Record<number, Placements>): Point | undefined => datas[id]?.[name]?.[index];
  return (
    standing(MapData.decorateDatas) ??
    standing(MapData.decorateInteractive) ??
    standing(MapData.buildingDatas) ??
    (MapData.npcDatas[id]?.[name] && (getNpcState(name, index) ?? MapData.npcDatas[id][name][index])) ??
    standing(MapData.mapBuilds) ??
    standing(MapData.carWallDatas) ?? { x: 0, y: 0 }
  );
}
/** Returns where to walk to reach something: a point of the map's plan, or free ground before the person or house. */
export function getWayTo(name: string): Point | undefined {
  const point = MapData.getPathPointData(name);
  if (point) return point;
  // Things of a kind are numbered from 1; `InteractiveTree_56` is tree 56.
  const [, kind = name, number] = /^(.+)_(\d+)$/.exec(name) ?? [];
  const place = (number ? [Number(number)] : [0, 1]).map((index) => getNpcPos(kind, index)).find(({ x, y }) => x !== 0 || y !== 0);
  return place && MapData.before(place);
}

// ——— the townspeople

export const getNpcState = (name: string, id: number): NpcState | undefined => places.npcPoss[name]?.[id];
export function setNpcState(name: string, id: number, x: number, y: number, state: number, param: unknown = 0): void {
  places.npcPoss[name] ??= {};
  const states = places.npcPoss[name];
  states[id] = Object.assign(states[id] ?? {}, { x, y, state, param });
  keep(false);
}
/** Forgets the positions of people who have left for good. */
export function forgetNpcStates(isGone: (name: string, id: number) => boolean): void {
  for (const [name, states] of Object.entries(places.npcPoss)) {
    for (const id of Object.keys(states).map(Number)) if (isGone(name, id)) delete states[id];
    if (Object.keys(states).length === 0) delete places.npcPoss[name];
  }
  keep(false);
}

export const getPedestrainInfo = (id: number): { posX: number; posY: number } | undefined => places.pedestrainInfos[id];
export function setPedestrainInfo(id: number, posX: number, posY: number): void {
  places.pedestrainInfos[id] = Object.assign(places.pedestrainInfos[id] ?? {}, { posX, posY });
  keep(false);
}
/** When this passer-by last threw litter. If a day began again, that may lie ahead; then now counts. */
export function getPedestrainLastThrowGarbageTime(id: number): number {
  const now = game.mgrGameTimer.getCurTime();
  const info = places.pedestrainInfos[id];
  if (info && !((info.lastThrowGarbageTime ?? Number.POSITIVE_INFINITY) <= now)) setPedestrainLastThrowGarbageTime(id);
  return info?.lastThrowGarbageTime ?? now;
}
export function setPedestrainLastThrowGarbageTime(id: number): void {
  const info = places.pedestrainInfos[id];
  if (!info) return;
  info.lastThrowGarbageTime = game.mgrGameTimer.getCurTime();
  keep(false);
}

export const getDrivingCarNpcInfo = (id: number): (Point & { state: number; index: number }) | undefined => places.drivingCarNpcInfos[id];
/** `index`: how far the car is on its route. */
export function setDrivingCarNpcInfo(id: number, x: number, y: number, state: number, index: number): void {
  places.drivingCarNpcInfos[id] = { x, y, state, index };
  keep(false);
}

export const isPunishing = (name: string): boolean => places.punishedNpcs[name] ?? false;
export function setNpcPunished(name: string): void {
  places.punishedNpcs[name] = true;
  keep(true);
}
/** Lets all people who were sent away return the next morning. */
export function forgivePunished(): void {
  places.punishedNpcs = {};
  keep(true);
}
