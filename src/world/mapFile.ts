import type { Point, Rect } from '@/engine/geometry';

/** Where an object of the map stands: x, y is its place, xMin, yMin the lower left corner of its box. */
export interface Placement extends Point {
  id: number;
  width: number;
  height: number;
  xMin: number;
  yMin: number;
}
/** Name → id → placement. */
export type Placements = Record<string, Record<number, Placement>>;

/** The file `cfg/buildingAndNpcData1`, made from the plan of the city. */
export interface MapFile {
  rootWidth: number;
  rootHeight: number;
  mapWidth: number;
  mapHeight: number;
  buildingDatas: Placements;
  decorateDatas: Placements;
  effectDatas: Placements;
  decorateInteractive: Placements;
  mapBuilds: Placements;
  carWallDatas: Placements;
  npcDatas: Record<string, Record<number, Point & { id: number }>>;
  pathPointDatas: Record<string, Point>;
  lightSyParam: {
    albedoColor: { x: number; y: number; z: number; w: number };
    colors: { x: number; y: number; z: number; w: number }[];
    time: number[];
  };
  waterPuddleDatas: Record<number, Point>;
  carCrossPoints: Record<string, Point & { points: { name: string }[] }>;
  areaDatas: Record<string, Rect>;
  noParkingRects: Rect[];
}
