import { afterAll, afterEach, vi } from 'vitest';

/*
 * One process plays many files, because starting one takes a second. Each file begins afresh: modules are read anew, and the global names of a
 * game, its dialogs and managers, are deleted.
 */
const namesBefore = new Set(Object.keys(globalThis));
afterAll(async () => {
  // Modules may still be loading for the last test.
  await vi.dynamicImportSettled();
  for (const name of Object.keys(globalThis)) if (!namesBefore.has(name)) Reflect.deleteProperty(globalThis, name);
  vi.unstubAllEnvs();
  forgetSpies();
  vi.resetModules();
});

/** Vitest lists all spies, each with the game on which it spies: a hundred megabytes. It has no way to empty the list, so this one does. */
function forgetSpies(): void {
  const { forEach } = Set.prototype;
  Set.prototype.forEach = function () {
    this.clear();
  };
  vi.clearAllMocks();
  Set.prototype.forEach = forEach;
}

/*
 * Each `console.error` of the game fails the test. The game goes on after most errors, so that a player loses nothing, and a test would not notice
 * them. A test that provokes an error has to say so: `vi.spyOn(console, 'error').mockImplementation(() => {})`.
 */
const complaints: string[] = [];
const inWords = (word: unknown): string => (word instanceof Error ? (word.stack ?? word.message) : String(word));

console.error = (...words: unknown[]) => void complaints.push(words.map(inWords).join(' '));

afterEach(() => {
  const said = complaints.splice(0);
  if (said.length > 0) throw new Error(`the game complained ${said.length} times:\n${[...new Set(said)].slice(0, 5).join('\n')}`);
});
