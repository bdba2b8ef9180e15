// Mud after the flood: heaps before the doors of houses, and between them enough along the streets that the next heap is always in sight.

import { roads } from './ground';
import { people } from './people';
import { places } from './places';
import { points } from './points';
import { sludge } from './smallThings';
import type { Place, Pt } from './things';

export interface Mud {
  type: number;
  x: number;
  y: number;
  /** Buildings to rebuild for which this heap counts. While one of them isn't done, the mud comes back. */
  houses: readonly number[];
}

/**
 * Map units. `HEAP_DISTANCE`: between two heaps. `DOOR_DISTANCE`: from a heap before a door, which stays away once the house is rebuilt.
 * `HOUSE_RANGE`: from a street to the next damaged house.
 */
const [HEAP_DISTANCE, DOOR_DISTANCE, HOUSE_RANGE] = [280, 150, 800] as const;
/** Map units from the edge of the road to the middle of a heap: before houses, and on narrow pavements. */
const [BEFORE_HOUSES, BESIDE] = [40, 14] as const;
/** Smallest distance of a heap in map units: from a standing person, from the stop before a door, and from another road. */
const [CLEAR, ASIDE, CROSSING] = [130, 60, 10] as const;
/** Map units between two points of a street that are tried. */
const TRIED_EVERY = 30;
const TYPES = 5;
/** Seconds until washed mud comes back. A shift takes as long, so the next one begins with fresh mud. */
export const MUD_BACK = 120;

/** Buildings up to this number, in the centre, are rebuilt first. */
const CENTRE = 12;
const damaged = Object.values(places)
  .flat()
  .filter((place): place is Place & { rebuild: number } => place.rebuild !== undefined);
/** Buildings that are rebuilt later. The mud along the streets counts for them in turn, so that every street has some until the end. */
const late = damaged.flatMap(({ rebuild }) => (rebuild > CENTRE ? rebuild : [])).sort((a, b) => a - b);
const standing = Object.values(people).flat();
const far = (x: number, y: number, [x2, y2]: Pt): number => Math.hypot(x - x2, y - y2);
const isOnRoad = (x: number, y: number): boolean =>
  roads.some(({ from, to, width }) => {
    const half = width / 2 + CROSSING;
    return x > from[0] - half && x < to[0] + half && y > from[1] - half && y < to[1] + half;
  });

/** Heaps in a row that also count for the same building of the centre, because at first only those can be rebuilt. */
const HEAPS_PER_HOUSE = 6;

function alongStreets(): Mud[] {
  const found: Mud[] = [];
  for (const { from, to, width } of roads) {
    const bAcross = from[1] === to[1];
    const length = bAcross ? to[0] - from[0] : to[1] - from[1];
    for (let along = 0; along <= length; along += TRIED_EVERY) {
      // Trees hide the south side of a street. Along streets to the north both sides are visible.
      const side = bAcross || found.length % 2 === 0 ? 1 : -1;
      const [x, y] = bAcross ? [from[0] + along, from[1] + width / 2 + BEFORE_HOUSES] : [from[0] + side * (width / 2 + BESIDE), from[1] + along];
      if (isOnRoad(x, y) || !damaged.some((house) => far(x, y, [house.x, house.y]) < HOUSE_RANGE)) continue;
      if (standing.some((one) => far(x, y, [one.x, one.y]) < CLEAR)) continue;
      if (sludge.some(([, x2, y2]) => far(x, y, [x2, y2]) < DOOR_DISTANCE) || found.some((other) => far(x, y, [other.x, other.y]) < HEAP_DISTANCE))
        continue;
      found.push({
        type: 1 + (found.length % TYPES),
        x,
        y,
        houses: [1 + (Math.floor(found.length / HEAPS_PER_HOUSE) % CENTRE), late[found.length % late.length]!],
      });
    }
  }
  return found;
}
/** Moves a heap aside if it lies where people stop before a door. */
function besideDoor(heap: Mud): Mud {
  const door = Object.values(points.doors!).find((stop) => far(heap.x, heap.y, stop) < ASIDE);
  return door ? { ...heap, x: door[0] + (heap.x < door[0] ? -ASIDE : ASIDE) } : heap;
}
/** Ids count from 1. */
export const mud: readonly Mud[] = [...sludge.map(([type, x, y, house]) => ({ type, x, y, houses: [house] })), ...alongStreets().map(besideDoor)];
