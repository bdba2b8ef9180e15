/*
 * Checks `WayGraph` on a plan with a loop of five crossings and a separate way between two others.
 * `way` turns a result into strings of names and positions, or null if nothing was found, so that
 * expectations compare by value.
 */
import { expect, it } from 'vitest';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { WayGraph } from './WayGraph';

// A search reads the platform's ticks, so this must come first.
usePlatform(new NodePlatform({ files: {} }));

const to = (...names: string[]) => names.map((name) => ({ name }));
/**
 * a — b — c
 * |       |
 * d ————— e     f (alone)
 */
const streets = () =>
  new WayGraph({
    a: { x: 0, y: 100, points: to('b', 'd') },
    b: { x: 100, y: 100, points: to('a', 'c') },
    c: { x: 200, y: 100, points: to('b', 'e') },
    d: { x: 0, y: 0, points: to('a', 'e') },
    e: { x: 200, y: 0, points: to('c', 'd') },
    f: { x: 900, y: 0, points: to('g') },
    g: { x: 900, y: 90, points: to('f') },
  });
const way = (graph: WayGraph, from: [number, number], end: [number, number]) => {
  const { bFind, path } = graph.findPath({ x: from[0], y: from[1] }, { x: end[0], y: end[1] });
  return bFind ? path.map(({ pName, point: { x, y } }) => `${pName} ${x},${y}`) : null;
};

// In the first case both sides are equally long: 20 + 100 + 180 by `a` and `d`, 80 + 100 + 100 +
// 20 by `b`, `c` and `e`. `d` enters the open list before `e`, which decides the tie.
it.each([
  { what: 'round the shorter side', from: [20, 110], end: [180, -9], path: ['fromP 20,100', 'a 0,100', 'd 0,0', 'endP 180,0'] },
  { what: 'along one way, against its direction', from: [150, 4], end: [30, -4], path: ['fromP 150,0', 'endP 30,0'] },
  { what: 'from beyond the ends of all ways', from: [-30, 130], end: [250, 150], path: ['a 0,100', 'b 100,100', 'c 200,100'] },
  { what: 'nowhere', from: [100, 90], end: [910, 40], path: null },
] as const)('the way leads $what', ({ from, end, path }) => {
  expect(way(streets(), [...from], [...end])).toEqual(path);
});

it("an earlier search doesn't change the result of a later one", () => {
  const graph = streets();
  const first = way(graph, [50, 101], [150, 1]);
  // This splices other places into the same graph, which the next search must drop again.
  way(graph, [60, 1], [150, 101]);
  expect(way(graph, [50, 101], [150, 1])).toEqual(first);
  expect(graph.findPath({ x: 0, y: 50 }, { x: 200, y: 50 }).path).toHaveLength(4);
});
