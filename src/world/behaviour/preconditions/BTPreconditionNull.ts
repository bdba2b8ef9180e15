/*
 * Tests whether a blackboard key yields undefined. While no database is attached the value is
 * undefined too, so `Null` holds and `NotNull` doesn't.
 */
import { BTPreconditionUseDB } from './BTPreconditionUseDB';

export const NullFunction = { NotNull: 1, Null: 2 } as const;
export type NullFunction = (typeof NullFunction)[keyof typeof NullFunction];

export class BTPreconditionNull extends BTPreconditionUseDB {
  constructor(
    key: string,
    private readonly func: NullFunction,
  ) {
    super(key);
  }
  override check(): boolean {
    const empty = this.value === undefined;
    return this.func === NullFunction.Null ? empty : this.func === NullFunction.NotNull && !empty;
  }
}
