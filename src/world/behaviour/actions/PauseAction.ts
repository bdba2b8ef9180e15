import type { Actor } from '@/world/actors/Actor';
import { BTAction } from '../BTAction';
import { BTResult } from '../BTNode';

/** Waits until a key of the blackboard is true; without a key until another branch takes over. */
export class PauseAction extends BTAction {
  constructor(
    readonly actor: Actor,
    private readonly key: string | null = null,
  ) {
    super();
  }
  override execute(): BTResult {
    return this.key !== null && this.database!.getData(this.key) === true ? BTResult.Ended : BTResult.Running;
  }
}
