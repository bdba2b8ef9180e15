import { readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join, relative } from 'node:path';
import type { FontCut } from '@/engine/text/fontCut';
import type { AssetOutput } from '../assetOutput';
import { root } from '../prepare.mjs';
import { make } from '../workshop/workshop';
import type cutFont from './cutFont';

const READ = '@fontsource-variable/noto-sans-sc/index.css';
const isDigit = (sign: string): boolean => /[0-9]/.test(sign);
const faces = [
  // Its own 0 reads as 口: the round face borrows its figures.
  { face: 'title', css: '@fontsource/zcool-kuaile/400.css', axes: undefined, takes: (sign: string) => !isDigit(sign) },
  { face: 'title', css: READ, axes: { wght: 800 }, takes: isDigit },
  // The four weights of the look.
  { face: 'text', css: READ, axes: { wght: { min: 500, max: 800 } }, takes: () => true },
] as const;

const require = createRequire(import.meta.url);

/** Every sign that the game itself can show; players may type others. */
export function signsOfGame(): string[] {
  const signs = new Set<string>();
  for (let code = 32; code < 127; code++) signs.add(String.fromCharCode(code));
  for (const folder of ['src', 'content', 'art']) {
    for (const file of readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' })) {
      if (!/\.(ts|json)$/.test(file) || file.endsWith('.test.ts')) continue;
      for (const sign of readFileSync(join(root, folder, file), 'utf8')) if (sign > '~') signs.add(sign);
    }
  }
  return [...signs].sort();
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

type Piece = ReturnType<typeof piecesOf>[number];
interface Cut {
  piece: Piece;
  signs: string;
  data: Uint8Array;
}

/** Each sign comes from the first piece that says it has it, or, when that is not so, from another one. */
async function cutPieces(pieces: readonly Piece[], signs: readonly string[], axes: (typeof faces)[number]['axes']): Promise<Cut[]> {
  const open = new Set(signs);
  const cuts = await Promise.all(
    pieces.flatMap((piece) => {
      const wanted = [...open].filter(piece.holds);
      for (const sign of wanted) open.delete(sign);
      return wanted.length > 0
        ? [
            make<typeof cutFont>(new URL('./cutFont.ts', import.meta.url), relative(root, piece.file), wanted.join(''), axes).then((cut) => ({
              piece,
              wanted,
              ...cut,
            })),
          ]
        : [];
    }),
  );
  const lacking = cuts.flatMap(({ wanted, signs }) => wanted.filter((sign) => !signs.includes(sign)));
  if (lacking.length === 0) return cuts;
  const others = pieces.filter((piece) => !cuts.some((cut) => cut.piece === piece));
  return [...cuts.filter(({ signs }) => signs), ...(await cutPieces(others, lacking, axes))];
}

/** Both typefaces with the signs of the game and no others: a tenth of their weight, and there before the first word is drawn. */
export async function packFonts(out: AssetOutput): Promise<void> {
  const signs = signsOfGame();
  const made = faces.map(async ({ face, css, axes, takes }) => {
    const pieces = piecesOf(css).reverse();
    const cuts = await cutPieces(pieces, signs.filter(takes), axes);
    return cuts.sort((a, b) => pieces.indexOf(a.piece) - pieces.indexOf(b.piece)).map((cut) => ({ face, ...cut }));
  });
  const cuts: FontCut[] = [];
  const parts: Uint8Array[] = [];
  let at = 0;
  for (const { face, signs, data } of (await Promise.all(made)).flat()) {
    cuts.push({ face, signs, at, size: data.length });
    parts.push(data);
    at += data.length;
  }
  out.file('fonts/cuts', 'json', JSON.stringify(cuts));
  out.file('fonts/data', 'binary', Buffer.concat(parts), 'bin');
}
