import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import * as fontkit from 'fontkit';
import subsetFont from 'subset-font';
import type { FontCut } from '@/engine/text/fontCut';
import type { AssetOutput } from './assetOutput';
import { root } from './prepare.mjs';

const faces = [
  { face: 'title', css: '@fontsource/zcool-kuaile/400.css', axes: undefined },
  // The four weights of the look.
  { face: 'text', css: '@fontsource-variable/noto-sans-sc/index.css', axes: { wght: { min: 500, max: 800 } } },
] as const;

const cacheFolder = join(root, 'node_modules/.cache/fonts');
const require = createRequire(import.meta.url);

/** Every sign that the game itself can show; players may type others. */
function collectSigns(): Set<string> {
  const signs = new Set<string>();
  for (let code = 32; code < 127; code++) signs.add(String.fromCharCode(code));
  for (const folder of ['src', 'content', 'art']) {
    for (const file of readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' })) {
      if (!/\.(ts|json)$/.test(file) || file.endsWith('.test.ts')) continue;
      for (const sign of readFileSync(join(root, folder, file), 'utf8')) if (sign > '~') signs.add(sign);
    }
  }
  return signs;
}

/** The typefaces come in about a hundred pieces each, with the signs that a piece may hold. */
function piecesOf(css: string): { file: string; holds(sign: string): boolean }[] {
  const path = require.resolve(css);
  const rules = readFileSync(path, 'utf8').matchAll(/url\((\S+?\.woff2)\)[^}]*unicode-range: ([^;]+);/g);
  return [...rules].map(([, file, list]) => {
    const ranges = list!.split(',').map((range) => {
      const [from, to] = range.trim().slice(2).split('-');
      return [Number.parseInt(from!, 16), Number.parseInt(to ?? from!, 16)] as const;
    });
    const holds = (sign: string) => {
      const code = sign.codePointAt(0)!;
      return ranges.some(([from, to]) => code >= from && code <= to);
    };
    return { file: join(dirname(path), file!), holds };
  });
}

/** Cuts a piece down to the wanted signs, as far as it has them. What was cut before comes from the cache. */
async function cut(file: string, wanted: string, axes: (typeof faces)[number]['axes']): Promise<{ signs: string; data: Buffer }> {
  const key = createHash('sha1')
    .update(JSON.stringify([file.slice(root.length), wanted, axes]))
    .digest('hex');
  const data = join(cacheFolder, `${key}.woff2`);
  const note = join(cacheFolder, `${key}.txt`);
  if (!existsSync(note)) {
    const whole = readFileSync(file);
    const font = fontkit.create(whole) as fontkit.Font;
    const signs = [...wanted].filter((sign) => font.hasGlyphForCodePoint(sign.codePointAt(0)!)).join('');
    writeFileSync(data, signs ? await subsetFont(whole, signs, { targetFormat: 'woff2', ...(axes && { variationAxes: axes }) }) : '');
    writeFileSync(note, signs);
  }
  return { signs: readFileSync(note, 'utf8'), data: readFileSync(data) };
}

/** Both typefaces with the signs of the game and no others: a tenth of their weight, and there before the first word is drawn. */
export async function cutFonts(out: AssetOutput): Promise<void> {
  mkdirSync(cacheFolder, { recursive: true });
  const signs = [...collectSigns()].sort();
  const cuts: FontCut[] = [];
  const parts: Buffer[] = [];
  let at = 0;
  for (const { face, css, axes } of faces) {
    const open = new Set(signs);
    for (const { file, holds } of piecesOf(css).reverse()) {
      const wanted = [...open].filter(holds).join('');
      if (!wanted) continue;
      const piece = await cut(file, wanted, axes);
      if (!piece.signs) continue;
      for (const sign of piece.signs) open.delete(sign);
      cuts.push({ face, signs: piece.signs, at, size: piece.data.length });
      parts.push(piece.data);
      at += piece.data.length;
    }
  }
  out.file('fonts/cuts', 'json', JSON.stringify(cuts));
  out.file('fonts/data', 'binary', Buffer.concat(parts), 'bin');
}
