import { rmSync } from 'node:fs';
import { build } from 'vite';
import type { TestProject } from 'vitest/node';
import { makeAssets } from '../tools/makeAssets';

/** Builds the game, with its present tables and pictures, into the folder that `vitest.config.ts` has chosen. */
const buildAll = () => Promise.all([makeAssets(), build({ configFile: 'vite.headless.config.ts' })]);

/** Builds once for all tests of a run, and again for each later run while Vitest watches. */
export default async function buildGame(project: TestProject): Promise<() => void> {
  const out = process.env.GAME_OUT;
  if (!out) throw new Error('GAME_OUT is set by vitest.config.ts');
  await buildAll();
  project.onTestsRerun(async () => void (await buildAll()));
  return () => rmSync(out, { recursive: true, force: true });
}
