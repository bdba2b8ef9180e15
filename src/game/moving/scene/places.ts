import type { Point, Rect } from '@/engine/geometry';

/** Places on the stage: the street, the flats above each other, and the stairwell beside them. */

export const FLOORS = [1, 2, 3, 4, 5] as const;
export type Floor = (typeof FLOORS)[number];

/** The street; its middle is 0, 0. */
export const STREET = {
  size: { width: 1640, height: 640 },
  walls: { left: -760, right: 720, top: 6, bottom: -236 },
  door: { x: -380, y: 4 },
  bell: { x: -306, y: 92 },
  /** The area for pieces before the van. */
  put: { x: 32, y: -161, width: 280, height: 98 },
  truck: { x: 450, y: -60 },
  /** The player's first place, from which the bell is in sight. */
  begin: { x: -60, y: -120 },
} as const;

const APART = 2000;
const FLAT_HALF = 700;
export const FLAT = {
  size: { width: 1440, height: 640 },
  /** The wall to the landing, from the middle of the flat; the width of its door, and the depth of the landing. */
  wall: 60,
  door: 116,
  depth: 104,
  /** The entrance, and the places of stairs and lift. */
  enter: { x: 0, y: 22 },
  stairs: { x: 356, y: 84 },
  lift: { x: -330, y: 112 },
} as const;
export const flatAt = (floor: number): Point => ({ x: 0, y: APART * floor });
export const wallsOfFlat = (floor: number): { left: number; right: number; top: number; bottom: number } => {
  const { y } = flatAt(floor);
  return { left: -FLAT_HALF, right: FLAT_HALF, top: y + (floor === 1 ? FLAT.wall - 8 : FLAT.depth), bottom: y - 296 };
};

/** The stairwell: landings with flights between them. Down is always to the right. */
export const WELL = { left: 6000, landing: 300, run: 370, rise: 210, above: 420, height: 940, exit: 560 } as const;
const STRETCH = WELL.landing + WELL.run;
/** Depth of the feet below the edge of a step. */
const TREAD = 7;

/** The left end of a landing, and the height of its floor. */
export const landingAt = (floor: number): Point => ({ x: WELL.left + (5 - floor) * STRETCH, y: WELL.rise * floor });
/** Height of the steps at this place. */
export function stepAt(x: number): number {
  const floor = Math.max(1, 5 - Math.floor((x - WELL.left) / STRETCH));
  const { x: left, y } = landingAt(floor);
  const onFlight = floor === 1 ? 0 : Math.max(0, x - left - WELL.landing);
  return y - (WELL.rise * onFlight) / WELL.run - TREAD;
}
/** The area of the stairwell, from the family's landing to the exit. */
export const wellOf = (floor: number): Rect => {
  const [{ x, y }, { x: last, y: lowest }] = [landingAt(floor), landingAt(1)];
  return { x, y: lowest - 190, width: last + WELL.exit - x, height: y - lowest + 190 + 380 };
};
/** How far the player can walk: to the wall above, and to the exit below. */
export const endsOfWell = (floor: number): { left: number; right: number } => ({ left: landingAt(floor).x + 24, right: landingAt(1).x + 400 });
/** The door of a flat on its landing. On the first floor, the exit. */
export const doorOfWell = (floor: number): Point => {
  const { x, y } = landingAt(floor);
  return { x: x + (floor === 1 ? 309 : 70), y };
};
