import type { Point } from '@/engine/geometry';
import { randomFloat } from '@/zvframework/tools/random';
import type { GoSeaCreatureRow, MoveType } from './rows';

/** Returns the angle for going into a direction, by the shorter turn from the present angle. */
export function turnTo(type: MoveType, { x, y }: Point, now: number): number {
  if (type === 'flip') return 0;
  const wanted = (Math.atan2(y, x) * 180) / Math.PI - (type === 'normal' ? 90 : 0);
  const other = wanted > 0 ? wanted - 360 : wanted + 360;
  const nearer = Math.abs(other - now) < Math.abs(wanted - now) ? other : wanted;
  if (type === 'normal') return nearer;
  return nearer - 180 * Math.round(nearer / 180);
}

/** The connection between a crawling creature and the place where it is shown. */
export interface Ground {
  /** The next goal, and the speed on the way there. */
  target(): Point;
  speed(): number;
  /** Seconds until the next move; null for the seconds in the creature's row. */
  rest?(): number | null;
  begins(direction: Point): void;
  arrives(): void;
}

/** Movement of a creature: it rests, goes somewhere in a straight line, and rests again. */
export class Crawl {
  private moveDuration = 1;
  private curPassTime = 0;
  private goal: Point | null = null;
  private pace = 0;

  constructor(
    private readonly row: GoSeaCreatureRow,
    private readonly body: Point,
    private readonly ground: Ground,
  ) {}

  update(dt: number): void {
    if (!this.row.bMove) return;
    if (this.goal) this.move(dt);
    else if (this.curPassTime < (this.ground.rest?.() ?? this.moveDuration)) this.curPassTime += dt;
    else this.moveOnce();
  }
  get bChongziMove(): boolean {
    return this.goal !== null;
  }
  /** Sets out at once, also when the creature is frightened. */
  moveOnce(): void {
    this.curPassTime = 0;
    this.moveDuration = randomFloat(...this.row.moveIntervalRange);
    this.goal = this.ground.target();
    this.pace = this.ground.speed();
    this.ground.begins({ x: this.goal.x - this.body.x, y: this.goal.y - this.body.y });
  }
  private move(dt: number): void {
    const goal = this.goal!;
    const [dx, dy] = [goal.x - this.body.x, goal.y - this.body.y];
    const part = (this.pace * dt) / (Math.hypot(dx, dy) || 1);
    this.body.x += dx * Math.min(1, part);
    this.body.y += dy * Math.min(1, part);
    if (part < 1) return;
    this.goal = null;
    this.ground.arrives();
  }
}
