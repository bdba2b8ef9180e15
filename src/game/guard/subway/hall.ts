import type { Point } from '@/engine/geometry';
import { SUBWAY_LINE_TYPE as line, type SubwayLineType } from '../mgrSubway';

/** Where the ways through the hall begin, and where they pass the door. */
export const STARTS: Readonly<Record<SubwayLineType, Point>> = {
  [line.normal]: { x: -570, y: -52 },
  [line.pushIn]: { x: -570, y: -96 },
  [line.abnormal]: { x: -570, y: -206 },
};
export const DOORS: Readonly<Record<SubwayLineType, Point>> = {
  [line.normal]: { x: -140, y: -52 },
  [line.pushIn]: { x: -140, y: -70 },
  [line.abnormal]: { x: -120, y: -214 },
};
/** The door that rings, by its feet. */
export const DOOR = { x: -150, y: -58, width: 124 } as const;
/** To the trains: with hands free, and from the end of the belt. */
export const LEAVES = { free: { x: 220, y: -64 }, withBag: { x: 344, y: -30 } } as const;
export const TRAINS: Point = { x: 406, y: 40 };
export const BACK: Point = { x: -30, y: -140 };
/** The belt runs along the wall; the machine stands on it. */
export const BELT = { start: -470, end: 270, y: 26 } as const;
export const MACHINE = { x: 90, width: 190 } as const;
