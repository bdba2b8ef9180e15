/*
 * Writes a small tree of modules to a temporary folder, changes one file at a time, and checks
 * whether `stateOf` returns another hash.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, relative } from 'node:path';
import { afterAll, expect, it, vi } from 'vitest';
import { root } from '../prepare.mjs';

const folder = mkdtempSync(join(tmpdir(), 'sources-'));
afterAll(() => rmSync(folder, { recursive: true }));

async function stateWith(files: Record<string, string>): Promise<string> {
  for (const [name, text] of Object.entries(files)) writeFileSync(join(folder, name), text);
  // `sources.ts` keeps the hash of each file it has read for as long as it stays loaded, so
  // without a fresh module the second call would return the old state.
  vi.resetModules();
  // `stateOf` joins its paths to the root, so the temporary folder has to be given relative to it.
  return (await import('./sources')).stateOf(relative(root, join(folder, 'house.ts')));
}

const plain = {
  'house.ts':
    "import type { Tone } from './tone';\nimport {\n  door,\n  window,\n} from './parts';\nconst roof = () => import('./roof');\nmake(new URL('./chimney.ts', import.meta.url));\n",
  'chimney.ts': 'export default 1;\n',
  'parts.ts': "export { door } from './door';\nexport const window = 1;\n",
  'door.ts': 'export const door = 1;\n',
  'roof.ts': 'export const roof = 1;\n',
  'tone.ts': 'export type Tone = 1;\n',
};

// If a change weren't noticed, the old picture would stay in the game.
it.each([
  ['the module itself', 'house.ts', true],
  ['what it imports', 'parts.ts', true],
  ['what that passes on', 'door.ts', true],
  ['what loads later', 'roof.ts', true],
  ['what runs in another process', 'chimney.ts', true],
  ['a type, which draws nothing', 'tone.ts', false],
] as const)('whether a change in %s is noticed', async (_what, file, noticed) => {
  const before = await stateWith(plain);
  // An added comment is enough, because the hash covers the whole text.
  const after = await stateWith({ ...plain, [file]: `${plain[file]}// new\n` });
  expect(after !== before).toBe(noticed);
});
