type Plain = Record<string, unknown>;
export const isPlain = (value: unknown): value is Plain => typeof value === 'object' && value !== null && !Array.isArray(value);

/** What the entries of a list or a map look like; both begin empty, and so tell nothing of it themselves. */
const entries = new WeakMap<object, unknown>();

/** An empty map whose entries look like this one. */
export function mapOf<T>(entry: T): Record<string | number, T> {
  const map = {};
  entries.set(map, entry);
  return map;
}
/** An empty list whose entries look like this one. */
export function listOf<T>(entry: T): T[] {
  const list: T[] = [];
  entries.set(list, entry);
  return list;
}

/** A number that came back as a text is still that number. */
const toNumber = (value: unknown): number =>
  typeof value === 'string' && value.trim() ? Number(value) : typeof value === 'number' ? value : Number.NaN;
/** Whether it is a number that can still grow: beyond the largest safe one, one more is the same number, and a loop up to it never ends. */
const isNumber = (value: unknown): boolean => Math.abs(toNumber(value)) <= Number.MAX_SAFE_INTEGER;

function isLike(value: unknown, entry: unknown): boolean {
  if (entry === null || entry === undefined) return true;
  if (typeof entry === 'number') return isNumber(value);
  return typeof value === typeof entry && value !== null && Array.isArray(value) === Array.isArray(entry);
}

/**
 * What was saved, in the shape of what a fresh game begins with: whatever is missing or of another kind is as in a fresh game.
 * A damaged save then costs one value, and not the game. Where the fresh value is null or nothing, everything is taken.
 */
export function inShape<T>(saved: unknown, fresh: T): T {
  if (fresh === null || fresh === undefined) return (saved === undefined ? fresh : saved) as T;
  if (!isLike(saved, fresh)) return structuredClone(fresh);
  if (typeof fresh === 'number') return toNumber(saved) as T;
  if (typeof fresh !== 'object') return saved as T;
  const entry = entries.get(fresh);
  if (Array.isArray(saved) && Array.isArray(fresh)) {
    if (entry !== undefined) return saved.filter((one) => isLike(one, entry)).map((one) => inShape(one, entry)) as T;
    // Where a fresh game has something in a list, each place has its own meaning.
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
