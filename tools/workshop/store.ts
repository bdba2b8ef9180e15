import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync, utimesSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { deserialize, serialize } from 'node:v8';
import { root } from '../prepare.mjs';

/** Returns the folder of the first working tree, because all trees of a repository use its cache. */
function firstTree(): string {
  const git = join(root, '.git');
  if (!existsSync(git) || !statSync(git).isFile()) return root;
  return /^gitdir: (.+)[\\/]\.git[\\/]worktrees[\\/]/.exec(readFileSync(git, 'utf8'))?.[1] ?? root;
}

const folder = process.env.ASSET_CACHE ?? join(firstTree(), 'node_modules/.cache/assets');
/** Bytes. If the cache is larger, the results that were unused for longest are deleted, down to a half. */
const MOST = 600e6;

const place = (key: string): string => join(folder, key);
/** Returns the keys of all results: none before the first one, and after `npm ci`, which deletes the folder. */
const kept = (): string[] => (existsSync(folder) ? readdirSync(folder) : []);

/** Everything that took long to make, by the hash of what it was made from. */
export const store = {
  isEmpty: (): boolean => kept().length === 0,
  has: (key: string): boolean => existsSync(place(key)),

  read(key: string): unknown {
    const now = new Date();
    utimesSync(place(key), now, now);
    return deserialize(readFileSync(place(key)));
  },

  /** Writes a file whole or not at all, because other processes may read it at the same moment. */
  write(key: string, value: unknown): void {
    mkdirSync(folder, { recursive: true });
    const making = place(`${key}-${process.pid}`);
    writeFileSync(making, serialize(value));
    renameSync(making, place(key));
  },

  tidy(): void {
    const files = kept().flatMap((key) => {
      const found = statSync(place(key), { throwIfNoEntry: false });
      return found ? { key, size: found.size, used: found.mtimeMs } : [];
    });
    let weight = files.reduce((sum, { size }) => sum + size, 0);
    if (weight < MOST) return;
    for (const { key, size } of files.sort((a, b) => a.used - b.used)) {
      if (weight < MOST / 2) break;
      rmSync(place(key), { force: true });
      weight -= size;
    }
  },
};
