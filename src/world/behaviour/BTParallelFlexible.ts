/*
 * Evaluation notes for each child whether it may run, and the tick that follows uses these flags.
 * The node runs as long as one ticked child is still running.
 */
import { BTNode, BTResult } from './BTNode';

/** Runs at the same time all of its children that may run now. */
export class BTParallelFlexible extends BTNode {
  private readonly _activeList: boolean[] = [];

  override addChild(node: BTNode): this {
    this._activeList.push(false);
    return super.addChild(node);
  }
  override removeChild(node: BTNode): this {
    const index = this.children.indexOf(node);
    if (index >= 0) this._activeList.splice(index, 1);
    return super.removeChild(node);
  }

  override doEvaluate(): boolean {
    // Asks every child without stopping at the first success, since `tick` needs a fresh flag for
    // each.
    for (const [i, child] of this.children.entries()) this._activeList[i] = child.evaluate();
    return this._activeList.includes(true);
  }
  override tick(dt: number): BTResult {
    let result: BTResult = BTResult.Ended;
    for (const [i, child] of this.children.entries()) if (this._activeList[i] && child.tick(dt) === BTResult.Running) result = BTResult.Running;
    return result;
  }
  override clear(): void {
    for (const child of this.children) child.clear();
  }
}
