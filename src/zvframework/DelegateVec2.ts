import type { Point } from '@/engine/geometry';

/** A point whose coordinates are computed at each read, such as the place of a moving person. */
export class DelegateVec2 implements Point {
  constructor(
    public xCalc: () => number = () => 0,
    public yCalc: () => number = () => 0,
  ) {}
  get x(): number {
    return this.xCalc();
  }
  get y(): number {
    return this.yCalc();
  }
}
