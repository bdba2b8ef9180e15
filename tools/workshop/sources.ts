import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { root } from '../prepare.mjs';

const aliases: Record<string, string> = { '@': 'src', '#art': 'art', '#content': 'content' };
/** Finds the modules with which a module runs, also in another process. Types don't count, and packages are covered by the lock file. */
const imports = /^(?:import|export) (?!type )(?:[^;']*? from )?'([^']+)'|\bimport\('([^']+)'\)|\bnew URL\('([^']+\.ts)'/gm;

interface Source {
  hash: string;
  imports: string[];
}
const known = new Map<string, Source>();

export const hashOf = (...values: unknown[]): string => createHash('sha1').update(JSON.stringify(values)).digest('hex');

function resolve(from: string, name: string): string[] {
  const [start = '', ...rest] = name.split('/');
  const folder = start.startsWith('.') ? join(dirname(from), start) : start in aliases ? join(root, aliases[start]!) : null;
  if (!folder) return [];
  const path = join(folder, ...rest);
  const file = [path, `${path}.ts`].find((one) => existsSync(one) && statSync(one).isFile());
  if (!file) throw new Error(`${from} imports "${name}", which does not exist`);
  return [file];
}

function read(file: string): Source {
  const text = readFileSync(file, 'utf8');
  const names = [...text.matchAll(imports)].map(([, fixed, lazy, elsewhere]) => (fixed ?? lazy ?? elsewhere)!);
  return { hash: hashOf(text), imports: names.flatMap((name) => resolve(file, name)) };
}

/** Returns a text that changes with any file of which these modules, or all modules of these folders, are made. Paths begin at the root. */
export function stateOf(...paths: string[]): string {
  const met = new Set<string>();
  const open = ['package-lock.json', ...paths].flatMap((path) =>
    statSync(join(root, path)).isFile()
      ? join(root, path)
      : readdirSync(join(root, path), { recursive: true, encoding: 'utf8' }).map((file) => join(root, path, file)),
  );
  for (let file = open.pop(); file; file = open.pop()) {
    if (met.has(file) || !/\.(ts|mjs|json)$/.test(file) || file.endsWith('.test.ts')) continue;
    met.add(file);
    if (!known.has(file)) known.set(file, read(file));
    open.push(...known.get(file)!.imports);
  }
  return hashOf([...met].sort().map((file) => [file.slice(root.length), known.get(file)!.hash]));
}
