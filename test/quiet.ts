import { afterAll, afterEach, vi } from 'vitest';

/*
 * One process plays many files, for to begin it takes a second each time. None finds what another has left: modules are read anew, and the
 * names of a game, its dialogs and managers, go with it.
 */
const namesBefore = new Set(Object.keys(globalThis));
afterAll(async () => {
  // What a test has opened last may still be on its way.
  await vi.dynamicImportSettled();
  for (const name of Object.keys(globalThis)) if (!namesBefore.has(name)) Reflect.deleteProperty(globalThis, name);
  vi.unstubAllEnvs();
  forgetSpies();
  vi.resetModules();
});

/** Vitest keeps a list of all spies, to clear them, and with each the game on which it has spied: a hundred megabytes. Nothing else ends that list. */
function forgetSpies(): void {
  const { forEach } = Set.prototype;
  Set.prototype.forEach = function () {
    this.clear();
  };
  vi.clearAllMocks();
  Set.prototype.forEach = forEach;
}

/*
 * What the game complains of is a fault: lists of steps go on behind one that has thrown, so that a player keeps his evening, but a test
 * that saw nothing of it proves nothing. Who provokes a complaint says so: `vi.spyOn(console, 'error').mockImplementation(() => {})`.
 */
const complaints: string[] = [];
const inWords = (word: unknown): string => (word instanceof Error ? (word.stack ?? word.message) : String(word));

console.error = (...words: unknown[]) => void complaints.push(words.map(inWords).join(' '));

afterEach(() => {
  const said = complaints.splice(0);
  if (said.length > 0) throw new Error(`the game complained ${said.length} times:\n${[...new Set(said)].slice(0, 5).join('\n')}`);
});
