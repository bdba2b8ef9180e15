/*
 * Checks `onPavement` with ways written as text, on one crossing of two roads whose pavements lie
 * 78 from the middle.
 */
import { expect, it } from 'vitest';
import type { Point } from '@/engine/geometry';
import { onPavement } from './pavement';

const joins = (...names: string[]) => names.map((name) => ({ name }));
/** Two roads that cross in the middle. */
const crossings = {
  west: { x: -1000, y: 0, points: joins('middle') },
  east: { x: 1000, y: 0, points: joins('middle') },
  north: { x: 0, y: 1000, points: joins('middle') },
  south: { x: 0, y: -1000, points: joins('middle') },
  middle: { x: 0, y: 0, points: joins('west', 'east', 'north', 'south') },
};
const points = (way: string): Point[] =>
  way.split(' ').map((point) => {
    const [x = 0, y = 0] = point.split(',').map(Number);
    return { x, y };
  });

// Round the corner, the walker steps onto the first road at x −488 and leaves it at −332. Its
// zebras at −78 and 78 are outside that stretch, so the nearer one is clamped to −332 and the road
// is crossed there. The door opposite is just 10 further along, less than `CROSSES`, so that way
// stays straight.
it.each([
  ['along one side, and over the zebra crossings of the other road', '-600,90 600,90', '-600,90 -78,90 78,90 600,90'],
  ['from the middle of the road to its side first', '-600,10 -200,10', '-600,10 -600,78 -200,78 -200,10'],
  ['from side to side at a zebra crossing', '-600,-78 600,78', '-600,-78 -78,-78 -78,78 78,78 600,78'],
  ['straight over the road to the door opposite', '-500,-100 -490,100', '-500,-100 -499,-78 -491,78 -490,100'],
  ['round the corner', '-500,90 90,-500', '-500,90 -488,78 -332,78 -332,-78 -78,-332 78,-332 78,-488 90,-500'],
  ['as it likes off the roads', '-500,500 -90,100 -400,900', '-500,500 -90,100 -400,900'],
  ['nowhere', '0,0', '0,0'],
])('a way leads %s', (_, way, expected) => {
  // Adding 0 turns −0 into 0, which `toEqual` tells apart.
  const found = onPavement(points(way), crossings).map(({ x, y }) => ({ x: Math.round(x) + 0, y: Math.round(y) + 0 }));
  expect(found).toEqual(points(expected));
});
