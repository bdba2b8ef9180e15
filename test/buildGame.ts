import { rmSync } from 'node:fs';
import { build } from 'vite';

/** Bundles the whole game once a run, into the folder that `vitest.config.ts` chose. */
export default async function buildGame(): Promise<() => void> {
  const out = process.env.GAME_OUT;
  if (!out) throw new Error('GAME_OUT is set by vitest.config.ts');
  await build({ configFile: 'vite.headless.config.ts' });
  return () => rmSync(out, { recursive: true, force: true });
}
