type Plain = Record<string, unknown>;
export const isPlain = (value: unknown): value is Plain => typeof value === 'object' && value !== null && !Array.isArray(value);

/** For each list and map of the defaults, an example of its entries, because the list or map itself is empty. */
const entries = new WeakMap<object, unknown>();

/** Returns an empty map whose entries must look like `entry`. */
export function mapOf<T>(entry: T): Record<string | number, T> {
  const map = {};
  entries.set(map, entry);
  return map;
}
/** Returns an empty list whose entries must look like `entry`. */
export function listOf<T>(entry: T): T[] {
  const list: T[] = [];
  entries.set(list, entry);
  return list;
}

/** Returns a number, also if it was saved as a text; NaN for anything else. */
const toNumber = (value: unknown): number =>
  typeof value === 'string' && value.trim() ? Number(value) : typeof value === 'number' ? value : Number.NaN;
/** Whether a value is a safe number. Beyond the largest safe integer adding one changes nothing, so a loop up to such a number would never end. */
const isNumber = (value: unknown): boolean => Math.abs(toNumber(value)) <= Number.MAX_SAFE_INTEGER;

function isLike(value: unknown, entry: unknown): boolean {
  if (entry === null || entry === undefined) return true;
  if (typeof entry === 'number') return isNumber(value);
  return typeof value === typeof entry && value !== null && Array.isArray(value) === Array.isArray(entry);
}

/**
 * Returns saved data in the shape of `fresh`, the data of a new game. Missing values, and those of another type, come from `fresh`, so that a damaged
 * save costs one value and not the game. Where `fresh` has null or undefined, every value is accepted.
 */
export function inShape<T>(saved: unknown, fresh: T): T {
  if (fresh === null || fresh === undefined) return (saved === undefined ? fresh : saved) as T;
  if (!isLike(saved, fresh)) return structuredClone(fresh);
  if (typeof fresh === 'number') return toNumber(saved) as T;
  if (typeof fresh !== 'object') return saved as T;
  const entry = entries.get(fresh);
  if (Array.isArray(saved) && Array.isArray(fresh)) {
    if (entry !== undefined) return saved.filter((one) => isLike(one, entry)).map((one) => inShape(one, entry)) as T;
    // If the list of a new game has entries, each place has its own meaning.
    return [...fresh.map((value, i) => inShape(saved[i], value)), ...saved.slice(fresh.length)] as T;
  }
  const whole: Plain = {};
  for (const [name, value] of Object.entries(saved as Plain)) {
    if (value === undefined || name === '__proto__' || Object.hasOwn(fresh, name)) continue;
    if (entry === undefined) whole[name] = value;
    else if (isLike(value, entry)) whole[name] = inShape(value, entry);
  }
  for (const [name, value] of Object.entries(fresh)) whole[name] = inShape((saved as Plain)[name], value);
  return whole as T;
}
