/*
 * Rebuilds a navigation mesh from stored indices, searches it with A* for a chain of polygons, and
 * pulls that chain tight into a list of points. `findPath` yields the chain that `smoothPath`
 * needs. The search keeps its lists in static fields, and G, H and parent on the polygons
 * themselves, so each search overwrites the traces of the one before.
 */
import type { Point } from '@/engine/geometry';
import { platform } from '@/engine/platform/platform';
import { distance } from '@/zvframework/tools/geometry';
import { Funnel, isLeft, isRight, type Room, sharedEdge } from './Funnel';
import { MeshEdge } from './MeshEdge';
import { MeshPolygon } from './MeshPolygon';
import { MeshTriangle } from './MeshTriangle';
import type { MeshFile } from './meshFile';
import { OpenList } from './OpenList';

/** How far routes keep from corners, so that a walker's shoulders fit past them. */
const SHOULDERS: Room = { least: 25, most: 50 };
/** Bends exactly at the corners, for narrow places: such a route never leaves the polygons of its chain. */
export const TIGHT: Room = { least: 0, most: 0 };

/** Finds ways over the navigation mesh: first from polygon to polygon, then pulled tight through the sides that they share. */
export class MeshPathAStar {
  static openList = new OpenList();
  static closeList = new Set<MeshPolygon>();
  static start: MeshPolygon;
  static end: MeshPolygon;

  /**
   * Resolves indices from the bottom up: points, edges, triangles, polygons. Equal indices must
   * give the same object, because `sharedEdge` and `getOtherPoint` compare by identity.
   */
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
    // Edges and triangles point at each other, so this link waits until both exist. An index
    // outside the list, such as -1, becomes null.
    for (const [i, { LEFT_TRI, RIGHT_TRI }] of allEdgeDatas.entries()) {
      allEdges[i]!.LEFT_TRI = allTriangles[LEFT_TRI] ?? null;
      allEdges[i]!.RIGHT_TRI = allTriangles[RIGHT_TRI] ?? null;
    }
    // The polygons are made empty before they are filled, because polygon 0 may name polygon 5 as
    // its neighbour.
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

  /** Returns the chain of polygons from `start` to `end`, both included. */
  static findPath(start: MeshPolygon, end: MeshPolygon): { bFind: boolean; path: MeshPolygon[] } {
    MeshPathAStar.openList = new OpenList();
    MeshPathAStar.closeList = new Set();
    MeshPathAStar.start = start;
    MeshPathAStar.end = end;
    start.G = 0;
    start.H = MeshPathAStar.__calcHValue(start);
    MeshPathAStar.openList.add(start);
    const began = platform.ticks();
    const found = MeshPathAStar.__dynamicSearchPath();
    const took = platform.ticks() - began;
    if (took > 1) console.log(`寻路耗时: ${took}`);
    return found;
  }

  private static __dynamicSearchPath(): { bFind: boolean; path: MeshPolygon[] } {
    const { openList, closeList, end } = MeshPathAStar;
    // Obstacles are skipped as neighbours, so without this check the search would use up
    // everything reachable before it failed. The start isn't checked, so a route can lead out of
    // an obstacle.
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
      const G = MeshPathAStar.__calcGValue(current, next);
      // The end is fixed during a search, so H is worked out once. A listed polygon with G 120 is
      // changed by a way of 70 + 40 = 110, but not by 80 + 40 = 120.
      if (!openList.has(next)) next.H = MeshPathAStar.__calcHValue(next);
      else if (G >= next.G) continue;
      next.G = G;
      next.parent = current;
      openList.add(next);
    }
  }

  private static __trackPath(): MeshPolygon[] {
    const { start, end } = MeshPathAStar;
    const path = [end];
    // Stops at the start itself, which may still hold a parent from an earlier search. If start
    // and end are the same, the chain is that one polygon.
    for (let at = end; at !== start; at = at.parent!) path.push(at.parent!);
    return path.reverse();
  }

  private static __calcGValue(current: MeshPolygon, next: MeshPolygon): number {
    return current.G + MeshPathAStar.__calcValue(current, next);
  }
  private static __calcHValue(polygon: MeshPolygon): number {
    return MeshPathAStar.__calcValue(polygon, MeshPathAStar.end);
  }
  /**
   * Serves as cost and estimate alike. A straight line is never longer than a detour through other
   * centres, so H never exceeds the cost still to come.
   */
  private static __calcValue({ centerOfGravity: a }: MeshPolygon, { centerOfGravity: b }: MeshPolygon): number {
    return distance(a.x, a.y, b.x, b.y);
  }

  static readonly getLinkEdge = sharedEdge;
  static readonly isLeft = isLeft;
  static readonly isRight = isRight;

  /** Returns a copy of the start, the bends, and the end. `chain` leads from the polygon of the start to that of the end. */
  static smoothPath(start: Point, end: Point, chain: readonly MeshPolygon[], room = SHOULDERS): Point[] {
    // A chain of one polygon has no portals and gives just start and end. So does the empty chain
    // of a failed search, so `bFind` has to be checked first.
    return new Funnel(start, chain, room).wayTo(end);
  }
}
