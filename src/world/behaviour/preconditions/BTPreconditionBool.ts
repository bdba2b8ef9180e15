import { BTPreconditionUseDB } from './BTPreconditionUseDB';

/** 1 and 0 count as true and false. A flag that was never set is neither. */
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
