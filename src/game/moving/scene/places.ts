import type { Point, Rect } from '@/engine/geometry';

/** Where everything lies on the one ground on which people carry: the street, the flats above each other, and the stairs beside them. */

export const FLOORS = [1, 2, 3, 4, 5] as const;
export type Floor = (typeof FLOORS)[number];

/** The street; its middle is 0, 0. */
export const STREET = {
  size: { width: 1640, height: 640 },
  walls: { left: -760, right: 720, top: 6, bottom: -236 },
  door: { x: -380, y: 4 },
  bell: { x: -306, y: 92 },
  /** Where things are put down for the van. */
  put: { x: 32, y: -161, width: 280, height: 98 },
  truck: { x: 450, y: -60 },
  /** The bell is in sight from there. */
  begin: { x: -60, y: -120 },
} as const;

const APART = 2000;
const FLAT_HALF = 700;
export const FLAT = {
  size: { width: 1440, height: 640 },
  /** Above the middle: where the wall to the landing stands, how wide its door is, and how deep the landing. */
  wall: 60,
  door: 116,
  depth: 104,
  /** Where one comes in, and the two ways down. */
  enter: { x: 0, y: 22 },
  stairs: { x: 356, y: 84 },
  lift: { x: -330, y: 112 },
} as const;
export const flatAt = (floor: number): Point => ({ x: 0, y: APART * floor });
export const wallsOfFlat = (floor: number): { left: number; right: number; top: number; bottom: number } => {
  const { y } = flatAt(floor);
  return { left: -FLAT_HALF, right: FLAT_HALF, top: y + (floor === 1 ? FLAT.wall - 8 : FLAT.depth), bottom: y - 296 };
};

/** The stairwell: landings joined by flights, all in one direction, so that down is always to the right. */
export const WELL = { left: 6000, landing: 300, run: 370, rise: 210, above: 420, height: 940, exit: 560 } as const;
const STRETCH = WELL.landing + WELL.run;
/** Feet stand a little below the edge of a step. */
const TREAD = 7;

/** The left end of a landing, and the height of its floor. */
export const landingAt = (floor: number): Point => ({ x: WELL.left + (5 - floor) * STRETCH, y: WELL.rise * floor });
/** The height of the steps at that place. */
export function stepAt(x: number): number {
  const floor = Math.max(1, 5 - Math.floor((x - WELL.left) / STRETCH));
  const { x: left, y } = landingAt(floor);
  const onFlight = floor === 1 ? 0 : Math.max(0, x - left - WELL.landing);
  return y - (WELL.rise * onFlight) / WELL.run - TREAD;
}
/** From the highest landing in use to the way out. */
export const wellOf = (floor: number): Rect => {
  const [{ x, y }, { x: last, y: lowest }] = [landingAt(floor), landingAt(1)];
  return { x, y: lowest - 190, width: last + WELL.exit - x, height: y - lowest + 190 + 380 };
};
/** How far one can go there: to the wall above, and to the door below. */
export const endsOfWell = (floor: number): { left: number; right: number } => ({ left: landingAt(floor).x + 24, right: landingAt(1).x + 400 });
/** The door of a flat on its landing, and the way into the street. */
export const doorOfWell = (floor: number): Point => {
  const { x, y } = landingAt(floor);
  return { x: x + (floor === 1 ? 309 : 70), y };
};
