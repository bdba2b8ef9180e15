/** A number that grows in steps; the wait and the size of each step are drawn at random. */
export class Growth {
  wait = 0;
  size = 0;
  passed = 0;

  /** Returns the amount added by this step; 0 while waiting. `passed`: game minutes since the last step. */
  step(passed: number, draw: () => [wait: number, size: number]): number {
    if (this.wait === 0) [this.wait, this.size] = draw();
    this.passed += passed;
    if (this.passed < this.wait) return 0;
    this.wait = this.passed = 0;
    return this.size;
  }
}
