import { overlaps, type Point, type Rect } from '@/engine/geometry';
import { random } from '@/zvframework/tools/random';
import type { Furniture } from './Furniture';

type Size = Pick<Rect, 'width' | 'height'>;

/** The part of a person that a tap finds: width to either side, and height. */
export const BODY = { side: 34, height: 110 } as const;
/** Distance of feet from walls and furniture. */
const MARGIN = 16;
/** Distance between two people at which neither hides the other's face. */
const PERSON_DISTANCE = 2 * BODY.side;
/** Bonus for a place that can be reached without walking over a table. It counts more than any distance to other people. */
const CLEAR_WAY_VALUE = 1000;
/** Number of random places that are tried. */
const MAX_TRIES = 30;

/** Distance in front of a bed within which a person would hide the sleeper, or seem to sit on the edge. */
const BEDSIDE = 70;
/** Whether a person can stand here: not in a table, on a bed or in front of one. */
function isFree({ x, y }: Point, furniture: readonly Furniture[]): boolean {
  const feet = { x: x - MARGIN, y: y - 4, width: 2 * MARGIN, height: 12 };
  const kept = ({ box, bBed }: Furniture) => (bBed ? { ...box, y: box.y - BEDSIDE, height: box.height + BEDSIDE } : box);
  return !furniture.some((piece) => !piece.row.bCarpet && overlaps(kept(piece), feet));
}
/** Distance to the nearest other person. Between a person in front and one behind it counts less, because the one in front hides the other's face. */
const roomAround = ({ x, y }: Point, others: readonly Point[]): number =>
  Math.min(...others.map((one) => Math.max(Math.abs(one.x - x), (Math.abs(one.y - y) * PERSON_DISTANCE) / BODY.height)));

/** Distance between two places that are tried. */
const STEP = 20;
/** Returns the area that both rectangles cover. */
function shared(a: Rect, b: Rect): number {
  const width = Math.min(a.x + a.width, b.x + b.width) - Math.max(a.x, b.x);
  const height = Math.min(a.y + a.height, b.y + b.height) - Math.max(a.y, b.y);
  return width > 0 && height > 0 ? width * height : 0;
}
/** Finds the nearest free floor of this size. If there is none, returns the place with the least furniture on it. */
export function findPlace(rooms: readonly Rect[], { width, height }: Size, taken: readonly Rect[], near: Point): Rect | undefined {
  let best: { place: Rect; covered: number; far: number } | undefined;
  for (const room of rooms)
    for (let x = room.x; x <= room.x + room.width - width; x += STEP)
      for (let y = room.y; y <= room.y + room.height - height; y += STEP) {
        const place = { x, y, width, height };
        const covered = taken.reduce((sum, box) => sum + shared(box, place), 0);
        const far = Math.hypot(x + width / 2 - near.x, y + height / 2 - near.y);
        if (!best || covered < best.covered || (covered === best.covered && far < best.far)) best = { place, covered, far };
      }
  return best?.place;
}

/** Returns the best of several random places in a room. */
export function findFreeFloor(
  { x, y, width, height }: Rect,
  furniture: readonly Furniture[],
  others: readonly Point[],
  isWayClear: (place: Point) => boolean,
): Point {
  const draw = () => ({ x: random(x + MARGIN, x + width - MARGIN), y: random(y + MARGIN, y + height - MARGIN) });
  let best = draw();
  let most = -1;
  for (let looks = 0; looks < MAX_TRIES && most < CLEAR_WAY_VALUE + PERSON_DISTANCE; looks++) {
    const place = draw();
    if (!isFree(place, furniture)) continue;
    const worth = (isWayClear(place) ? CLEAR_WAY_VALUE : 0) + Math.min(PERSON_DISTANCE, roomAround(place, others));
    if (worth > most) {
      best = place;
      most = worth;
    }
  }
  return best;
}
