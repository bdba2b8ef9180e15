import { BTPreconditionUseDB } from './BTPreconditionUseDB';

/** Whether a key of the blackboard is true, or false. 1 and 0 count as well; a key that was never set is neither. */
export class BTPreconditionBool extends BTPreconditionUseDB {
  constructor(
    key: string,
    private readonly rhs: boolean,
  ) {
    super(key);
  }
  override check(): boolean {
    const { value } = this;
    return value === this.rhs || value === Number(this.rhs);
  }
}
