import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { AssetManifest, FileKind, PictureEntry } from '@/engine/assetManifest';

export const assetFolder = fileURLToPath(new URL('../build/public/', import.meta.url));

/** Collects what the steps of the asset build produce and writes the manifest at the end. */
export class AssetOutput {
  readonly manifest: AssetManifest = { files: {}, sheets: {}, pictures: {} };

  /** `path` is the name by which the game asks; `extension` only names the file. */
  file(path: string, kind: FileKind, data: string | Uint8Array, extension = kind === 'json' || kind === 'skeleton' ? 'json' : 'txt'): void {
    if (path in this.manifest.files) throw new Error(`the asset ${path} is made twice`);
    const url = `${path}.${extension}`;
    this.write(url, data);
    this.manifest.files[path] = { kind, url };
  }

  sound(path: string, mp3: Uint8Array, sound: { seconds: number; loops: boolean }): void {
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
    this.write(url, image);
    this.manifest.sheets[name] = { url, ...size };
    for (const [path, entry] of Object.entries(pictures)) {
      if (path in this.manifest.pictures) throw new Error(`the picture ${path} is drawn twice`);
      this.manifest.pictures[path] = { sheet: name, ...entry };
    }
  }

  finish(): void {
    this.write('assets.json', JSON.stringify(this.manifest));
  }

  private write(url: string, data: string | Uint8Array): void {
    const file = join(assetFolder, url);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, data);
  }
}
