import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import { root } from './prepare.mjs';

/** Rows, pictures and sounds as their sources are now; two seconds when nothing has changed. A process of its own, for each step asks only once what lies there. */
export const makeAssets = async (): Promise<void> => {
  await promisify(execFile)(process.execPath, ['--import', 'tsx', 'tools/assets.ts'], { cwd: root });
};
