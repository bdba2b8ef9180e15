import { createHash } from 'node:crypto';
import { existsSync, readdirSync, renameSync, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { build } from 'vite';
import { root } from '../prepare.mjs';

const cacheFolder = join(root, 'node_modules/.cache/page');
const sources = ['src', 'art', 'content', 'index.html', 'vite.config.ts', 'package-lock.json'];
/** Folders of older builds are kept for a while: open pages still load from them. */
const KEPT = 3600_000;

/** Changes whenever a file that the page is made of does. */
function stateOfSources(): string {
  const hash = createHash('sha1');
  for (const source of sources) {
    const path = join(root, source);
    const files = statSync(path).isDirectory() ? readdirSync(path, { recursive: true, encoding: 'utf8' }).map((file) => join(path, file)) : [path];
    for (const file of files.sort()) {
      const { mtimeMs, size } = statSync(file);
      hash.update(`${file} ${mtimeMs} ${size}\n`);
    }
  }
  return hash.digest('hex').slice(0, 12);
}

/** Builds the page unless this state of it is there already, and answers its folder. The assets stay where they are. */
export async function buildPage({ minify = false } = {}): Promise<string> {
  const folder = join(cacheFolder, `${stateOfSources()}${minify ? '-small' : ''}`);
  if (existsSync(folder)) return folder;
  const making = `${folder}-${process.pid}`;
  await build({ root, logLevel: 'warn', build: { outDir: making, emptyOutDir: true, copyPublicDir: false, minify } });
  if (existsSync(folder)) rmSync(making, { recursive: true });
  else renameSync(making, folder);
  for (const old of readdirSync(cacheFolder)) {
    const path = join(cacheFolder, old);
    if (path !== folder && Date.now() - statSync(path).mtimeMs > KEPT) rmSync(path, { recursive: true, force: true });
  }
  return folder;
}
