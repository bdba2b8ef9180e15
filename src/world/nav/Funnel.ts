import type { Point } from '@/engine/geometry';
import { approximationZero, clamp } from '@/zvframework/tools/data';
import { calcLineEquation, distance, soluteBinaryLinerEquationGroup } from '@/zvframework/tools/geometry';
import type { MeshEdge } from './MeshEdge';
import type { MeshPolygon } from './MeshPolygon';

/** How far beside a corner a route bends round it. */
export interface Room {
  least: number;
  most: number;
}

const minus = (a: Point, b: Point): Point => ({ x: a.x - b.x, y: a.y - b.y });
const cross = (u: Point, v: Point): number => u.x * v.y - u.y * v.x;

const isNowhere = ({ x, y }: Point): boolean => approximationZero(x) && approximationZero(y);

/** What lies in one line is neither left nor right. */
export function isLeft(u: Point, v: Point): boolean {
  const value = cross(u, v);
  return value > 0 && !approximationZero(value);
}
export function isRight(u: Point, v: Point): boolean {
  const value = cross(u, v);
  return value < 0 && !approximationZero(value);
}

/** One side of the funnel in which a route still runs straight. */
interface Side {
  /** The portal that this side was taken from, and its place in the chain. */
  portal: MeshEdge;
  index: number;
  /** From the last bend to the portal's end on this side. */
  ray: Point;
}

/** The view of somebody who walks from polygon to polygon: it narrows from portal to portal, and where it closes his way bends. */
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

  /** The start, the bends, and the end. */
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
  /** Anew from the last bend. Behind the last portal nothing opens any more. */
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
      // A side that begins in the bend itself shows nowhere yet.
      if (isRight(left.ray, newLeft) || isNowhere(left.ray)) this.left = { portal, index, ray: newLeft };
      if (isLeft(right.ray, newRight) || isNowhere(right.ray)) this.right = { portal, index, ray: newRight };
      this.at++;
    }
  }

  /** Every portal is passed: the end itself may lie round a corner. False when it lies straight ahead. */
  private turnTo(end: Point): boolean {
    const way = minus(end, this.apex);
    if (isRight(this.right.ray, way)) this.bendRight();
    else if (isLeft(this.left.ray, way)) this.bendLeft();
    else return false;
    if (!this.bOpen) this.passLast(end);
    return true;
  }
  /** The bend was at the last portal, which may still be in the way. */
  private passLast(end: Point): void {
    const { apex, route } = this;
    const portal = this.portalAt(this.portals - 1);
    const rest = minus(end, apex);
    const from = isRight(this.right.ray, rest) ? portal.START : isLeft(this.left.ray, rest) ? portal.END : null;
    if (!from) return;
    const last = along(portal, from, lengthOf(portal) / 2, this.room);
    // The same place twice would be a step without direction.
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
