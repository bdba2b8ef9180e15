/*
 * Checks two ways of working out the walkable ground against each other. The mesh of the whole
 * town is built once and shared, and each district gets triangles of its own, asked at points 37
 * units apart.
 */
import { expect, it } from 'vitest';
import { size } from '#content/city/plan';
import { type Box, layGround } from '@/world/nav/layGround';
import { PolygonGrid } from '@/world/nav/PolygonGrid';
import { Pretreatment } from './pretreat';
import { cutGround } from './walkable';

const town = new PolygonGrid(size.rootWidth, size.rootHeight, 250, layGround(cutGround()));

const districts: Record<string, Box> = {
  centre: [-1250, -480, 250, 560],
  river: [1900, -1100, 2700, 100],
  pier: [3300, -3100, 4000, -2500],
};

it.each(Object.keys(districts))("triangles and the town's own mesh agree about the ground: %s", (name) => {
  const district = districts[name]!;
  const [left, bottom, right, top] = district;
  const ground = new Pretreatment(district);
  // Collects every point of disagreement, so that a failure shows where they lie.
  const wrong: string[] = [];
  // These points avoid the edges, where either answer would be right.
  for (let x = left + 13.3; x < right; x += 37) {
    for (let y = bottom + 11.7; y < top; y += 37) {
      // A point without any polygon counts as not free, just as in `isWalkable`.
      const free = town.findPolygon({ x, y })?.bObstacle === false;
      if (ground.isWalkable({ x, y }) !== free) wrong.push(`${Math.round(x)},${Math.round(y)}`);
    }
  }
  expect(wrong).toEqual([]);
});
