// What `npm start` and `npm test` need before any package is there: plain Node, no dependencies.
import { spawn } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Runs a program of `node_modules/.bin` or of the machine, and returns whether it succeeded. */
export function attempt(title, program, args = [], env = {}) {
  const started = Date.now();
  console.log(`\n▸ ${title}`);
  const path = `${join(root, 'node_modules', '.bin')}${delimiter}${process.env.PATH ?? ''}`;
  return new Promise((resolve) => {
    const end = (bWell, why = '') => {
      console.log(`${bWell ? '✓' : '✗'} ${title}${why} (${((Date.now() - started) / 1000).toFixed(1)} s)`);
      resolve(bWell);
    };
    const child = spawn(program, args, {
      cwd: root,
      stdio: 'inherit',
      shell: process.platform === 'win32',
      env: { ...process.env, ...env, PATH: path },
    });
    child.on('error', (error) => end(false, `: ${error.message}`));
    child.on('exit', (code) => end(code === 0));
  });
}

/** Runs a step that all others need: its failure ends the process. */
export async function run(...what) {
  if (!(await attempt(...what))) process.exit(1);
}

/** Ends the process with a plain message, because this machine lacks something. */
export function giveUp(words) {
  console.error(`✗ ${words}`);
  process.exit(1);
}

/** For Node below 24: the first minor version with which all packages run. Odd versions are left out, because nobody maintains them any more. */
const oldest = { 20: 19, 22: 12 };

/** Installs the packages when the folder is missing or older than the lock file says. */
export async function prepare() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 24 && !(minor >= oldest[major])) giveUp(`This needs Node 20.19, 22.12, 24 or newer; this is ${process.versions.node}.`);
  const installed = join(root, 'node_modules', '.package-lock.json');
  if (!existsSync(installed) || !sameLock(installed))
    await run('Installing the packages', 'npm', ['ci', '--no-audit', '--no-fund', '--prefer-offline']);
}

function sameLock(installed) {
  const versions = (file) =>
    Object.entries(JSON.parse(readFileSync(file, 'utf8')).packages)
      .filter(([name, entry]) => name && !entry.optional)
      .map(([name, entry]) => `${name}@${entry.version}`);
  const there = new Set(versions(installed));
  return versions(join(root, 'package-lock.json')).every((entry) => there.has(entry));
}

/** Chromium on this machine: the setting CHROMIUM, or the first one on PATH. */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];
  const folders = (process.env.PATH ?? '').split(delimiter);
  return folders.flatMap((folder) => names.map((name) => join(folder, name))).find((file) => existsSync(file));
}
