import { BTAction } from './BTAction';
import { BTResult } from './BTNode';

/** A step that the owner of the tree writes in place. It goes on while `exeFun` returns true. */
export class CustomBTAction<T extends object> extends BTAction {
  constructor(
    private readonly enterFun: ((this: T) => void) | null,
    private readonly exeFun: ((this: T, dt: number) => boolean) | null,
    private readonly exitFun: ((this: T) => void) | null,
    private readonly owner: T,
  ) {
    super();
  }
  override enter(): void {
    this.enterFun?.call(this.owner);
  }
  override execute(dt: number): BTResult {
    return this.exeFun?.call(this.owner, dt) === true ? BTResult.Running : BTResult.Ended;
  }
  override exit(): void {
    this.exitFun?.call(this.owner);
  }
}
