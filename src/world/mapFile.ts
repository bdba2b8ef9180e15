import type { Point, Rect } from '@/engine/geometry';

/** A thing on the map. `x`, `y`: its position. `xMin`, `yMin`: the lower left corner of its box. */
export interface Placement extends Point {
  id: number;
  width: number;
  height: number;
  xMin: number;
  yMin: number;
}
/** Placements by name and id. Single things have the id 0; some lists begin at 1. */
export type Placements = Record<string, Record<number, Placement>>;

/** Size of the letters on the small map, in its own units. */
export const NAME_SIZE = 15;

/** A name on the small map. `sign` is the text, `name` the place. */
export interface PlaceName extends Rect {
  name: string;
  sign: string;
}

interface Vec4 {
  x: number;
  y: number;
  z: number;
  w: number;
}

/**
 * The file `cfg/buildingAndNpcData1`, made from the plan of the city. Pictures are `map/<name>_<id>`, or `map/<name>` for id 0 and for things that
 * all look the same. `@lit` at the end marks the part that shines at night.
 */
export interface MapFile {
  /** Size of the city with all places outside it, around the origin. */
  rootWidth: number;
  rootHeight: number;
  /** Size of the city alone. */
  mapWidth: number;
  mapHeight: number;
  /** Things with a class of their own. */
  buildingDatas: Placements;
  /** Things whose talk comes from the tables alone. */
  decorateInteractive: Placements;
  /** Scenery. */
  decorateDatas: Placements;
  effectDatas: Placements;
  /** Building plots of the new district. */
  mapBuilds: Placements;
  /** Walls that stop only cars. */
  carWallDatas: Placements;
  npcDatas: Record<string, Record<number, Point & { id: number }>>;
  pathPointDatas: Record<string, Point>;
  /** Colours 0–255 at certain hours, blended in between. */
  lightSyParam: { albedoColor: Vec4; colors: Vec4[]; time: number[] };
  /** Puddles by id, from 1 on. */
  waterPuddleDatas: Record<number, Point>;
  /** Crossings of the roads, each with its neighbours by road. */
  carCrossPoints: Record<string, Point & { points: { name: string }[] }>;
  /** Places outside the city. */
  areaDatas: Record<string, Rect>;
  placeNames: PlaceName[];
  /** Shop signs, which speech bubbles must not cover. */
  boards: Rect[];
  noParkingRects: Rect[];
}
