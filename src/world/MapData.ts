import { cfg, filed, type Tables } from '@/cfg';
import { ASSET, assets } from '@/engine/assets';
import { contains, overlaps, type Point, type Rect } from '@/engine/geometry';
import { onceForAll } from '@/engine/platform/onceForAll';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import type { MapFile, Placements, PlaceName } from './mapFile';
import { type Ground, layGround } from './nav/layGround';
import type { MeshPolygon } from './nav/MeshPolygon';
import { PolygonGrid } from './nav/PolygonGrid';
import { onPavement } from './nav/pavement';

/** Size of a cell, in map units: small enough that a search checks only a few polygons. */
const UNIT_GAP = 250;
/** Map units between two circles on which free ground is searched. */
const RING_STEP = 20;
/** Distance from which the player speaks to people. */
const TALKING_DISTANCE = 30;

const sizes = ['mapWidth', 'mapHeight', 'rootWidth', 'rootHeight'] as const;
const tables = [
  'buildingDatas',
  'decorateDatas',
  'decorateInteractive',
  'effectDatas',
  'mapBuilds',
  'carWallDatas',
  'npcDatas',
  'pathPointDatas',
  'waterPuddleDatas',
  'carCrossPoints',
] as const;

export interface Area {
  name: string;
  rect: Rect;
}

const gridOf = (polygons: readonly MeshPolygon[]): PolygonGrid => {
  const { mapId, rootWidth, rootHeight } = MapData;
  return new PolygonGrid(Math.max(62_000, rootWidth[mapId]!), Math.max(12_000, rootHeight[mapId]!), UNIT_GAP, polygons);
};

const lines = filed('role_conversation_db', ({ npcName }) => npcName);
const greetings = filed('fix_NPC_option_condition_db', ({ npcId }) => cfg.get_fix_NPC_feedback_db(npcId)?.npcTag);

/**
 * The contents of the map, its walkable ground, and the ways on it.
 * @piece street
 */
export abstract class MapData extends GameManager {
  static readonly mapId = 1;

  // All by map id; there is only one map.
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
  static placeNames: PlaceName[] = [];
  static boards: readonly Rect[] = [];
  private static grid: PolygonGrid | null = null;
  private static laidOut: Ground | undefined;

  static npcConfigs = new Map<string, Tables['fix_NPC_feedback_db']>();
  static mapAreaConfig = new Map<string, Tables['map_area_db']>();

  /** Lines that people say in the street, by their name on the map. */
  static get npcConversionConfigs() {
    return lines();
  }
  /** Greetings that depend on a condition, with the options shown then, by the tag of the person or house. */
  static get feedbackConditionConfigs() {
    return greetings();
  }

  protected static loadMap(): void {
    MapData.initEditorDatas();
    MapData.npcConfigs = new Map();
    MapData.mapAreaConfig = new Map();
    cfg.forDb_fix_NPC_feedback_db((_id, row) => void MapData.npcConfigs.set(row.npcTag, row));
    cfg.forDb_map_area_db((_id, row) => void MapData.mapAreaConfig.set(row.areaName, row));
  }

  private static initEditorDatas(): void {
    const id = MapData.mapId;
    const map = (assets.cached(`cfg/buildingAndNpcData${id}`, ASSET.json)?.data ?? {}) as Partial<MapFile>;
    for (const table of tables) {
      if (!map[table]) console.warn(`the map has no ${table}`);
      Object.assign(MapData[table], { [id]: map[table] ?? {} });
    }
    for (const size of sizes) MapData[size] = { [id]: map[size] ?? 0 };
    MapData.lightSyParam = map.lightSyParam ? { [id]: map.lightSyParam } : {};
    MapData.allAreaRects = Object.entries(map.areaDatas ?? {}).map(([name, rect]) => ({ name, rect }));
    MapData.noParkingRects = map.noParkingRects ?? [];
    MapData.placeNames = map.placeNames ?? [];
    MapData.boards = map.boards ?? [];
    const ground = assets.cached(`cfg/ground${id}`, ASSET.json)?.data as Ground | undefined;
    // All lives have the same ground, and computing it takes a while.
    if (MapData.grid && ground && ground === MapData.laidOut) return;
    MapData.laidOut = ground;
    MapData.grid = onceForAll('ways', [ground, MapData.rootWidth[id], MapData.rootHeight[id]], () => gridOf(ground ? layGround(ground) : []));
  }
  static setPolygons(polygons: readonly MeshPolygon[]): void {
    MapData.grid = gridOf(polygons);
  }

  static getPathPointData(id: string): Point | undefined {
    return MapData.pathPointDatas[MapData.mapId]?.[id];
  }
  static findPolygon(point: Point): MeshPolygon | undefined {
    return MapData.grid?.findPolygon(point);
  }
  static isWalkable(point: Point): boolean {
    const polygon = MapData.findPolygon(point);
    return polygon !== undefined && !polygon.bObstacle;
  }
  /** Returns the way round all obstacles, from the start on; empty if there is none. `bCivil`: keeps off the middle of roads. */
  static findPath(from: Point, to: Point, bCivil = false): Point[] {
    const way = MapData.grid?.findPath(from, to) ?? [];
    return bCivil ? onPavement(way, MapData.carCrossPoints[MapData.mapId] ?? {}) : way;
  }
  /** Returns the point, or the nearest free ground around it. Undefined if all is blocked within `reach`. */
  static nearestFree(point: Point, reach = 400): Point | undefined {
    if (MapData.isWalkable(point)) return point;
    for (let radius = RING_STEP; radius <= reach; radius += RING_STEP) {
      // Below comes first, because doors and fronts face down.
      for (const turn of [-90, -60, -120, -30, -150, 0, 180, 30, 150, 60, 120, 90]) {
        const angle = (turn * Math.PI) / 180;
        const near = { x: point.x + Math.cos(angle) * radius, y: point.y + Math.sin(angle) * radius };
        if (MapData.isWalkable(near)) return near;
      }
    }
    return undefined;
  }
  /** Returns the place at which the player stands to talk to a person at this point. */
  static before({ x, y }: Point): Point | undefined {
    return MapData.nearestFree({ x, y: y - TALKING_DISTANCE });
  }

  // ——— areas off the city

  static getCurInArea(point: Point): Area | undefined {
    return MapData.allAreaRects.find(({ rect }) => contains(rect, point));
  }
  static getAreaConfig(areaName: string): Tables['map_area_db'] | undefined {
    return MapData.mapAreaConfig.get(areaName);
  }
  /** Splits a way at the doors of areas: first out of the area of `from`, then to the door of the other area and in. */
  static getParts(from: Point, to: Point): readonly (readonly [from: Point, to: Point])[] {
    const [here, there] = [MapData.getCurInArea(from), MapData.getCurInArea(to)];
    const row = here === there ? undefined : MapData.getAreaConfig((here ?? there)!.name);
    const [inside, outside] = [row?.indoorPos, row?.outdoorPos].map((name = '') => MapData.getPathPointData(name));
    if (!inside || !outside) return [[from, to]];
    return here ? [[from, inside], ...MapData.getParts(outside, to)] : [[from, outside], ...MapData.getParts(inside, to)];
  }
  /** Returns the end of the way's first part. Asked again at each door. */
  static getRealTargetPos(from: Point, to: Point): Point {
    return MapData.getParts(from, to)[0]![1];
  }
  static isInNoParkingRect(rect: Rect): boolean {
    return MapData.noParkingRects.some((other) => overlaps(other, rect));
  }
  static getNpcFeedbackConfig(tag: string): Tables['fix_NPC_feedback_db'] | undefined {
    return MapData.npcConfigs.get(tag);
  }
  /** Whether a house is open now, or a person with set hours is there. */
  static isOpen(tag: string): boolean {
    const [from, to] = MapData.getNpcFeedbackConfig(tag)?.open ?? [0, 24];
    const hour = game.mgrGameTimer.getHour();
    return hour >= from && hour <= to;
  }
}
