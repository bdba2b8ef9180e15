import type { Point } from '@/engine/geometry';
import { platform } from '@/engine/platform/platform';
import { clamp } from '@/zvframework/tools/data';
import { pDistance } from '@/zvframework/tools/geometry';
import { Funnel, isLeft, isRight, type Room, sharedEdge } from './Funnel';
import { MeshEdge } from './MeshEdge';
import { MeshPolygon } from './MeshPolygon';
import { MeshTriangle } from './MeshTriangle';
import type { MeshFile } from './meshFile';
import { OpenList } from './OpenList';

/** Walkers have shoulders. */
const SHOULDERS: Room = { least: 25, most: 50 };
/** Bends right at the corners, for where it is narrow: such a route never leaves the polygons of its chain. */
export const TIGHT: Room = { least: 0, most: 0 };

/** Where the shortest way between two points goes through a door. */
function through({ START, END }: MeshEdge, from: Point, to: Point): Point {
  const width = pDistance(START, END) || 1;
  const [x, y] = [(END.x - START.x) / width, (END.y - START.y) / width];
  const along = (point: Point) => (point.x - START.x) * x + (point.y - START.y) * y;
  const off = (point: Point) => Math.abs((point.x - START.x) * y - (point.y - START.y) * x);
  const part = off(from) / (off(from) + off(to) || 1);
  const at = clamp(along(from) + part * (along(to) - along(from)), 0, width);
  return { x: START.x + x * at, y: START.y + y * at };
}

/** Finds ways over the navigation mesh: first from polygon to polygon, then pulled tight through the sides that they share. */
export class MeshPathAStar {
  static openList = new OpenList();
  static closeList = new Set<MeshPolygon>();
  static start: MeshPolygon;
  static end: MeshPolygon;
  private static goal: Point;

  static reBuild({ allPointDatas, allEdgeDatas, allTriangleDatas, allPolygonDatas = [] }: MeshFile) {
    const allPoints = allPointDatas.map(({ x, y }): Point => ({ x, y }));
    const allEdges = allEdgeDatas.map(({ START, END }) => new MeshEdge(allPoints[START]!, allPoints[END]!));
    const allTriangles = allTriangleDatas.map(
      ({ pointA, pointB, pointC, edge1, edge2, edge3, bObstacle, centerOfGravity }) =>
        new MeshTriangle(
          allPoints[pointA]!,
          allPoints[pointB]!,
          allPoints[pointC]!,
          allEdges[edge1] ?? null,
          allEdges[edge2] ?? null,
          allEdges[edge3] ?? null,
          bObstacle,
          { ...centerOfGravity },
        ),
    );
    for (const [i, { LEFT_TRI, RIGHT_TRI }] of allEdgeDatas.entries()) {
      allEdges[i]!.LEFT_TRI = allTriangles[LEFT_TRI] ?? null;
      allEdges[i]!.RIGHT_TRI = allTriangles[RIGHT_TRI] ?? null;
    }
    const allPolygons = allPolygonDatas.map(() => new MeshPolygon());
    for (const [i, data] of allPolygonDatas.entries()) {
      const polygon = allPolygons[i]!;
      polygon.triangles = data.triangles.map((index) => allTriangles[index]!);
      polygon.points = data.points.map((index) => allPoints[index]!);
      polygon.edges = data.edges.map((index) => allEdges[index]!);
      polygon.neighbours = data.neighbours.map((index) => allPolygons[index]!);
      polygon.bObstacle = data.bObstacle;
      polygon.centerOfGravity = { ...data.centerOfGravity };
    }
    return { allPoints, allEdges, allTriangles, allPolygons };
  }

  /** The chain of polygons from one to the other, both included. What counts is how far it is between the two points: streets are long. */
  static findPath(
    start: MeshPolygon,
    end: MeshPolygon,
    from = start.centerOfGravity,
    to = end.centerOfGravity,
  ): { bFind: boolean; path: MeshPolygon[] } {
    MeshPathAStar.openList = new OpenList();
    MeshPathAStar.closeList = new Set();
    MeshPathAStar.start = start;
    MeshPathAStar.end = end;
    MeshPathAStar.goal = to;
    Object.assign(start, { entry: from, G: 0, H: pDistance(from, to) });
    MeshPathAStar.openList.add(start);
    const began = platform.ticks();
    const found = MeshPathAStar.__dynamicSearchPath();
    const took = platform.ticks() - began;
    if (took > 1) console.log(`寻路耗时: ${took}`);
    return found;
  }

  private static __dynamicSearchPath(): { bFind: boolean; path: MeshPolygon[] } {
    const { openList, closeList, end } = MeshPathAStar;
    if (end.bObstacle) {
      console.log('终点在障碍物上!');
      return { bFind: false, path: [] };
    }
    for (let current = openList.takeMin(); current; current = openList.takeMin()) {
      if (current === end) return { bFind: true, path: MeshPathAStar.__trackPath() };
      closeList.add(current);
      MeshPathAStar.__findAdjoinPoint2OpenList(current);
    }
    return { bFind: false, path: [] };
  }

  private static __findAdjoinPoint2OpenList(current: MeshPolygon): void {
    const { openList, closeList } = MeshPathAStar;
    for (const next of current.neighbours) {
      if (!next || next.bObstacle || closeList.has(next)) continue;
      const entry = through(sharedEdge(current, next)!, current.entry, MeshPathAStar.goal);
      const G = current.G + pDistance(current.entry, entry);
      const H = pDistance(entry, MeshPathAStar.goal);
      if (openList.has(next) && G + H >= next.F) continue;
      Object.assign(next, { entry, G, H, parent: current });
      openList.add(next);
    }
  }

  private static __trackPath(): MeshPolygon[] {
    const { start, end } = MeshPathAStar;
    const path = [end];
    for (let at = end; at !== start; at = at.parent!) path.push(at.parent!);
    return path.reverse();
  }

  static readonly getLinkEdge = sharedEdge;
  static readonly isLeft = isLeft;
  static readonly isRight = isRight;

  /** A copy of the start, the bends, and the end. `chain` leads from the polygon of the start to the polygon of the end. */
  static smoothPath(start: Point, end: Point, chain: readonly MeshPolygon[], room = SHOULDERS): Point[] {
    return new Funnel(start, chain, room).wayTo(end);
  }
}
