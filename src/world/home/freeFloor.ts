import { overlaps, type Point, type Rect } from '@/engine/geometry';
import { random } from '@/zvframework/tools/random';
import type { Furniture } from './Furniture';

type Size = Pick<Rect, 'width' | 'height'>;

/** The part of a person that a finger finds. */
export const BODY = { side: 34, height: 110 } as const;
/** Feet keep off the walls, and off what stands there. */
const MARGIN = 16;
/** Between two faces. */
const APART = 2 * BODY.side;
/** What it is worth to get there without walking over a table. */
const WAY = 1000;
/** How often somebody looks round for a free place to go to. */
const LOOKS = 30;

/** Whoever stands so near before a bed hides who lies in it, or sits on its edge. */
const BEDSIDE = 70;
/** Nobody stands in a table, on a bed, or before one. */
function isFree({ x, y }: Point, furniture: readonly Furniture[]): boolean {
  const feet = { x: x - MARGIN, y: y - 4, width: 2 * MARGIN, height: 12 };
  const kept = ({ box, bBed }: Furniture) => (bBed ? { ...box, y: box.y - BEDSIDE, height: box.height + BEDSIDE } : box);
  return !furniture.some((piece) => !piece.row.bCarpet && overlaps(kept(piece), feet));
}
/** How far the next one stands; behind somebody it takes more, or he hides one's face. */
const roomAround = ({ x, y }: Point, others: readonly Point[]): number =>
  Math.min(...others.map((one) => Math.max(Math.abs(one.x - x), (Math.abs(one.y - y) * APART) / BODY.height)));

/** Between two places that are looked at. */
const STEP = 20;
/** How much of each other two things cover. */
function shared(a: Rect, b: Rect): number {
  const width = Math.min(a.x + a.width, b.x + b.width) - Math.max(a.x, b.x);
  const height = Math.min(a.y + a.height, b.y + b.height) - Math.max(a.y, b.y);
  return width > 0 && height > 0 ? width * height : 0;
}
/** The nearest piece of floor of that size on which nothing stands; where all is crammed, the one on which least does. */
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

/** Where somebody goes in a room: the best place of those at which he has looked. */
export function findFreeFloor(
  { x, y, width, height }: Rect,
  furniture: readonly Furniture[],
  others: readonly Point[],
  isWayClear: (place: Point) => boolean,
): Point {
  const draw = () => ({ x: random(x + MARGIN, x + width - MARGIN), y: random(y + MARGIN, y + height - MARGIN) });
  let best = draw();
  let most = -1;
  for (let looks = 0; looks < LOOKS && most < WAY + APART; looks++) {
    const place = draw();
    if (!isFree(place, furniture)) continue;
    const worth = (isWayClear(place) ? WAY : 0) + Math.min(APART, roomAround(place, others));
    if (worth > most) {
      best = place;
      most = worth;
    }
  }
  return best;
}
