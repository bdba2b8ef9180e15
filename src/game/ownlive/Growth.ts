/** Something that grows now and then by a little: how long until then, and by how much, is drawn each time. */
export class Growth {
  wait = 0;
  size = 0;
  passed = 0;

  /** How much has been added; 0 while it waits. */
  step(passed: number, draw: () => [wait: number, size: number]): number {
    if (this.wait === 0) [this.wait, this.size] = draw();
    this.passed += passed;
    if (this.passed < this.wait) return 0;
    this.wait = this.passed = 0;
    return this.size;
  }
}
