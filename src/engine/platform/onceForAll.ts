/** By what it is, and then by what it was made of. */
type Kept = Map<unknown, unknown>;

/**
 * What is made of files, texts or other such things, and never changes afterwards. Games that Node plays side by side or one after the other
 * share it: `tools/headlessLoader.mjs` keeps it for them. Whoever writes into it hears so at once. On a page there is one game, and nothing
 * to keep.
 */
export function onceForAll<T>(what: string, sources: readonly unknown[], make: () => T): T {
  let kept = (globalThis as { madeForAllGames?: Kept }).madeForAllGames;
  if (!kept) return make();
  for (const key of [what, ...sources]) {
    if (!kept.has(key)) kept.set(key, new Map());
    kept = kept.get(key) as Kept;
  }
  if (!kept.has(MADE)) kept.set(MADE, frozen(make()));
  return kept.get(MADE) as T;
}
const MADE = 'made';

/** Lists and rows with all that is in them. Others know themselves what may change. */
function frozen<T>(value: T): T {
  if (typeof value !== 'object' || value === null || Object.isFrozen(value)) return value;
  const kind: unknown = Object.getPrototypeOf(value);
  if (kind !== Array.prototype && kind !== Object.prototype) return value;
  for (const part of Object.values(value)) frozen(part);
  return Object.freeze(value);
}
