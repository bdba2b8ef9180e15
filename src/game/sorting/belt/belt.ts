import type { Point } from '@/engine/geometry';

// The belts lie in the belt layer, whose origin is the middle of the screen. Lanes count from 1 at the top, doors from 1 to 3 at the left and
// from 4 to 6 at the right. Parcels that run to the right have the number of their lane as index, those that run to the left that number plus 3.

export const LANES = [1, 2, 3] as const;
export const EXITS = [1, 2, 3, 4, 5, 6] as const;
const LANE_Y = [128, 4, -120] as const;
/** Distance of the doors from the middle of the hall. */
export const DOOR = 458;
/** Distance from the middle at which parcels appear, half outside the door. */
const STEP = 384;

export const laneOf = (index: number): number => (index > 3 ? index - 3 : index);
export const laneY = (lane: number): number => LANE_Y[lane - 1]!;
export const nearestLane = (y: number): number => LANES.reduce((best, lane) => (Math.abs(laneY(lane) - y) < Math.abs(laneY(best) - y) ? lane : best));

const at = (exit: number, x: number): Point => ({ x: exit > 3 ? x : -x, y: laneY(laneOf(exit)) });
export const doorAt = (exit: number): Point => at(exit, DOOR);
export const stepAt = (exit: number): Point => at(exit, STEP);
/** Whether a parcel is behind a door, where it can't be seen. */
export const isOutside = (x: number): boolean => Math.abs(x) > DOOR + 6;
