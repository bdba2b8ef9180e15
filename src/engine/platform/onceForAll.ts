/** Shared values, found by their kind and then by each source that they were made of. */
type Kept = Map<unknown, unknown>;

/**
 * Returns something that is made of files or texts and never changes afterwards, such as parsed tables. Games that Node plays side by side or one
 * after the other share it: `tools/headlessLoader.mjs` keeps it for them. Code that writes into it gets an error. On a page there is only one game,
 * so nothing is kept.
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

/** Freezes lists and rows with all that is in them. Objects of a class decide themselves what may change. */
function frozen<T>(value: T): T {
  if (typeof value !== 'object' || value === null || Object.isFrozen(value)) return value;
  const kind: unknown = Object.getPrototypeOf(value);
  if (kind !== Array.prototype && kind !== Object.prototype) return value;
  for (const part of Object.values(value)) frozen(part);
  return Object.freeze(value);
}
