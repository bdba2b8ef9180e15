import type { Point } from '@/engine/geometry';
import { approximationZero, clamp } from '@/zvframework/tools/data';
import { calcLineEquation, distance, soluteBinaryLinerEquationGroup } from '@/zvframework/tools/geometry';
import type { MeshEdge } from './MeshEdge';
import type { MeshPolygon } from './MeshPolygon';

/** Least and most distance from a corner at which a route bends. */
export interface Room {
  least: number;
  most: number;
}

const minus = (a: Point, b: Point): Point => ({ x: a.x - b.x, y: a.y - b.y });
const cross = (u: Point, v: Point): number => u.x * v.y - u.y * v.x;

const isNowhere = ({ x, y }: Point): boolean => approximationZero(x) && approximationZero(y);

/** Whether `v` points to the left of `u`. Directions in one line are neither left nor right. */
export function isLeft(u: Point, v: Point): boolean {
  const value = cross(u, v);
  return value > 0 && !approximationZero(value);
}
export function isRight(u: Point, v: Point): boolean {
  const value = cross(u, v);
  return value < 0 && !approximationZero(value);
}

/** One side of the funnel, within which a route still runs straight. */
interface Side {
  /** The portal from which this side was taken, and its place in the chain. */
  portal: MeshEdge;
  index: number;
  /** Direction from the last bend to the portal's end on this side. */
  ray: Point;
}

/**
 * Pulls a route through a chain of polygons tight. The funnel is what a walker sees through their shared sides, the portals. It narrows from portal
 * to portal, and where it closes the route bends.
 */
export class Funnel {
  private readonly route: Point[];
  private apex: Point;
  private left!: Side;
  private right!: Side;
  /** The next portal. */
  private at = 0;
  private bOpen = false;

  constructor(
    start: Point,
    private readonly chain: readonly MeshPolygon[],
    private readonly room: Room,
  ) {
    this.apex = { ...start };
    this.route = [{ ...start }];
    this.open(0);
  }

  /** Returns the start, the bends, and the end. */
  wayTo(end: Point): Point[] {
    while (this.bOpen) {
      if (this.at < this.portals) this.pass();
      else if (!this.turnTo(end)) break;
    }
    this.route.push(end);
    return this.route;
  }

  private get portals(): number {
    return this.chain.length - 1;
  }
  private portalAt(index: number): MeshEdge {
    return portalBetween(this.chain[index]!, this.chain[index + 1]!);
  }
  /** Opens the funnel again from the last bend. Behind the last portal nothing is left to open. */
  private open(index: number): void {
    this.at = index;
    this.bOpen = index < this.portals;
    if (!this.bOpen) return;
    const portal = this.portalAt(index);
    this.left = { portal, index, ray: minus(portal.END, this.apex) };
    this.right = { portal, index, ray: minus(portal.START, this.apex) };
  }
  private bendLeft(): void {
    this.bend(this.left, this.left.portal.END, this.right);
  }
  private bendRight(): void {
    this.bend(this.right, this.right.portal.START, this.left);
  }
  private bend({ portal, index }: Side, corner: Point, other: Side): void {
    this.apex = besideCorner(portal, corner, this.apex, other.ray, this.room);
    this.route.push({ ...this.apex });
    this.open(index + 1);
  }

  private pass(): void {
    const { at: index, left, right } = this;
    const portal = this.portalAt(index);
    const newLeft = minus(portal.END, this.apex);
    const newRight = minus(portal.START, this.apex);
    if (isRight(right.ray, newLeft)) this.bendRight();
    else if (isLeft(left.ray, newRight)) this.bendLeft();
    else {
      // A side that begins in the bend itself has no direction yet.
      if (isRight(left.ray, newLeft) || isNowhere(left.ray)) this.left = { portal, index, ray: newLeft };
      if (isLeft(right.ray, newRight) || isNowhere(right.ray)) this.right = { portal, index, ray: newRight };
      this.at++;
    }
  }

  /** Called after the last portal. If the end lies round a corner, bends the route; if it lies straight ahead, returns false. */
  private turnTo(end: Point): boolean {
    const way = minus(end, this.apex);
    if (isRight(this.right.ray, way)) this.bendRight();
    else if (isLeft(this.left.ray, way)) this.bendLeft();
    else return false;
    if (!this.bOpen) this.passLast(end);
    return true;
  }
  /** Called if the route has bent at the last portal: adds a point if this portal is still in the way. */
  private passLast(end: Point): void {
    const { apex, route } = this;
    const portal = this.portalAt(this.portals - 1);
    const rest = minus(end, apex);
    const from = isRight(this.right.ray, rest) ? portal.START : isLeft(this.left.ray, rest) ? portal.END : null;
    if (!from) return;
    const last = along(portal, from, lengthOf(portal) / 2, this.room);
    // A second point at the same place would be a step without direction.
    if (distance(last.x, last.y, apex.x, apex.y) > 1) route.push(last);
  }
}

export const sharedEdge = (a: MeshPolygon, b: MeshPolygon): MeshEdge | undefined => a.edges.find((edge) => b.edges.includes(edge));

/** The side between two polygons. Seen on a walk from the first into the second, its END is on the left. */
function portalBetween(from: MeshPolygon, to: MeshPolygon): MeshEdge {
  const portal = sharedEdge(from, to)!;
  if (!from.isOrdered(portal.START, portal.END)) portal.reverse();
  return portal;
}

const lengthOf = (portal: MeshEdge): number => distance(portal.START.x, portal.START.y, portal.END.x, portal.END.y);

/** Returns the point of a portal at the distance `away` from one of its ends, within the limits of `room`. */
function along(portal: MeshEdge, from: Point, away: number, room: Room): Point {
  const to = portal.getOtherPoint(from);
  const length = lengthOf(portal) || 1;
  const step = clamp(away, room.least, room.most) / length;
  return { x: from.x + (to.x - from.x) * step, y: from.y + (to.y - from.y) * step };
}

/** Returns the point half way between the corner and the place where the funnel's other side crosses the line of the portal. */
function besideCorner(portal: MeshEdge, corner: Point, apex: Point, otherRay: Point, room: Room): Point {
  const cut = { ...portal.getOtherPoint(corner) };
  // If the two lines never meet, the portal's other end is used.
  const beyond = { x: apex.x + otherRay.x, y: apex.y + otherRay.y };
  soluteBinaryLinerEquationGroup(...calcLineEquation(portal.START, portal.END), ...calcLineEquation(apex, beyond), cut);
  return along(portal, corner, distance(corner.x, corner.y, cut.x, cut.y) / 2, room);
}
