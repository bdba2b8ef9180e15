import type { Point } from '@/engine/geometry';

/** The store is seen from a little further away: so much of a unit is left on the screen. */
export const ZOOM = 0.7;
/** What is drawn for the screen lies in the store at this scale. */
export const DRAWN = 1 / ZOOM;
/** Points of the screen as units of the store. */
const units = (points: number): number => points * DRAWN;

export const RACKS = 6;
export const SHOPPERS = 10;
/** From one rack to the next, and where they stand. */
const PITCH = units(368);
export const FOOT = units(-34);
export const rackAt = (i: number): number => (i - (RACKS - 1) / 2) * PITCH;

/** Where feet can go. */
export const ROOM = { left: units(-1190), right: units(1190), top: units(-44), bottom: units(-264) } as const;
/** The boss waits here with a full trolley: in the middle, so that no rack stays empty for long. */
export const BOSS = { x: units(0), y: units(-220) } as const;

/** Places from the foot of a rack. People at odd ones look to the right, at even ones to the left. */
export const STANDS: readonly Point[] = [
  { x: units(-128), y: units(-18) },
  { x: units(128), y: units(-18) },
  { x: units(-62), y: units(-30) },
  { x: units(62), y: units(-30) },
  { x: units(0), y: units(-42) },
];
/** Before a rack: here one can take. */
export const TAKE_AREA = { width: PITCH, top: units(0), bottom: units(-116) } as const;

/** Round somebody on the floor: the best places first. */
export const WATCH_POSES: readonly { deltaX: number; deltaY: number }[] = [
  { deltaX: units(112), deltaY: units(14) },
  { deltaX: units(-112), deltaY: units(14) },
  { deltaX: units(66), deltaY: units(46) },
  { deltaX: units(-66), deltaY: units(46) },
  { deltaX: units(92), deltaY: units(-30) },
  { deltaX: units(-92), deltaY: units(-30) },
];

/** Figures are 262 high, and drawn larger than in town: their feet go slower for the same way. */
export const FIGURE = 0.62;
export const NEARER = 0.42;
