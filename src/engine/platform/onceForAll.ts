/**
 * What takes a while to make out of a text, and never changes afterwards. Games that Node plays side by side or one after the other share
 * it: `tools/headlessLoader.mjs` keeps it for them, by its text. On a page there is one game, and nothing to keep.
 */
export function onceForAll<T>(text: () => string, make: () => T): T {
  const kept = (globalThis as { madeForAllGames?: Map<string, unknown> }).madeForAllGames;
  if (!kept) return make();
  const key = text();
  if (!kept.has(key)) kept.set(key, make());
  return kept.get(key) as T;
}
