import { contains, type Point, type Rect } from '@/engine/geometry';
import { pDistance } from '@/zvframework/tools/geometry';

/** Side of a square, so small that there is one in every gap through which a person fits. */
const SIDE = 10;
/** Distance between two points of a line that are checked. */
const CHECK_DISTANCE = 5;
const AROUND = [-1, 0, 1].flatMap((x) => [-1, 0, 1].map((y) => ({ x, y }))).filter(({ x, y }) => x !== 0 || y !== 0);

/** The free floor of a room or house, and the ways on it that don't lead over furniture. */
export class FloorWays {
  private readonly columns: number;
  private readonly rows: number;
  private readonly open: boolean[];

  constructor(
    private readonly area: Rect,
    /** Places where nobody can stand. */
    private readonly closed: readonly Rect[],
  ) {
    this.columns = Math.ceil(area.width / SIDE);
    this.rows = Math.ceil(area.height / SIDE);
    this.open = Array.from({ length: this.columns * this.rows }, (_, i) => this.isFree(this.middleOf(i)));
  }
  private middleOf(square: number): Point {
    return { x: this.area.x + SIDE * ((square % this.columns) + 0.5), y: this.area.y + SIDE * (Math.floor(square / this.columns) + 0.5) };
  }

  isFree(point: Point): boolean {
    return contains(this.area, point) && !this.closed.some((box) => contains(box, point));
  }
  isClear(from: Point, to: Point): boolean {
    const looks = Math.ceil(pDistance(to, from) / CHECK_DISTANCE);
    for (let i = 1; i <= looks; i++)
      if (!this.isFree({ x: from.x + ((to.x - from.x) * i) / looks, y: from.y + ((to.y - from.y) * i) / looks })) return false;
    return true;
  }

  /** Returns the last free point on the line from `from` to `to`. */
  private upTo(to: Point, from: Point): Point {
    const steps = Math.ceil(pDistance(to, from));
    let last = from;
    for (let i = 1; i <= steps; i++) {
      const next = { x: from.x + ((to.x - from.x) * i) / steps, y: from.y + ((to.y - from.y) * i) / steps };
      if (!this.isFree(next)) break;
      last = next;
    }
    return last;
  }

  private nearest(point: Point): number {
    let best = -1;
    let least = Number.POSITIVE_INFINITY;
    for (const [square, bOpen] of this.open.entries()) {
      if (!bOpen) continue;
      const { x, y } = this.middleOf(square);
      const far = Math.hypot(x - point.x, y - point.y);
      if (far < least) [best, least] = [square, far];
    }
    return best;
  }
  /** For each square from which `to` can be reached, returns the next square on the way there. */
  private back(to: number): Map<number, number> {
    const next = new Map([[to, to]]);
    const isOpen = (column: number, row: number) =>
      column >= 0 && column < this.columns && row >= 0 && row < this.rows && this.open[row * this.columns + column]!;
    for (const square of next.keys()) {
      const [column, row] = [square % this.columns, Math.floor(square / this.columns)];
      for (const { x, y } of AROUND) {
        const beside = (row + y) * this.columns + column + x;
        // A diagonal step isn't possible between two blocked squares that touch at their corners.
        if (isOpen(column + x, row + y) && isOpen(column + x, row) && isOpen(column, row + y) && !next.has(beside)) next.set(beside, square);
      }
    }
    return next;
  }

  /** Whether a person who comes in at `from` can reach each of these places. */
  reachesAll(from: Point, places: readonly Rect[]): boolean {
    if (!this.isFree(from)) return false;
    const start = this.nearest(from);
    const reached = [...this.back(start).keys()].map((square) => this.middleOf(square));
    return places.every((place) => reached.some((point) => contains(place, point)));
  }

  /** Returns the corners of a way, which ends as near to the goal as a person can stand. */
  wayTo(from: Point, to: Point): Point[] {
    if (this.isClear(from, to)) return [to];
    const [start, goal] = [this.nearest(from), this.nearest(to)];
    const next = this.back(goal);
    if (goal < 0 || !next.has(start)) return [to];
    const squares = [start];
    while (squares.at(-1) !== goal) squares.push(next.get(squares.at(-1)!)!);
    const points = [...squares.map((square) => this.middleOf(square)), this.isFree(to) ? to : this.upTo(to, this.middleOf(goal))];
    // Corners are left out if the way can go straight past them.
    const way: Point[] = [];
    for (let i = 0, here = from; i < points.length; i++) {
      while (i + 1 < points.length && this.isClear(here, points[i + 1]!)) i++;
      here = points[i]!;
      way.push(here);
    }
    return way;
  }
}
