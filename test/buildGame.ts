import { execFile } from 'node:child_process';
import { rmSync } from 'node:fs';
import { promisify } from 'node:util';
import { build } from 'vite';
import type { TestProject } from 'vitest/node';
import { root } from '../tools/prepare.mjs';

/** Rows, pictures and code as they are now: the assets, and the whole game in the folder that `vitest.config.ts` chose. */
const buildAll = () =>
  Promise.all([
    promisify(execFile)(process.execPath, ['--import', 'tsx', 'tools/assets.ts'], { cwd: root }),
    build({ configFile: 'vite.headless.config.ts' }),
  ]);

/** Builds once for all tests of a run, and again for each later one of a watching Vitest. */
export default async function buildGame(project: TestProject): Promise<() => void> {
  const out = process.env.GAME_OUT;
  if (!out) throw new Error('GAME_OUT is set by vitest.config.ts');
  await buildAll();
  project.onTestsRerun(async () => void (await buildAll()));
  return () => rmSync(out, { recursive: true, force: true });
}
