import { BTNode, BTResult } from './BTNode';

const BTActionStatus = { Ready: 1, Running: 2 } as const;
export type BTActionStatus = (typeof BTActionStatus)[keyof typeof BTActionStatus];

/** A leaf that does something, over one frame or many. `exit` is also called when another branch takes over before the end. */
export class BTAction extends BTNode {
  private _status: BTActionStatus = BTActionStatus.Ready;

  enter(): void {}
  execute(_dt: number): BTResult {
    return BTResult.Running;
  }
  exit(): void {}

  override tick(dt: number): BTResult {
    if (this._status === BTActionStatus.Ready) {
      this.enter();
      this._status = BTActionStatus.Running;
    }
    const result = this.execute(dt);
    if (result !== BTResult.Running) this.clear();
    return result;
  }
  override clear(): void {
    if (this._status === BTActionStatus.Ready) return;
    this._status = BTActionStatus.Ready;
    this.exit();
  }

  override addChild(_node: BTNode): this {
    console.warn('BTAction : Cannot add node into BTAction');
    return this;
  }
  override removeChild(_node: BTNode): this {
    console.warn('BTAction : Cannot remove node into BTAction');
    return this;
  }
}
