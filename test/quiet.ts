import { afterEach } from 'vitest';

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
