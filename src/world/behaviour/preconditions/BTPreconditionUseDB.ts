import { BTPrecondition } from './BTPrecondition';

/** The base of conditions on a key of the blackboard. */
export class BTPreconditionUseDB extends BTPrecondition {
  constructor(protected readonly _dataToCheck: string) {
    super();
  }
  protected get value(): unknown {
    return this.database?.getData(this._dataToCheck);
  }
}
