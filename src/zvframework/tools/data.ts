/** Visits all entries. A visitor that returns `true` ends the walk. */
export function forEachMap<T>(map: Record<string, T>, visit: (key: string, value: T) => unknown): void {
  for (const key of Object.keys(map)) if (visit(key, map[key]!) === true) return;
}
export const getObjSize = (map: object): number => Object.keys(map).length;

/** Sorts by one field, or by several in the order of their importance. A leading "-" reverses a field's order. */
export function sortArrayByField<T extends object>(list: T[], fields: string | readonly string[]): T[] {
  const order = typeof fields === 'string' ? [fields] : fields;
  return list.sort((a, b) => {
    for (const field of order) {
      const down = field.startsWith('-');
      const name = down ? field.slice(1) : field;
      const x = Reflect.get(a, name) as number | string;
      const y = Reflect.get(b, name) as number | string;
      if (x !== y) return x < y === down ? 1 : -1;
    }
    return 0;
  });
}

export const clamp = (value: number, min: number, max: number): number => Math.max(min, Math.min(max, value));
export const clampf = clamp;
export const sum = (numbers: readonly number[]): number => numbers.reduce((all, one) => all + one, 0);
/** Adds up the amounts of equal items, so that each item appears once. */
export function sumByItem(items: readonly (readonly [itemId: number, amount: number])[]): [itemId: number, amount: number][] {
  const sums = new Map<number, number>();
  for (const [itemId, amount] of items) sums.set(itemId, (sums.get(itemId) ?? 0) + amount);
  return [...sums];
}
/**
 * Removes floating-point errors: three buns at 0.7 are 2.1. Call it before rounding up or down, because 1500 × 0.018 is a little less than 27 for the
 * machine.
 */
export const exact = (amount: number): number => Math.round(amount * 1e6) / 1e6;
const TINY = 1e-6;
export const approximationZero = (value: number): boolean => Math.abs(value) < TINY;
export const approximation = (a: number, b: number): boolean => approximationZero(a - b);
export const equal = (a: number, b: number, tolerance: number): boolean => Math.abs(a - b) <= tolerance;

type Plain = Record<string, unknown>;
const kind = (value: unknown): 'list' | 'object' | 'other' =>
  Array.isArray(value) ? 'list' : typeof value === 'object' && value !== null ? 'object' : 'other';

function compare(a: unknown, b: unknown, objects: (a: Plain, b: Plain) => boolean, same: (a: unknown, b: unknown) => boolean): boolean {
  if (kind(a) !== kind(b)) return false;
  if (kind(a) === 'list')
    return (a as unknown[]).length === (b as unknown[]).length && (a as unknown[]).every((one, i) => same(one, (b as unknown[])[i]));
  return kind(a) === 'object' ? objects(a as Plain, b as Plain) : a === b;
}

/** Deep equality; the order of keys does not matter. */
export const equalData = (a: unknown, b: unknown): boolean =>
  compare(
    a,
    b,
    (x, y) => getObjSize(x) === getObjSize(y) && Object.keys(x).every((key) => Object.hasOwn(y, key) && equalData(x[key], y[key])),
    equalData,
  );

/** Deep equality with the keys in the same order. */
export const equalObject = (a: unknown, b: unknown): boolean =>
  compare(
    a,
    b,
    (x, y) => {
      const other = Object.keys(y);
      return getObjSize(x) === other.length && Object.keys(x).every((key, i) => key === other[i] && equalObject(x[key], y[key]));
    },
    equalObject,
  );

/** Whether `whole` has everything that `part` has. */
export const containData = (whole: unknown, part: unknown): boolean =>
  compare(whole, part, (x, y) => getObjSize(x) >= getObjSize(y) && Object.keys(y).every((key) => containData(x[key], y[key])), containData);
