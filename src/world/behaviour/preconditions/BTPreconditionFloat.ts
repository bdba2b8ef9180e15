/*
 * Holds a condition on a number from the blackboard: `check` reads the key through the base class,
 * then picks the comparison for `func` from a table.
 */
import { BTPreconditionUseDB } from './BTPreconditionUseDB';

const FloatFunction = { LessThan: 1, LessThanOrEqualTo: 2, GreaterThan: 3, GreaterThanOrEqualTo: 4, EqualTo: 5 } as const;
export type FloatFunction = (typeof FloatFunction)[keyof typeof FloatFunction];

const compare: Record<FloatFunction, (value: number, rhs: number) => boolean> = {
  [FloatFunction.LessThan]: (value, rhs) => value < rhs,
  [FloatFunction.LessThanOrEqualTo]: (value, rhs) => value <= rhs,
  [FloatFunction.GreaterThan]: (value, rhs) => value > rhs,
  [FloatFunction.GreaterThanOrEqualTo]: (value, rhs) => value >= rhs,
  [FloatFunction.EqualTo]: (value, rhs) => value === rhs,
};

/** Compares a key of the blackboard with a number. It never holds for a value that isn't a number. */
export class BTPreconditionFloat extends BTPreconditionUseDB {
  constructor(
    key: string,
    private readonly rhs: number,
    private readonly func: FloatFunction,
  ) {
    super(key);
  }
  override check(): boolean {
    const { value } = this;
    // With `LessThanOrEqualTo` and `rhs` 5, a value of 5 holds and 5.1 doesn't. A `func` without
    // an entry gives undefined, which `??` turns into false.
    return typeof value === 'number' && (compare[this.func]?.(value, this.rhs) ?? false);
  }
}
