import { BTNode, BTResult } from './BTNode';

/**
 * Runs its children one after the other, each from the frame after the last one has ended. If the present child may no longer run, the sequence
 * begins again with the first.
 */
export class BTSequence extends BTNode {
  private _activeIndex = -1;
  private get _activeChild(): BTNode | undefined {
    return this.children[this._activeIndex];
  }

  override doEvaluate(): boolean {
    const active = this._activeChild;
    if (!active) return this.children[0]?.evaluate() ?? false;
    if (active.evaluate()) return true;
    active.clear();
    this._activeIndex = -1;
    return false;
  }
  override tick(dt: number): BTResult {
    if (!this._activeChild) this._activeIndex = 0;
    const active = this._activeChild;
    if (active?.tick(dt) === BTResult.Running) return BTResult.Running;
    active?.clear();
    this._activeIndex++;
    if (this._activeChild) return BTResult.Running;
    this._activeIndex = -1;
    return BTResult.Ended;
  }
  override clear(): void {
    this._activeIndex = -1;
    for (const child of this.children) child.clear();
  }
}
