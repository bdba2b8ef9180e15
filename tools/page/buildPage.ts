import { createHash } from 'node:crypto';
import { existsSync, readdirSync, renameSync, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { build } from 'vite';
import { root } from '../prepare.mjs';

const cacheFolder = join(root, 'node_modules/.cache/page');
const sources = ['src', 'art', 'content', 'index.html', 'vite.config.ts', 'package-lock.json'];
/** Milliseconds for which folders of older builds are kept, because open pages still load from them. */
const KEPT = 3600_000;

/** Returns a text that changes with any file of which the page is made. */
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

/** Builds the page unless this version of it exists already, and returns its folder. The assets aren't copied. */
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
