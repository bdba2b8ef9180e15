import type { Point, Rect } from '@/engine/geometry';

/** Where a thing of the map stands: x, y is its place, xMin, yMin the lower left corner of its box. */
export interface Placement extends Point {
  id: number;
  width: number;
  height: number;
  xMin: number;
  yMin: number;
}
/** Name → id → placement. Things that are there once have the id 0; some lists begin at 1. */
export type Placements = Record<string, Record<number, Placement>>;

/** Of the letters on the small map, in its own units. */
export const NAME_SIZE = 15;

/** What is written on the small map, and the place of that name. */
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
 * The file `cfg/buildingAndNpcData1`, made from the plan of the city.
 *
 * Pictures are called `map/<name>_<id>`, or `map/<name>` for id 0 and where all of a name look the same; with `@lit` behind it, what of
 * it shines at night.
 */
export interface MapFile {
  /** The city and all places off it, round the origin. */
  rootWidth: number;
  rootHeight: number;
  /** The city alone. */
  mapWidth: number;
  mapHeight: number;
  /** Things with a class of their own. */
  buildingDatas: Placements;
  /** Things that talk through the tables only. */
  decorateInteractive: Placements;
  /** Scenery. */
  decorateDatas: Placements;
  effectDatas: Placements;
  /** Where the new district is built. */
  mapBuilds: Placements;
  /** Only cars bump into them. */
  carWallDatas: Placements;
  npcDatas: Record<string, Record<number, Point & { id: number }>>;
  pathPointDatas: Record<string, Point>;
  /** Colours 0–255 at hours of the day, blended in between. */
  lightSyParam: { albedoColor: Vec4; colors: Vec4[]; time: number[] };
  /** Ids from 1. */
  waterPuddleDatas: Record<number, Point>;
  /** The crossings of the roads, each with those to which a road leads straight. */
  carCrossPoints: Record<string, Point & { points: { name: string }[] }>;
  /** Places off the city. */
  areaDatas: Record<string, Rect>;
  placeNames: PlaceName[];
  /** Where the signs of the shops hang, which nobody's words cover. */
  boards: Rect[];
  noParkingRects: Rect[];
}
