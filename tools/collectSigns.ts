import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { AssetOutput } from './assetOutput';
import { root } from './prepare.mjs';

const folders = ['src', 'content', 'art'];

/** Every sign that the game can show: both typefaces are loaded with them before the first word is drawn. */
export function collectSigns(out: AssetOutput): void {
  const signs = new Set<string>();
  for (let code = 32; code < 127; code++) signs.add(String.fromCharCode(code));
  for (const folder of folders) {
    for (const file of readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' })) {
      if (!/\.(ts|json)$/.test(file) || file.endsWith('.test.ts')) continue;
      for (const sign of readFileSync(join(root, folder, file), 'utf8')) if (sign > '~') signs.add(sign);
    }
  }
  out.file('text/signs', 'text', [...signs].sort().join(''));
}
