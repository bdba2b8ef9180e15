import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import { root } from './prepare.mjs';

/**
 * Builds rows, pictures and sounds from their present sources, which takes two seconds if nothing has changed. It needs a process of its own, because
 * each step looks only once at its files.
 */
export const makeAssets = async (): Promise<void> => {
  await promisify(execFile)(process.execPath, ['--import', 'tsx', 'tools/assets.ts'], { cwd: root });
};
