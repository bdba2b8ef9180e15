import { BTResult, type Precondition } from '../BTNode';
import type { Database } from '../Database';

/** The base of all conditions for nodes. This one always holds. */
export class BTPrecondition implements Precondition {
  database: Database | null = null;

  check(): boolean {
    return true;
  }
  tick(): BTResult {
    return this.check() ? BTResult.Ended : BTResult.Running;
  }
}
