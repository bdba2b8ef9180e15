import { area, flat } from '@/kit/words';

/** Colours of the racks: the steel, and the light on it. */
const STEEL = 0x5b6c9c;
const LIGHT = 0x7f8fbb;

/** Draws boards at these heights, on which items stand. */
export const boards = (width: number, heights: readonly number[]) =>
  area(
    { width, height: 0, x: 0, y: 0 },
    heights.flatMap((y) => [flat(STEEL, { width, height: 12, x: 0, y: y - 3 }), flat(LIGHT, { width, height: 4, x: 0, y: y + 1 })]),
  );
export const posts = (height: number, places: readonly number[], y: number) =>
  area(
    { width: 0, height, x: 0, y },
    places.flatMap((x) => [flat(STEEL, { width: 14, height, x, y: 0 }), flat(LIGHT, { width: 4, height, x: x - 3, y: 0 })]),
  );
