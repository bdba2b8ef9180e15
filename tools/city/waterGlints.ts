import { forCells, noise } from '#art/ground/TileCanvas';
import * as plan from '#content/city/plan';
import { boundsOf, overlaps, type Point, type Rect } from '@/engine/geometry';
import { isPointInPolygon } from '@/zvframework/tools/geometry';
import { placeBox } from './walkable';

/** Area of water that a glint needs. */
export const GLINT = { width: 180, height: 90 } as const;

/** Size of the cells. Each has one glint, if there is room for it. */
const CELL = [300, 200] as const;

const dry: Rect[] = [
  ...plan.crossWater,
  ...Object.values(plan.places)
    .flat()
    .map((place) => {
      const [x, y] = placeBox(place);
      return { x, y, width: place.width, height: place.height };
    }),
];

/** Returns the places where light plays on the water: away from the shores, and not at bridges or jetties. */
export function waterGlints(): Point[] {
  const found: Point[] = [];
  for (const outline of Object.values(plan.water)) {
    const shore = outline.map(([x, y]) => ({ x, y }));
    const { x, y, width, height } = boundsOf(shore);
    forCells([x, y, x + width, y + height], ...CELL, (left, top) => {
      const at = { x: Math.round(left + CELL[0] * noise(left, top, 1)), y: Math.round(top - CELL[1] * noise(left, top, 2)) };
      const box: Rect = { x: at.x - GLINT.width / 2, y: at.y - GLINT.height / 2, ...GLINT };
      const corners = [0, 1].flatMap((across) => [0, 1].map((up) => ({ x: box.x + across * box.width, y: box.y + up * box.height })));
      if (corners.every((corner) => isPointInPolygon(corner, shore)) && !dry.some((place) => overlaps(place, box))) found.push(at);
    });
  }
  return found;
}
