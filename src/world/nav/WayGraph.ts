import type { Point } from '@/engine/geometry';
import { platform } from '@/engine/platform/platform';
import { pDistance } from '@/zvframework/tools/geometry';

/** Crossings by their names: where each lies, and to which others straight ways lead. Each way is listed at both ends. */
export type Crossings = Readonly<Record<string, Point & { points: readonly { name: string }[] }>>;

/** A crossing, or a place on a way where a walk begins or ends. */
export class WayNode {
  readonly neighbours: WayNode[] = [];
  parent: WayNode | null = null;
  /** Length of the way so far, and of the straight line to the end. */
  G = 0;
  H = 0;

  constructor(
    readonly pName: string,
    readonly point: Point,
  ) {}

  get F(): number {
    return this.G + this.H;
  }
  addNeighbour(node: WayNode): void {
    if (!this.neighbours.includes(node)) this.neighbours.push(node);
  }
  removeNeighbour(node: WayNode): void {
    const index = this.neighbours.indexOf(node);
    if (index >= 0) this.neighbours.splice(index, 1);
  }
}

/** The point of a way that is nearest to a free position. */
export interface StopPoint {
  /** The ends of the way. The free position is nearer to `fromPName`. */
  fromPName: string;
  toPName: string;
  fromP: Point;
  toP: Point;
  targetP: Point;
  /** Whether the point lies between the two ends, and not at `fromPName` itself. */
  bInLine: boolean;
}
export interface WayFound {
  bFind: boolean;
  path: WayNode[];
}

/** Crossings near a position whose ways are checked. */
const NEAREST = 5;

const apart = (a: Point, b: Point): number => (b.x - a.x) ** 2 + (b.y - a.y) ** 2;
const isSameWay = (a: StopPoint, b: StopPoint): boolean =>
  (a.fromPName === b.fromPName && a.toPName === b.toPName) || (a.fromPName === b.toPName && a.toPName === b.fromPName);

/**
 * Finds the shortest way between two places along straight ways, such as aisles between tables or roads. A plan lists the crossings where these ways
 * meet.
 * @piece stage
 */
export class WayGraph {
  private readonly nodes = new Map<string, WayNode>();

  constructor(private readonly crossings: Crossings) {
    for (const [name, { x, y, points }] of Object.entries(crossings)) {
      this.nodes.set(name, new WayNode(name, { x, y }));
      for (const other of points)
        if (!crossings[other.name]?.points.some((back) => back.name === name))
          console.error(`路口点双向检查错误，点：${name} 中 点:${other.name} 不反向包含`);
    }
    this.reset();
  }

  node(name: string): WayNode {
    return this.nodes.get(name)!;
  }

  /** Restores the ways of the plan, without the start and the end of the last search. */
  reset(): void {
    for (const [name, node] of this.nodes) {
      node.neighbours.length = 0;
      for (const other of this.crossings[name]!.points) if (this.nodes.has(other.name)) node.addNeighbour(this.node(other.name));
    }
  }

  /** Returns the crossings near a position, the nearest first. */
  nearest(position: Point): WayNode[] {
    return [...this.nodes.values()].sort((a, b) => apart(a.point, position) - apart(b.point, position)).slice(0, NEAREST);
  }

  findNearlyStopPoint(x: number, y: number): StopPoint | undefined {
    const position = { x, y };
    const seen: StopPoint[] = [];
    for (const { pName: fromPName, point: a } of this.nearest(position))
      for (const { name: toPName } of this.crossings[fromPName]!.points) {
        const b = this.nodes.get(toPName)?.point;
        if (!b) continue;
        const length = apart(a, b);
        const t = length === 0 ? 0 : ((b.x - a.x) * (x - a.x) + (b.y - a.y) * (y - a.y)) / length;
        const bInLine = t >= 0 && t <= 1;
        const targetP = bInLine ? { x: a.x + t * (b.x - a.x), y: a.y + t * (b.y - a.y) } : { ...a };
        const stop = { fromPName, toPName, fromP: { ...a }, toP: { ...b }, targetP, bInLine };
        if (!seen.some((other) => isSameWay(other, stop))) seen.push(stop);
      }
    return seen.sort((a, b) => apart(a.targetP, position) - apart(b.targetP, position))[0];
  }

  /** Inserts a place into its way, between the two ends. */
  splice({ fromPName, toPName, targetP }: StopPoint, name: string): WayNode {
    const [from, to, between] = [this.node(fromPName), this.node(toPName), new WayNode(name, targetP)];
    from.removeNeighbour(to);
    to.removeNeighbour(from);
    for (const end of [from, to]) {
      end.addNeighbour(between);
      between.addNeighbour(end);
    }
    return between;
  }

  /**
   * Returns the way between two free positions. It ends at the point of the streets that is nearest to `to`, and the walker goes the last steps
   * without it.
   */
  findPath(from: Point, to: Point, names: readonly [from: string, to: string] = ['fromP', 'endP']): WayFound {
    this.reset();
    const [begin, end] = [this.findNearlyStopPoint(from.x, from.y), this.findNearlyStopPoint(to.x, to.y)];
    if (!begin || !end) return { bFind: false, path: [] };
    if (isSameWay(begin, end)) return { bFind: true, path: [new WayNode(names[0], begin.targetP), new WayNode(names[1], end.targetP)] };
    const join = (stop: StopPoint, name: string) => (stop.bInLine ? this.splice(stop, name) : this.node(stop.fromPName));
    const start = join(begin, names[0]);
    return findWay(start, join(end, names[1]));
  }
}

/** Returns the shortest way between two nodes. Of several equal ones it takes the one that was seen first. */
export function findWay(start: WayNode, end: WayNode): WayFound {
  const began = platform.ticks();
  const found = search(start, end);
  const took = platform.ticks() - began;
  if (took > 1) console.log(`寻路耗时: ${took}`);
  return found;
}
function search(start: WayNode, end: WayNode): WayFound {
  const open = [start];
  const closed = new Set<WayNode>();
  Object.assign(start, { parent: null, G: 0, H: pDistance(start.point, end.point) });
  while (open.length > 0) {
    const current = open.reduce((best, node) => (node.F < best.F ? node : best));
    if (current === end) return { bFind: true, path: chainTo(end) };
    open.splice(open.indexOf(current), 1);
    closed.add(current);
    for (const next of current.neighbours) {
      if (closed.has(next)) continue;
      const G = current.G + pDistance(current.point, next.point);
      const waiting = open.indexOf(next);
      if (waiting >= 0 && G >= next.G) continue;
      if (waiting >= 0) open.splice(waiting, 1);
      else next.H = pDistance(next.point, end.point);
      next.G = G;
      next.parent = current;
      open.push(next);
    }
  }
  return { bFind: false, path: [] };
}
function chainTo(end: WayNode): WayNode[] {
  const path: WayNode[] = [];
  for (let node: WayNode | null = end; node; node = node.parent) path.unshift(node);
  return path;
}
