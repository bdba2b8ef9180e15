import type { Point } from '@/engine/geometry';

/** A point that is worked out each time somebody looks: where a moving person stands now. */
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
