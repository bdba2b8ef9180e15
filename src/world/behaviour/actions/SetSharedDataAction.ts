import { Actor } from '@/world/actors/Actor';
import { BTAction } from '../BTAction';
import { BTResult } from '../BTNode';

/** Sets a value that all actors can read, for as long as it runs. */
export class SetSharedDataAction extends BTAction {
  constructor(
    private readonly key: string,
    private readonly value: unknown,
  ) {
    super();
  }
  override execute(): BTResult {
    Actor.sharedDataBase.setData(this.key, this.value);
    return BTResult.Running;
  }
  override exit(): void {
    Actor.sharedDataBase.setData(this.key, null);
  }
}
