import { BTAction } from '../BTAction';
import { BTResult, type Precondition } from '../BTNode';

/** Sets a key of the blackboard, usually back to its first value. */
export class RestData extends BTAction {
  constructor(
    private readonly key: string,
    private readonly value: unknown,
    precondition: Precondition | null = null,
  ) {
    super(precondition);
  }
  override execute(): BTResult {
    this.database!.setData(this.key, this.value);
    return BTResult.Ended;
  }
}
