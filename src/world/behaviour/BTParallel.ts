/*
 * Ticks its children side by side and keeps the last result of each in `_results`, at the same
 * index as in `children`. A child that has ended isn't ticked again until the whole round is over
 * or `clear` sets the results back.
 */
import { BTNode, BTResult, type Precondition } from './BTNode';

/** `And` ends when all children have ended, `Or` with the first. */
export const ParallelFunction = { And: 1, Or: 2 } as const;
export type ParallelFunction = (typeof ParallelFunction)[keyof typeof ParallelFunction];

/** Runs all its children at the same time, if all of them may run. */
export class BTParallel extends BTNode {
  private readonly _results: BTResult[] = [];

  constructor(
    private readonly _func: ParallelFunction,
    precondition: Precondition | null = null,
  ) {
    super(precondition);
  }

  override addChild(node: BTNode): this {
    this._results.push(BTResult.Running);
    return super.addChild(node);
  }
  override removeChild(node: BTNode): this {
    const index = this.children.indexOf(node);
    // Must go before the child leaves the list, or later results would belong to the wrong
    // children.
    if (index >= 0) this._results.splice(index, 1);
    return super.removeChild(node);
  }

  override doEvaluate(): boolean {
    return this.children.every((child) => child.evaluate());
  }
  override tick(dt: number): BTResult {
    let ended = 0;
    for (const [i, child] of this.children.entries()) {
      if (this._results[i] === BTResult.Running) this._results[i] = child.tick(dt);
      if (this._results[i] === BTResult.Running) continue;
      ended++;
      if (this._func === ParallelFunction.Or) break;
    }
    // With three children and two ended, `And` goes on while `Or` is done. Without children `And`
    // ends at once and `Or` keeps running.
    if (ended < (this._func === ParallelFunction.Or ? 1 : this.children.length)) return BTResult.Running;
    this._results.fill(BTResult.Running);
    return BTResult.Ended;
  }
  override clear(): void {
    this._results.fill(BTResult.Running);
    for (const child of this.children) child.clear();
  }
}
