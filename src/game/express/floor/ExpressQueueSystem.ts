import type { Point } from '@/engine/geometry';

/** A row of places before a counter. Customers don't move up: the next customer to come takes the free place. */
export class ExpressQueueSystem {
  /** Id of the customer at each place; 0 for none. */
  private readonly locs: number[];
  private queues: number[] = [];

  constructor(
    private readonly locPoints: readonly Point[],
    private readonly queuePoints: readonly Point[] = [],
  ) {
    this.locs = locPoints.map(() => 0);
  }

  /** Returns false if the queue is full. A customer who is already in it keeps the place. */
  enter(npcId: number): boolean {
    if (this.locs.includes(npcId) || this.queues.includes(npcId)) return true;
    if (this.isMaxQueue()) return false;
    const free = this.locs.indexOf(0);
    if (free >= 0) this.locs[free] = npcId;
    else this.queues.push(npcId);
    return true;
  }
  exit(npcId: number): void {
    const at = this.locs.indexOf(npcId);
    if (at >= 0) this.locs[at] = this.queues.shift() ?? 0;
    else this.queues = this.queues.filter((id) => id !== npcId);
  }

  getLocPoint(npcId: number, out: Point): boolean {
    return this.copy(this.locPoints[this.locs.indexOf(npcId)], out);
  }
  getQueuePoint(npcId: number, out: Point): boolean {
    return this.copy(this.queuePoints[this.queues.indexOf(npcId)], out);
  }
  private copy(point: Point | undefined, out: Point): boolean {
    if (!point) return false;
    out.x = point.x;
    out.y = point.y;
    return true;
  }

  getLocIndex(npcId: number): number {
    return this.locs.indexOf(npcId);
  }
  getLocId(index: number): number {
    return this.locs[index] ?? 0;
  }
  getLocMax(): number {
    return this.locPoints.length;
  }
  getLocCount(): number {
    return this.locs.filter((id) => id !== 0).length;
  }
  getAllCount(): number {
    return this.getLocCount() + this.queues.length;
  }
  isMaxLoc(): boolean {
    return !this.locs.includes(0);
  }
  isMaxQueue(): boolean {
    return this.isMaxLoc() && this.queues.length >= this.queuePoints.length;
  }
  isEmpty(): boolean {
    return this.getAllCount() === 0;
  }
}
