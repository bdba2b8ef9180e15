import { cfg } from '@/cfg';
import { ASSET, assets } from '@/engine/assets';
import { contains, overlaps, type Point, type Rect } from '@/engine/geometry';
import type { MapFile, Placements } from '@/world/mapFile';
import { MeshPathAStar } from '@/world/nav/MeshPathAStar';
import type { MeshPolygon } from '@/world/nav/MeshPolygon';
import type { MeshFile } from '@/world/nav/meshFile';
import { PolygonGrid } from '@/world/nav/PolygonGrid';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import type { FixNpcFeedbackRow, MapAreaRow } from './rows';

/** No place has been kept yet. */
const NOWHERE = 10_000_000;
/** What a look-up goes through stays at a few polygons. */
const UNIT_GAP = 500;
/** Between two searches for free ground round a blocked point. */
const RING = 20;

interface NpcState extends Point {
  state: number;
  param: unknown;
}
interface WorldRecord {
  rolePos: Point;
  /** Name → id → where somebody was and what he was doing. */
  npcPoss: Record<string, Record<number, NpcState>>;
  pedestrainInfos: Record<number, { posX: number; posY: number; lastThrowGarbageTime?: number }>;
  drivingCarNpcInfos: Record<number, Point & { state: number; index: number; param: unknown }>;
  punishedNpcs: Record<string, boolean>;
}

export interface Area {
  name: string;
  rect: Rect;
}

/** The world as data: what the map holds, which ways lead over it, and where everybody was. */
export class mgrGame extends GameManager {
  static override readonly RECORD_KEY = 'mgrGame';
  static readonly mapId = 1;

  // Each by map id; there is one map.
  static buildingDatas: Record<number, Placements> = {};
  static decorateDatas: Record<number, Placements> = {};
  static decorateInteractive: Record<number, Placements> = {};
  static effectDatas: Record<number, Placements> = {};
  static mapBuilds: Record<number, Placements> = {};
  static carWallDatas: Record<number, Placements> = {};
  static npcDatas: Record<number, MapFile['npcDatas']> = {};
  static pathPointDatas: Record<number, MapFile['pathPointDatas']> = {};
  static waterPuddleDatas: Record<number, MapFile['waterPuddleDatas']> = {};
  static carCrossPoints: Record<number, MapFile['carCrossPoints']> = {};
  static lightSyParam: Record<number, MapFile['lightSyParam']> = {};
  static mapWidth: Record<number, number> = {};
  static mapHeight: Record<number, number> = {};
  static rootWidth: Record<number, number> = {};
  static rootHeight: Record<number, number> = {};
  static allAreaRects: Area[] = [];
  static noParkingRects: Rect[] = [];
  private static grid: PolygonGrid | null = null;

  static npcConfigs = new Map<string, FixNpcFeedbackRow>();
  static mapAreaConfig = new Map<string, MapAreaRow>();
  private static record: WorldRecord;

  static override onLoad(): void {
    mgrGame.record = mgrGame.read<WorldRecord>({
      rolePos: { x: NOWHERE, y: 0 },
      npcPoss: {},
      pedestrainInfos: {},
      drivingCarNpcInfos: {},
      punishedNpcs: {},
    });
    mgrGame.initEditorDatas();
    mgrGame.npcConfigs = new Map();
    mgrGame.mapAreaConfig = new Map();
    cfg.forDb_fix_NPC_feedback_db((_id, row) => void mgrGame.npcConfigs.set(row.npcTag, row));
    cfg.forDb_map_area_db((_id, row) => void mgrGame.mapAreaConfig.set(row.areaName, row));
  }

  static saveRecord(): void {
    mgrGame.save(mgrGame.record);
  }
  /** For what changes all the time: it goes with the next write, and asks for none. */
  private static keep(): void {
    if (!mgrGame.bLoadFailed) game.mgrGameTimer.setData(mgrGame.RECORD_KEY, mgrGame.record);
  }

  static enterGameScene(): void {
    game.mgrDirector.warpSceneWithEffect(game.mgrGameRole.gameRoleId === 2 ? 'vGameScene2' : 'vGameScene');
  }

  // ——— the map

  private static initEditorDatas(): void {
    const id = mgrGame.mapId;
    const map = (assets.cached(`cfg/buildingAndNpcData${id}`, ASSET.json)?.data ?? {}) as Partial<MapFile>;
    mgrGame.buildingDatas = { [id]: map.buildingDatas ?? {} };
    mgrGame.decorateDatas = { [id]: map.decorateDatas ?? {} };
    mgrGame.decorateInteractive = { [id]: map.decorateInteractive ?? {} };
    mgrGame.effectDatas = { [id]: map.effectDatas ?? {} };
    mgrGame.mapBuilds = { [id]: map.mapBuilds ?? {} };
    mgrGame.carWallDatas = { [id]: map.carWallDatas ?? {} };
    mgrGame.npcDatas = { [id]: map.npcDatas ?? {} };
    mgrGame.pathPointDatas = { [id]: map.pathPointDatas ?? {} };
    mgrGame.waterPuddleDatas = { [id]: map.waterPuddleDatas ?? {} };
    mgrGame.carCrossPoints = { [id]: map.carCrossPoints ?? {} };
    mgrGame.lightSyParam = map.lightSyParam ? { [id]: map.lightSyParam } : {};
    mgrGame.mapWidth = { [id]: map.mapWidth ?? 0 };
    mgrGame.mapHeight = { [id]: map.mapHeight ?? 0 };
    mgrGame.rootWidth = { [id]: map.rootWidth ?? 0 };
    mgrGame.rootHeight = { [id]: map.rootHeight ?? 0 };
    mgrGame.allAreaRects = Object.entries(map.areaDatas ?? {}).map(([name, rect]) => ({ name, rect }));
    mgrGame.noParkingRects = map.noParkingRects ?? [];
    const mesh = assets.cached(`cfg/navigationMeshData${id}`, ASSET.json)?.data as MeshFile | undefined;
    mgrGame.setPolygons(mesh ? MeshPathAStar.reBuild(mesh).allPolygons : []);
  }
  static setPolygons(polygons: readonly MeshPolygon[]): void {
    const id = mgrGame.mapId;
    mgrGame.grid = new PolygonGrid(Math.max(12_000, mgrGame.rootHeight[id]!), Math.max(62_000, mgrGame.rootWidth[id]!), UNIT_GAP, polygons);
  }

  static getPathPointData(id: string): Point | undefined {
    return mgrGame.pathPointDatas[mgrGame.mapId]?.[id];
  }
  /** Place of anything on the map by its name; the zero point for a name that is nowhere. */
  static getNpcPos(name = 'role', index = 0): Point {
    if (name === 'role') return mgrGame.getRolePos();
    const id = mgrGame.mapId;
    const standing = (datas: Record<number, Placements>): Point | undefined => datas[id]?.[name]?.[index];
    return (
      standing(mgrGame.decorateDatas) ??
      standing(mgrGame.decorateInteractive) ??
      standing(mgrGame.buildingDatas) ??
      (mgrGame.npcDatas[id]?.[name] && (mgrGame.getNpcState(name, index) ?? mgrGame.npcDatas[id][name][index])) ??
      standing(mgrGame.mapBuilds) ??
      standing(mgrGame.carWallDatas) ?? { x: 0, y: 0 }
    );
  }

  static findPolygon(point: Point): MeshPolygon | undefined {
    return mgrGame.grid?.findPolygon(point);
  }
  static isWalkable(point: Point): boolean {
    const polygon = mgrGame.findPolygon(point);
    return polygon !== undefined && !polygon.bObstacle;
  }
  /** The way round everything, the start first; empty when there is none. */
  static findPath(from: Point, to: Point): Point[] {
    return mgrGame.grid?.findPath(from, to) ?? [];
  }
  /** The point itself, or free ground near it; nothing within `reach` when all is blocked. */
  static nearestFree(point: Point, reach = 400): Point | undefined {
    if (mgrGame.isWalkable(point)) return point;
    for (let radius = RING; radius <= reach; radius += RING) {
      // Below first: doors and fronts look down.
      for (const turn of [-90, -60, -120, -30, -150, 0, 180, 30, 150, 60, 120, 90]) {
        const angle = (turn * Math.PI) / 180;
        const near = { x: point.x + Math.cos(angle) * radius, y: point.y + Math.sin(angle) * radius };
        if (mgrGame.isWalkable(near)) return near;
      }
    }
    return undefined;
  }

  // ——— areas off the city

  static getCurInArea(point: Point): Area | undefined {
    return mgrGame.allAreaRects.find(({ rect }) => contains(rect, point));
  }
  static getAreaConfig(areaName: string): MapAreaRow | undefined {
    return mgrGame.mapAreaConfig.get(areaName);
  }
  /** Where to walk next: out of one's area first, to the other's door then. Asked again at each door. */
  static getRealTargetPos(from: Point, to: Point): Point {
    const [here, there] = [mgrGame.getCurInArea(from), mgrGame.getCurInArea(to)];
    if (here === there) return to;
    const row = mgrGame.getAreaConfig((here ?? there)!.name);
    return mgrGame.getPathPointData((here ? row?.indoorPos : row?.outdoorPos) ?? '') ?? to;
  }
  static isInNoParkingRect(rect: Rect): boolean {
    return mgrGame.noParkingRects.some((other) => overlaps(other, rect));
  }

  // ——— where everybody was

  static getRolePos(): Point {
    return mgrGame.record.rolePos;
  }
  static setRolePos({ x, y }: Point): void {
    mgrGame.record.rolePos = { x, y };
    mgrGame.keep();
  }

  static getNpcState(name: string, id: number): NpcState | undefined {
    return mgrGame.record.npcPoss[name]?.[id];
  }
  static setNpcState(name: string, id: number, x: number, y: number, state: number, param: unknown = 0): void {
    const states = (mgrGame.record.npcPoss[name] ??= {});
    states[id] = Object.assign(states[id] ?? {}, { x, y, state, param });
    mgrGame.keep();
  }

  static getPedestrainInfo(id: number): { posX: number; posY: number } | undefined {
    return mgrGame.record.pedestrainInfos[id];
  }
  static setPedestrainInfo(id: number, posX: number, posY: number): void {
    mgrGame.record.pedestrainInfos[id] = { ...mgrGame.record.pedestrainInfos[id], posX, posY };
    mgrGame.keep();
  }
  /** A day that was begun again must not keep anybody from littering: a time to come counts as now. */
  static getPedestrainLastThrowGarbageTime(id: number): number {
    const now = game.mgrGameTimer.getCurTime();
    const info = mgrGame.record.pedestrainInfos[id];
    if (info && !((info.lastThrowGarbageTime ?? Number.POSITIVE_INFINITY) <= now)) mgrGame.setPedestrainLastThrowGarbageTime(id);
    return info?.lastThrowGarbageTime ?? now;
  }
  static setPedestrainLastThrowGarbageTime(id: number): void {
    const info = mgrGame.record.pedestrainInfos[id];
    if (!info) return;
    info.lastThrowGarbageTime = game.mgrGameTimer.getCurTime();
    mgrGame.saveRecord();
  }

  static getDrivingCarNpcInfo(id: number): (Point & { state: number; param: unknown }) | undefined {
    return mgrGame.record.drivingCarNpcInfos[id];
  }
  static setDrivingCarNpcInfo(id: number, x: number, y: number, state: number, param: unknown): void {
    mgrGame.record.drivingCarNpcInfos[id] = { index: 0, ...mgrGame.record.drivingCarNpcInfos[id], x, y, state, param };
    mgrGame.keep();
  }

  static setNpcPunished(name: string): void {
    mgrGame.record.punishedNpcs[name] = true;
    mgrGame.saveRecord();
  }
  static isPunishing(name: string): boolean {
    return mgrGame.record.punishedNpcs[name] ?? false;
  }
  static getNpcFeedbackConfig(tag: string): FixNpcFeedbackRow | undefined {
    return mgrGame.npcConfigs.get(tag);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrGame: typeof mgrGame;
  }
}
