/*
 * Writes the files of the asset build under build/public/ and describes them in one manifest. Each
 * step fills an AssetOutput of its own, whose methods write a file at once and then enter it in
 * that step's manifest. Once the steps have ended, publish joins their manifests, whether new or
 * kept from an earlier run, and derives a version from them. It needs the manifest of every step,
 * because it deletes whatever none of them lists.
 */
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { type AssetManifest, type FileKind, type PictureEntry, packManifest, VERSION } from '@/engine/assetManifest';
import { root } from './prepare.mjs';

export const assetFolder = join(root, 'build/public/');

/** Collects what one step of the asset build produces. */
export class AssetOutput {
  readonly manifest: AssetManifest = { files: {}, sheets: {}, pictures: {} };

  /** `path`: name by which the game asks for the file. `extension`: only for the name of the file. */
  file(path: string, kind: FileKind, data: string | Uint8Array, extension = kind === 'json' || kind === 'skeleton' ? 'json' : 'bin'): void {
    // The path 'cfg/res_log' of kind 'json' becomes 'cfg/res_log.json'.
    const url = `${path}.${extension}`;
    write(url, data);
    add('asset', this.manifest.files, { [path]: { kind, url } });
  }

  sound(path: string, mp3: Uint8Array, sound: { seconds: number; loops: boolean }): void {
    // This comes first, because it makes the entry that the next line extends.
    this.file(path, 'audio', mp3, 'mp3');
    this.manifest.files[path]!.sound = sound;
  }

  sheet(
    name: string,
    image: Uint8Array,
    size: { width: number; height: number; scale: number },
    pictures: Record<string, Omit<PictureEntry, 'sheet'>>,
  ): void {
    const url = `sheets/${name}.webp`;
    write(url, image);
    add('sheet', this.manifest.sheets, { [name]: { url, ...size } });
    add('picture', this.manifest.pictures, Object.fromEntries(Object.entries(pictures).map(([path, entry]) => [path, { sheet: name, ...entry }])));
  }
}

/** Writes the manifest of all steps together, and deletes files that none of them made. */
export function publish(parts: readonly AssetManifest[]): void {
  const whole: AssetManifest = { files: {}, sheets: {}, pictures: {} };
  for (const { files, sheets, pictures } of parts) {
    add('asset', whole.files, files);
    add('sheet', whole.sheets, sheets);
    add('picture', whole.pictures, pictures);
  }
  const manifest = { files: sorted(whole.files), sheets: sorted(whole.sheets), pictures: sorted(whole.pictures) };
  const hash = createHash('sha256').update(JSON.stringify(manifest));
  // A changed file can keep its url, so the contents count too. They are read in sorted order, or
  // the same files could give another version.
  for (const url of urlsOf(manifest)) hash.update(readFileSync(join(assetFolder, url)));
  const version = hash.digest('hex').slice(0, 12);
  write('assets.json', JSON.stringify(packManifest({ ...manifest, version })));
  write(VERSION, version);
  // Half-written files that an interrupted run left behind aren't in this set either, so they go
  // too.
  const wanted = new Set(['assets.json', VERSION, ...urlsOf(whole)].map((url) => join(assetFolder, url)));
  for (const entry of readdirSync(assetFolder, { recursive: true, withFileTypes: true })) {
    const file = join(entry.parentPath, entry.name);
    if (entry.isFile() && !wanted.has(file)) rmSync(file);
  }
}

/**
 * Looks only at whether the files exist, not at what is in them. Pictures need no look, as they
 * lie in sheets.
 */
export const isWhole = (manifest: AssetManifest): boolean => urlsOf(manifest).every((url) => existsSync(join(assetFolder, url)));

const urlsOf = ({ files, sheets }: AssetManifest): string[] => [...Object.values(files), ...Object.values(sheets)].map(({ url }) => url);

function add<T>(what: string, into: Record<string, T>, more: Record<string, T>): void {
  for (const [name, entry] of Object.entries(more)) {
    // Two steps that use the same name stop the build here, instead of one silently replacing the
    // other's entry.
    if (name in into) throw new Error(`the ${what} ${name} is made twice`);
    into[name] = entry;
  }
}

/** Steps end in any order, but the manifest has to be the same each time. */
const sorted = <T>(entries: Record<string, T>): Record<string, T> => Object.fromEntries(Object.entries(entries).sort(([a], [b]) => (a < b ? -1 : 1)));

/** Writes a file only if it has changed, so that browsers keep it. */
function write(url: string, data: string | Uint8Array): void {
  const file = join(assetFolder, url);
  const bytes = Buffer.from(data);
  if (existsSync(file) && readFileSync(file).equals(bytes)) return;
  mkdirSync(dirname(file), { recursive: true });
  // Renaming within a folder swaps the file in one go, so nobody reads half of it under its real
  // name.
  const making = `${file}.${process.pid}`;
  writeFileSync(making, bytes);
  renameSync(making, file);
}
