/*
 * Checks the navigation mesh from its construction to the finished way. Polygons come from
 * hand-made rooms, from a mesh file, from outlines given to `MeshBuilder` or from rectangles given
 * to `layGround`. The rooms are searched directly with `MeshPathAStar`, the built meshes through
 * `PolygonGrid`. Expected values are exact where the geometry allows just one answer, and limits
 * elsewhere.
 */
import { expect, it, vi } from 'vitest';
import type { Point } from '@/engine/geometry';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { type Box, layGround } from './layGround';
import { MeshBuilder } from './MeshBuilder';
import { MeshPathAStar } from './MeshPathAStar';
import { MeshPolygon } from './MeshPolygon';
import { MeshTriangle } from './MeshTriangle';
import { writeMesh } from './meshFile';
import { PolygonGrid } from './PolygonGrid';

usePlatform(new NodePlatform({ files: {} }));

/** Rooms in a row, each as [left, right, bottom, top]. Neighbours share the points of their door. */
function rooms(...boxes: [number, number, number, number][]): MeshPolygon[] {
  const points = new Map<string, Point>();
  // Equal coordinates give the same object, so two rooms hold identical door points and not mere
  // copies.
  const at = (x: number, y: number): Point => points.get(`${x},${y}`) ?? points.set(`${x},${y}`, { x, y }).get(`${x},${y}`)!;
  const polygons = boxes.map(([left, right, bottom, top], i) => {
    // A door is the overlap of two sides. Ends that are already corners of this room are dropped,
    // or the ring would hold them twice: for rooms from 0 to 90 and from 10 to 100, the first adds
    // only 10 and the second only 90.
    const door = (other: (typeof boxes)[number] | undefined, x: number) =>
      other ? [Math.max(bottom, other[2]), Math.min(top, other[3])].filter((y) => y > bottom && y < top).map((y) => at(x, y)) : [];
    // Counterclockwise from the lower left corner. The left side runs downwards, hence the
    // reversed door.
    const ring = [
      at(left, bottom),
      at(right, bottom),
      ...door(boxes[i + 1], right),
      at(right, top),
      at(left, top),
      ...door(boxes[i - 1], left).reverse(),
    ];
    const polygon = new MeshPolygon();
    polygon.points = ring;
    polygon.triangles = [new MeshTriangle(ring[0]!, ring[1]!, at(right, top)), new MeshTriangle(ring[0]!, at(right, top), at(left, top))];
    polygon.autoCalc();
    return polygon;
  });
  for (const polygon of polygons) for (const other of polygons) polygon.addNeighbour(other);
  return polygons;
}

const route = (polygons: MeshPolygon[], from: Point, to: Point): [number, number][] => {
  const { bFind, path } = MeshPathAStar.findPath(polygons[0]!, polygons.at(-1)!);
  return bFind ? MeshPathAStar.smoothPath(from, to, path).map(({ x, y }) => [x, y]) : [];
};

// Half of the door is 100, 30 and 20 units. So the bend keeps 50 from the corner in the wide door,
// takes the middle of the next, and lies 5 beyond the middle in the narrowest, at 125 between 100
// and 140.
it.each([
  { width: 200, away: 50 },
  { width: 60, away: 30 },
  { width: 40, away: 25 },
])('a way bends $away units from the corner of a door that is $width wide', ({ width, away }) => {
  const polygons = rooms([0, 100, 100, 100 + width], [100, 200, -500, 500]);
  const middle = 100 + width / 2;
  expect(route(polygons, { x: 0, y: middle }, { x: 150, y: -400 })).toEqual([
    [0, middle],
    [100, 100 + away],
    [150, -400],
  ]);
});

it('a way is straight if that is possible, and no way ends in a wall', () => {
  // The doors reach from 10 to 90 and from 10 to 80. The straight line passes them at about 46.7
  // and 43.3, so no bend is needed.
  const polygons = rooms([0, 100, 0, 90], [100, 200, 10, 100], [200, 300, 0, 80]);
  const way = [
    [5, 50],
    [295, 40],
  ];
  expect(route(polygons, { x: 5, y: 50 }, { x: 295, y: 40 })).toEqual(way);
  // The same from a file, in which each polygon is listed among its own neighbours.
  const file = writeMesh(polygons);
  expect(file.allPolygonDatas!.map(({ neighbours }) => neighbours)).toEqual([
    [0, 1],
    [0, 1, 2],
    [1, 2],
  ]);
  // The detour through JSON leaves plain data without any object of the first mesh, so the links
  // must be rebuilt from the indexes alone.
  const { allPolygons } = MeshPathAStar.reBuild(JSON.parse(JSON.stringify(file)));
  expect(route(allPolygons, { x: 5, y: 50 }, { x: 295, y: 40 })).toEqual(way);
  const error = vi.spyOn(console, 'log').mockImplementation(() => {});
  allPolygons[2]!.bObstacle = true;
  expect(route(allPolygons, { x: 5, y: 50 }, { x: 295, y: 40 })).toEqual([]);
  expect(error).toHaveBeenCalledWith('终点在障碍物上!');
  error.mockRestore();
});

const box = (left: number, bottom: number, right: number, top: number): Point[] => [
  { x: left, y: bottom },
  { x: right, y: bottom },
  { x: right, y: top },
  { x: left, y: top },
];

it('a mesh from outlines covers all ground once, and its ways lead round walls', () => {
  const walls = [box(-20, -250, 20, 250), box(200, -40, 330, 60)];
  const builder = new MeshBuilder(1000, 600, 200, walls);
  // Spreading runs the triangulation to its end, before the triangles are joined to polygons.
  const passes = [...builder.trianglation()].length;
  expect(passes).toBeGreaterThan(0);
  builder.toConvexPolygon();
  const area = (bObstacle: boolean) =>
    builder.polygons
      .filter((polygon) => polygon.bObstacle === bObstacle)
      .flatMap(({ triangles }) => triangles)
      .reduce((sum, { arena = 0 }) => sum + arena, 0);
  // The walls take 20,000 + 13,000 = 33,000, which leaves 567,000 of 600,000. A gap would lower a
  // sum, and ground covered twice would raise it.
  expect(area(true)).toBeCloseTo(40 * 500 + 130 * 100, 3);
  expect(area(false)).toBeCloseTo(1000 * 600 - 40 * 500 - 130 * 100, 3);

  const grid = new PolygonGrid(1000, 600, 100, builder.polygons);
  expect(grid.findPolygon({ x: 0, y: 0 })?.bObstacle).toBe(true);
  expect(grid.findPolygon({ x: 700, y: 0 })).toBeUndefined();
  const way = grid.findPath({ x: -100, y: 0 }, { x: 100, y: 0 });
  expect(way.length).toBeGreaterThan(2);
  // The wall between both points ends at y −250 and 250, so a way round it must reach at least
  // that far.
  expect(way.some(({ y }) => Math.abs(y) >= 250)).toBe(true);
});

it('a way takes the nearer lane between two long streets', () => {
  const streets: Box[] = [
    [0, 0, 2000, 100],
    [0, 300, 2000, 400],
  ];
  const lanes: Box[] = [
    [200, 100, 260, 300],
    [1000, 100, 1060, 300],
  ];
  // `layGround` cuts each street into twelve tiles of 160 and one of 80. As single polygons, the
  // streets would have their middles at x 1000, wherever the walker stands.
  const grid = new PolygonGrid(5000, 5000, 500, layGround({ free: [...streets, ...lanes], blocked: [] }));
  for (const [from, lane] of [
    [100, 230],
    [1300, 1030],
  ] as const) {
    const way = grid.findPath({ x: from, y: 50 }, { x: from, y: 350 });
    expect(way.length).toBeGreaterThan(2);
    // Start and end lie in the streets. Each point between them must be within the lane, which
    // reaches 30 to both sides of its middle.
    for (const { x } of way.slice(1, -1)) expect(Math.abs(x - lane)).toBeLessThanOrEqual(30);
  }
});

it('the triangulation also comes to an end if houses overlap', () => {
  // The outlines cross at places where neither has a corner, such as (10, 10).
  const builder = new MeshBuilder(400, 400, 200, [box(-100, -10, 100, 10), box(-17, -100, 10, 103)]);
  expect([...builder.trianglation()].length).toBeLessThan(20);
  builder.toConvexPolygon();
  const grid = new PolygonGrid(400, 400, 100, builder.polygons);
  // In both houses, in the upright one only, in the flat one only, and in neither.
  expect(
    [
      [0, 0],
      [0, 99],
      [90, 5],
      [50, 50],
    ].map(([x = 0, y = 0]) => grid.findPolygon({ x, y })?.bObstacle),
  ).toEqual([true, true, true, false]);
});
