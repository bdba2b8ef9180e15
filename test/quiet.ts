import { afterAll, afterEach, vi } from 'vitest';

/*
 * Global names before the first test. One process runs many test files, because starting a process takes a second. After each file all modules are
 * loaded anew, and the global names of its game are deleted.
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

/**
 * Vitest keeps a list of all spies, each with the whole game on which it spies: a hundred megabytes. It has no way to empty this list, so this
 * function does.
 */
function forgetSpies(): void {
  const { forEach } = Set.prototype;
  Set.prototype.forEach = function () {
    this.clear();
  };
  vi.clearAllMocks();
  Set.prototype.forEach = forEach;
}

/*
 * Errors that the game has reported with `console.error`. Each fails the test, because the game goes on after most errors and the test wouldn't
 * notice them. A test that provokes an error has to say so: `vi.spyOn(console, 'error').mockImplementation(() => {})`.
 */
const complaints: string[] = [];
const inWords = (word: unknown): string => (word instanceof Error ? (word.stack ?? word.message) : String(word));

console.error = (...words: unknown[]) => void complaints.push(words.map(inWords).join(' '));

afterEach(() => {
  const said = complaints.splice(0);
  if (said.length > 0) throw new Error(`the game complained ${said.length} times:\n${[...new Set(said)].slice(0, 5).join('\n')}`);
});
