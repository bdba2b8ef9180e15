import type { Point } from '@/engine/geometry';
import { platform } from '@/engine/platform/platform';
import { approximationZero, clamp } from '@/zvframework/tools/data';
import { calcLineEquation, distance, soluteBinaryLinerEquationGroup } from '@/zvframework/tools/geometry';
import { MeshEdge } from './MeshEdge';
import { MeshPolygon } from './MeshPolygon';
import { MeshTriangle } from './MeshTriangle';
import type { MeshFile } from './meshFile';
import { OpenList } from './OpenList';

/** How far beside a corner a route bends round it. */
interface Room {
  least: number;
  most: number;
}
/** Walkers have shoulders. */
const SHOULDERS: Room = { least: 25, most: 50 };
/** Bends right at the corners, for where it is narrow: such a route never leaves the polygons of its chain. */
export const TIGHT: Room = { least: 0, most: 0 };

const minus = (a: Point, b: Point): Point => ({ x: a.x - b.x, y: a.y - b.y });
const cross = (u: Point, v: Point): number => u.x * v.y - u.y * v.x;

const isNowhere = ({ x, y }: Point): boolean => approximationZero(x) && approximationZero(y);

/** One side of the funnel in which a route still runs straight. */
interface Side {
  /** The portal that this side was taken from, and its place in the chain. */
  portal: MeshEdge;
  index: number;
  /** From the last bend to the portal's end on this side. */
  ray: Point;
}

/** Finds ways over the navigation mesh: first from polygon to polygon, then pulled tight through the sides that they share. */
export class MeshPathAStar {
  static openList = new OpenList();
  static closeList = new Set<MeshPolygon>();
  static start: MeshPolygon;
  static end: MeshPolygon;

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

  /** The chain of polygons from one to the other, both included. */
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
      const G = current.G + MeshPathAStar.__calcValue(current, next);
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
    for (let at = end; at !== start; at = at.parent!) path.push(at.parent!);
    return path.reverse();
  }

  private static __calcHValue(polygon: MeshPolygon): number {
    return MeshPathAStar.__calcValue(polygon, MeshPathAStar.end);
  }
  private static __calcValue({ centerOfGravity: a }: MeshPolygon, { centerOfGravity: b }: MeshPolygon): number {
    return distance(a.x, a.y, b.x, b.y);
  }

  static getLinkEdge(a: MeshPolygon, b: MeshPolygon): MeshEdge | undefined {
    return a.edges.find((edge) => b.edges.includes(edge));
  }

  /** What lies in one line is neither left nor right. */
  static isLeft(u: Point, v: Point): boolean {
    const value = cross(u, v);
    return value > 0 && !approximationZero(value);
  }
  static isRight(u: Point, v: Point): boolean {
    const value = cross(u, v);
    return value < 0 && !approximationZero(value);
  }

  /** A copy of the start, the bends, and the end. `chain` leads from the polygon of the start to the polygon of the end. */
  static smoothPath(start: Point, end: Point, chain: readonly MeshPolygon[], room = SHOULDERS): Point[] {
    const { isLeft, isRight } = MeshPathAStar;
    const route = [{ ...start }];
    const portals = chain.length - 1;
    let apex = { ...start };
    let left!: Side;
    let right!: Side;
    /** Opens the funnel anew at a portal; false behind the last one. */
    const reset = (index: number): boolean => {
      if (index >= portals) return false;
      const portal = portalBetween(chain[index]!, chain[index + 1]!);
      left = { portal, index, ray: minus(portal.END, apex) };
      right = { portal, index, ray: minus(portal.START, apex) };
      return true;
    };
    const bend = (side: Side, corner: Point, other: Side): void => {
      apex = besideCorner(side.portal, corner, apex, other.ray, room);
      route.push({ ...apex });
    };

    let open = reset(0);
    let at = 0;
    while (open) {
      if (at < portals) {
        const portal = portalBetween(chain[at]!, chain[at + 1]!);
        const newLeft = minus(portal.END, apex);
        const newRight = minus(portal.START, apex);
        if (isRight(right.ray, newLeft)) {
          bend(right, right.portal.START, left);
          at = right.index + 1;
          open = reset(at);
        } else if (isLeft(left.ray, newRight)) {
          bend(left, left.portal.END, right);
          at = left.index + 1;
          open = reset(at);
        } else {
          // A side that begins in the bend itself shows nowhere yet.
          if (isRight(left.ray, newLeft) || isNowhere(left.ray)) left = { portal, index: at, ray: newLeft };
          if (isLeft(right.ray, newRight) || isNowhere(right.ray)) right = { portal, index: at, ray: newRight };
          at++;
        }
        continue;
      }
      // Every portal is passed: the end itself may lie round a corner.
      const way = minus(end, apex);
      const { ray: leftRay } = left;
      const { ray: rightRay } = right;
      if (isRight(rightRay, way)) {
        bend(right, right.portal.START, left);
        at = right.index + 1;
      } else if (isLeft(leftRay, way)) {
        bend(left, left.portal.END, right);
        at = left.index + 1;
      } else break;
      open = reset(at);
      if (open) continue;
      const portal = portalBetween(chain[portals - 1]!, chain[portals]!);
      const rest = minus(end, apex);
      const from = isRight(rightRay, rest) ? portal.START : isLeft(leftRay, rest) ? portal.END : null;
      if (!from) continue;
      const last = along(portal, from, lengthOf(portal) / 2, room);
      // The same place twice would be a step without direction.
      if (distance(last.x, last.y, apex.x, apex.y) > 1) route.push(last);
    }
    route.push(end);
    return route;
  }
}

/** The side between two polygons; who walks from the first into the second has its END on the left. */
function portalBetween(from: MeshPolygon, to: MeshPolygon): MeshEdge {
  const portal = MeshPathAStar.getLinkEdge(from, to)!;
  if (!from.isOrdered(portal.START, portal.END)) portal.reverse();
  return portal;
}

const lengthOf = (portal: MeshEdge): number => distance(portal.START.x, portal.START.y, portal.END.x, portal.END.y);

/** The point on a portal's line that lies `away` from one of its ends, within the bounds of a bend, towards the other end. */
function along(portal: MeshEdge, from: Point, away: number, room: Room): Point {
  const to = portal.getOtherPoint(from);
  const length = lengthOf(portal) || 1;
  const step = clamp(away, room.least, room.most) / length;
  return { x: from.x + (to.x - from.x) * step, y: from.y + (to.y - from.y) * step };
}

/** Half way between the corner and where the funnel's other side cuts the portal's line. */
function besideCorner(portal: MeshEdge, corner: Point, apex: Point, otherRay: Point, room: Room): Point {
  const cut = { ...portal.getOtherPoint(corner) };
  // Where the two never meet, the portal's own end stays.
  const beyond = { x: apex.x + otherRay.x, y: apex.y + otherRay.y };
  soluteBinaryLinerEquationGroup(...calcLineEquation(portal.START, portal.END), ...calcLineEquation(apex, beyond), cut);
  return along(portal, corner, distance(corner.x, corner.y, cut.x, cut.y) / 2, room);
}
