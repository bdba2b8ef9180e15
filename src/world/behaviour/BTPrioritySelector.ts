import { BTNode, BTResult } from './BTNode';

/** Runs the first child that may run. A child earlier in the list takes over from a later one at once. */
export class BTPrioritySelector extends BTNode {
  private _activeChild: BTNode | null = null;

  override doEvaluate(): boolean {
    const winner = this.children.find((child) => child.evaluate()) ?? null;
    if (winner !== this._activeChild) this._activeChild?.clear();
    this._activeChild = winner;
    return winner !== null;
  }
  override tick(dt: number): BTResult {
    const result = this._activeChild?.tick(dt) ?? BTResult.Ended;
    if (result !== BTResult.Running) this.clear();
    return result;
  }
  override clear(): void {
    this._activeChild?.clear();
    this._activeChild = null;
  }
}
