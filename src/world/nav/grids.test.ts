/*
 * Checks both grid searches and the blocking of cells on small maps drawn as text. Rows of signs
 * become cells, a search runs between two of them, and the places in its `path` are compared.
 * `PathAStar.bUseCached` outlives a test, so the one that turns it on turns it off again.
 */
import { expect, it } from 'vitest';
import { Node } from '@/engine/node';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { PathAStar } from './PathAStar';
import { PathGrid, PathGridType } from './PathGrid';
import { SEAStar } from './SEAStar';
import { SEGrid, SEGridType } from './SEGrid';

usePlatform(new NodePlatform({ files: {} }));

/** A yard in which '#' is a wall. */
const yard = (...rows: string[]): PathGrid[][] =>
  rows.map((line, row) =>
    [...line].map((sign, col) => Object.assign(new PathGrid(), { row, col, type: sign === '#' ? PathGridType.obstacle : PathGridType.normal })),
  );
/**
 * `pos.x` counts the rows and `pos.y` the signs in a row: `grids[1][2]` lies at x 1, y 2.
 */
const small = (...rows: string[]): SEGrid[][] =>
  rows.map((line, x) => [...line].map((sign, y) => Object.assign(new SEGrid(), { pos: { x, y }, type: sign === '#' ? SEGridType.obstacle : 0 })));

it('a way contains only the cells where it turns', () => {
  const grids = yard('.....', '.....', '####.', '.....', '.....');
  const at = (row: number, col: number) => grids[row]![col]!;
  const places = ({ path }: { path: PathGrid[] }) => path.map(({ row, col }) => [row, col]);
  expect(places(PathAStar.findPath('yard', grids, at(0, 0), at(0, 4)))).toEqual([
    [0, 0],
    [0, 4],
  ]);
  const round = places(PathAStar.findPath('yard', grids, at(0, 0), at(4, 0)));
  // Column 4 is the one gap in the wall of row 2, so the way has to pass it. Its other turns are
  // left open.
  expect(round).toContainEqual([2, 4]);
  const corner = yard('#.', '..');
  // A step across a corner is allowed with a wall on one side of it. A detour over [1, 1] would
  // add a third place.
  expect(places(PathAStar.findPath('corner', corner, corner[1]![0]!, corner[0]![1]!))).toEqual([
    [1, 0],
    [0, 1],
  ]);
  expect(PathAStar.findPath('yard', grids, at(0, 0), at(2, 1)).bFind).toBe(false);
  // The only way leads outside the allowed range.
  expect(PathAStar.findPath('yard', grids, at(0, 0), at(4, 0), { x: 0, y: 0, width: 4, height: 3 }).bFind).toBe(false);
});

it('a stored way is returned only on request, and until it is cleared', () => {
  const grids = yard('...');
  const [start, , end] = grids[0] as [PathGrid, PathGrid, PathGrid];
  const first = PathAStar.findPath('lane', grids, start, end);
  expect(PathAStar.findPath('lane', grids, start, end)).not.toBe(first);
  PathAStar.bUseCached = true;
  // `toBe` compares identity: the second search, made without the flag, must not have replaced the
  // stored result.
  expect(PathAStar.findPath('lane', grids, start, end)).toBe(first);
  PathAStar.clearCache('lane');
  expect(PathAStar.findPath('lane', grids, start, end)).not.toBe(first);
  PathAStar.bUseCached = false;
});

it('a cell stays blocked until the last node has left it', () => {
  const cell = new PathGrid();
  const [one, two] = [new Node(), new Node()];
  cell.addEffectNodes(one);
  cell.addEffectNodes(two);
  cell.removeEffectNodes(one);
  expect(cell.type).toBe(PathGridType.obstacle);
  cell.removeEffectNodes(two);
  expect(cell.type).toBe(PathGridType.normal);
});

it('finds every cell of a short way, and no way that is too long', () => {
  const grids = small('..#', '.#.', '...');
  const found = SEAStar.findPath(grids, grids[0]![0]!, grids[2]![2]!);
  // Going round by [1, 0] and [2, 1] costs the same by `stepCost`, 10 + 14 + 10 = 34, so this also
  // fixes which of two equal ways is taken.
  expect(found.path.map(({ pos }) => [pos.x, pos.y])).toEqual([
    [0, 0],
    [0, 1],
    [1, 2],
    [2, 2],
  ]);
  expect(SEAStar.findPath(grids, grids[0]![0]!, grids[1]![1]!).bFind).toBe(false);
  const far = Object.assign(new SEGrid(), { pos: { x: 20_000, y: 0 } });
  expect(SEAStar.findPath(grids, grids[0]![0]!, far)).toEqual({ bFind: false, path: [] });
});
