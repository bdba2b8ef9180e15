import type { Point } from './geometry';
import { Visual } from './visual';

/** Corners as x, y, x, y …, or a circle. */
export type Outlined = { corners: number[]; closed: boolean } | { x: number; y: number; radius: number };

/** Shapes that were painted in one go. */
export interface Painted {
  shapes: readonly Outlined[];
  /** 0xrrggbb */
  color: number;
  /** 0–1 */
  alpha: number;
  /** Width of the line; 0: the shapes are filled. */
  lineWidth: number;
}

/**
 * Lines and flat shapes, drawn as with a pen: lay out shapes, then `fill()` or `stroke()` them, or both. Joins and ends of
 * lines are round. What was painted stays until `clear()`.
 */
export class Graphics extends Visual {
  fillColor = 0xffffff;
  fillAlpha = 1;
  strokeColor = 0xffffff;
  strokeAlpha = 1;
  lineWidth = 1;
  readonly painted: Painted[] = [];
  private shapes: Outlined[] = [];
  /** Whether the shapes have been painted. The next shape then begins a new list. */
  private done = false;

  clear(): this {
    this.painted.length = 0;
    this.shapes = [];
    this.changed();
    return this;
  }

  moveTo(x: number, y: number): this {
    return this.lay({ corners: [x, y], closed: false });
  }
  lineTo(x: number, y: number): this {
    const last = this.shapes.at(-1);
    if (!last || this.done || !('corners' in last) || last.closed) return this.moveTo(x, y);
    last.corners.push(x, y);
    return this;
  }
  /** Closes the line, back to its first corner. */
  close(): this {
    const last = this.shapes.at(-1);
    if (last && 'corners' in last) last.closed = true;
    return this;
  }
  /** Adds a rectangle, given by its lower left corner. */
  rect(x: number, y: number, width: number, height: number): this {
    return this.lay({ corners: [x, y, x + width, y, x + width, y + height, x, y + height], closed: true });
  }
  circle(x: number, y: number, radius: number): this {
    return this.lay({ x, y, radius });
  }
  polygon(points: readonly Point[]): this {
    return this.lay({ corners: points.flatMap(({ x, y }) => [x, y]), closed: true });
  }

  fill(): this {
    return this.paint(this.fillColor, this.fillAlpha, 0);
  }
  stroke(): this {
    return this.lineWidth > 0 ? this.paint(this.strokeColor, this.strokeAlpha, this.lineWidth) : this;
  }

  private lay(shape: Outlined): this {
    if (this.done) this.shapes = [];
    this.done = false;
    this.shapes.push(shape);
    return this;
  }
  private paint(color: number, alpha: number, lineWidth: number): this {
    if (this.shapes.length === 0) return this;
    this.painted.push({ shapes: this.shapes, color, alpha, lineWidth });
    this.done = true;
    this.changed();
    return this;
  }
}
