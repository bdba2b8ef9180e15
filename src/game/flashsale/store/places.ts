import type { Point } from '@/engine/geometry';

/** Zoom of the camera, which looks at the store from a little further away. */
export const ZOOM = 0.7;
/** Scale for pictures that are drawn in design units, so that they look as large as elsewhere. */
export const DRAWN = 1 / ZOOM;
/** Converts design units into units of the store. */
const units = (points: number): number => points * DRAWN;

export const RACKS = 6;
export const SHOPPERS = 10;
/** `PITCH`: distance from one rack to the next. `FOOT`: y of the racks. */
const PITCH = units(368);
export const FOOT = units(-34);
export const rackAt = (i: number): number => (i - (RACKS - 1) / 2) * PITCH;

/** Area in which people can walk. */
export const ROOM = { left: units(-1190), right: units(1190), top: units(-44), bottom: units(-264) } as const;
/** Where the boss waits: in the middle, so that no rack stays empty for long. */
export const BOSS = { x: units(0), y: units(-220) } as const;

/** Places for shoppers, measured from the foot of a rack. Counted from 1, shoppers at odd places look to the right, at even places to the left. */
export const STANDS: readonly Point[] = [
  { x: units(-128), y: units(-18) },
  { x: units(128), y: units(-18) },
  { x: units(-62), y: units(-30) },
  { x: units(62), y: units(-30) },
  { x: units(0), y: units(-42) },
];
/** Area before a rack from which the player can take goods. */
export const TAKE_AREA = { width: PITCH, top: units(0), bottom: units(-116) } as const;

/** Places for shoppers who watch somebody on the floor, measured from that person, the best ones first. */
export const WATCH_POSES: readonly { deltaX: number; deltaY: number }[] = [
  { deltaX: units(112), deltaY: units(14) },
  { deltaX: units(-112), deltaY: units(14) },
  { deltaX: units(66), deltaY: units(46) },
  { deltaX: units(-66), deltaY: units(46) },
  { deltaX: units(92), deltaY: units(-30) },
  { deltaX: units(-92), deltaY: units(-30) },
];

/** `FIGURE`: scale of figures, which are drawn larger than in town. `NEARER`: slows their legs down accordingly. */
export const FIGURE = 0.62;
export const NEARER = 0.42;
