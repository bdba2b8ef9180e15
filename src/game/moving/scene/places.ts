import type { Point, Rect } from '@/engine/geometry';

/** The floors of a house. Flats lie above each other on the stage, and the stairwell beside them. */

export const FLOORS = [1, 2, 3, 4, 5] as const;
export type Floor = (typeof FLOORS)[number];

/** The street. Its middle is at 0, 0. */
export const STREET = {
  size: { width: 1640, height: 640 },
  walls: { left: -760, right: 720, top: 6, bottom: -236 },
  door: { x: -380, y: 4 },
  bell: { x: -306, y: 92 },
  /** The area for pieces, in front of the van. */
  put: { x: 32, y: -161, width: 280, height: 98 },
  truck: { x: 450, y: -60 },
  /** The player's place at the beginning, with the doorbell in sight. */
  begin: { x: -60, y: -120 },
} as const;

const APART = 2000;
const FLAT_HALF = 700;
export const FLAT = {
  size: { width: 1440, height: 640 },
  /**
   * `wall`: distance from the middle of the flat to the wall in front of the landing. `door`: width of the door in this wall. `depth`: depth of the
   * landing.
   */
  wall: 60,
  door: 116,
  depth: 104,
  /** The entrance, the stairs and the lift. */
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
/** Design units that feet are drawn below the edge of a step. */
const TREAD = 7;

/** Returns the left end of a landing, and the height of its floor. */
export const landingAt = (floor: number): Point => ({ x: WELL.left + (5 - floor) * STRETCH, y: WELL.rise * floor });
/** Returns the height of the stairs at this place. */
export function stepAt(x: number): number {
  const floor = Math.max(1, 5 - Math.floor((x - WELL.left) / STRETCH));
  const { x: left, y } = landingAt(floor);
  const onFlight = floor === 1 ? 0 : Math.max(0, x - left - WELL.landing);
  return y - (WELL.rise * onFlight) / WELL.run - TREAD;
}
/** Returns the area of the stairwell, from the family's landing to the exit. */
export const wellOf = (floor: number): Rect => {
  const [{ x, y }, { x: last, y: lowest }] = [landingAt(floor), landingAt(1)];
  return { x, y: lowest - 190, width: last + WELL.exit - x, height: y - lowest + 190 + 380 };
};
/** Returns how far the player can walk in the stairwell: to the wall at the top, and to the exit at the bottom. */
export const endsOfWell = (floor: number): { left: number; right: number } => ({ left: landingAt(floor).x + 24, right: landingAt(1).x + 400 });
/** Returns the place of the flat's door on its landing; on the first floor, that of the exit. */
export const doorOfWell = (floor: number): Point => {
  const { x, y } = landingAt(floor);
  return { x: x + (floor === 1 ? 309 : 70), y };
};
