import { BTResult, type Precondition } from '../BTNode';
import type { Database } from '../Database';

/** Asked before a node may run. This one always agrees. */
export class BTPrecondition implements Precondition {
  database: Database | null = null;

  check(): boolean {
    return true;
  }
  tick(): BTResult {
    return this.check() ? BTResult.Ended : BTResult.Running;
  }
}
