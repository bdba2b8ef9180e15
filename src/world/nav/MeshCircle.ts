import type { Point } from '@/engine/geometry';

export class MeshCircle {
  constructor(
    readonly center: Point,
    readonly R: number,
  ) {}

  /** A point on the circle itself is outside. */
  isInside({ x, y }: Point): boolean {
    return (x - this.center.x) ** 2 + (y - this.center.y) ** 2 < this.R ** 2;
  }
}
