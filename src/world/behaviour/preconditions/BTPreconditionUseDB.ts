import { BTPrecondition } from './BTPrecondition';

/** Looks at one key of the blackboard. */
export class BTPreconditionUseDB extends BTPrecondition {
  constructor(protected readonly _dataToCheck: string) {
    super();
  }
  protected get value(): unknown {
    return this.database?.getData(this._dataToCheck);
  }
}
