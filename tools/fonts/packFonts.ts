import { readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join, relative } from 'node:path';
import type { Face } from '@/engine/text/font';
import type { FontCut } from '@/engine/text/fontCut';
import type { AssetOutput } from '../assetOutput';
import { root } from '../prepare.mjs';
import { make } from '../workshop/workshop';
import type cutFont from './cutFont';

const READ = '@fontsource-variable/noto-sans-sc/index.css';
const isDigit = (sign: string): boolean => /[0-9]/.test(sign);
const faces = [
  // The 0 of this typeface looks like 口, so titles take their digits from the typeface for texts.
  { face: 'title', css: '@fontsource/zcool-kuaile/400.css', axes: undefined, takes: (sign: string) => !isDigit(sign) },
  { face: 'title', css: READ, axes: { wght: 800 }, takes: isDigit },
  // The four weights that the game uses.
  { face: 'text', css: READ, axes: { wght: { min: 500, max: 800 } }, takes: () => true },
] as const;

const require = createRequire(import.meta.url);

/**
 * A character in at least this many files is loaded at the start, because everybody needs it soon. For titles it takes more files, because there are
 * fewer titles than texts.
 */
const COMMON = { title: 40, text: 30 };
/** Files whose texts are read before the player's first step. */
const FIRST_TEXTS = /game.(shell|hud)|story.(openings|chat_db)/;
/** Characters that are rare but needed early: by the clock, and by a button under the first talk. */
const FIRST_SIGNS = '℃挣';
/** Bytes of a file with rarer characters, at least. A player who needs one of them loads the whole file. */
const LATER = 20_000;

const BEYOND_KEYS = /[\x7f-\u{10ffff}]/gu;

/** Returns all characters that the game itself can show, and those that are loaded at the start. Players may type others. */
export function signsOfGame(): { all: string[]; first: Record<Face, string[]> } {
  const files = new Map<string, number>();
  for (let code = 32; code < 127; code++) files.set(String.fromCharCode(code), Infinity);
  const early = new Set<string>();
  for (const folder of ['src', 'content', 'art']) {
    for (const file of readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' })) {
      if (!/\.(ts|json)$/.test(file) || file.endsWith('.test.ts')) continue;
      for (const sign of new Set(readFileSync(join(root, folder, file), 'utf8').match(BEYOND_KEYS))) {
        files.set(sign, (files.get(sign) ?? 0) + 1);
        if (FIRST_TEXTS.test(file)) early.add(sign);
      }
    }
  }
  const all = [...files.keys()].sort();
  const isEarly = (face: Face, sign: string) => (face === 'text' && early.has(sign)) || FIRST_SIGNS.includes(sign);
  const common = (face: Face) => all.filter((sign) => files.get(sign)! >= COMMON[face] || isEarly(face, sign));
  return { all, first: { title: common('title'), text: common('text') } };
}

/** Returns the pieces of a typeface, about a hundred, with the characters that each may hold. */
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

/** Takes each character from the first piece that claims to have it, or from another piece if the first one lacks it. */
async function cutPieces(pieces: readonly Piece[], signs: readonly string[], axes: (typeof faces)[number]['axes']): Promise<Cut[]> {
  const open = new Set(signs);
  const cuts = await Promise.all(
    pieces.flatMap((piece) => {
      const wanted = [...open].filter(piece.holds);
      for (const sign of wanted) open.delete(sign);
      return wanted.length > 0
        ? [
            make<typeof cutFont>(new URL('./cutFont.ts', import.meta.url), 2 * wanted.length, relative(root, piece.file), wanted.join(''), axes).then(
              (cut) => ({
                piece,
                wanted,
                ...cut,
              }),
            ),
          ]
        : [];
    }),
  );
  const lacking = cuts.flatMap(({ wanted, signs }) => wanted.filter((sign) => !signs.includes(sign)));
  if (lacking.length === 0) return cuts;
  const others = pieces.filter((piece) => !cuts.some((cut) => cut.piece === piece));
  return [...cuts.filter(({ signs }) => signs), ...(await cutPieces(others, lacking, axes))];
}

/**
 * Packs both typefaces with the characters of the game and no others. Common ones are loaded before the first text is drawn, the rest lies in small
 * files.
 */
export async function packFonts(out: AssetOutput): Promise<void> {
  const { all, first } = signsOfGame();
  const cut = (which: 'first' | 'later') =>
    Promise.all(
      faces.map(async ({ face, css, axes, takes }) => {
        const pieces = piecesOf(css).reverse();
        const wanted = all.filter((sign) => takes(sign) && first[face].includes(sign) === (which === 'first'));
        const cuts = await cutPieces(pieces, wanted, axes);
        return cuts.sort((a, b) => pieces.indexOf(a.piece) - pieces.indexOf(b.piece)).map((one) => ({ face, ...one }));
      }),
    );
  const list: FontCut[] = [];
  const pack = (file: string, cuts: readonly (Cut & { face: Face })[]) => {
    let at = 0;
    for (const { face, signs, data } of cuts) {
      list.push({ face, signs, file, at, size: data.length });
      at += data.length;
    }
    out.file(file, 'binary', Buffer.concat(cuts.map(({ data }) => data)), 'bin');
  };
  const [common, rest] = await Promise.all([cut('first'), cut('later')]);
  pack('fonts/first', common.flat());
  let files = 0;
  for (const cuts of rest) {
    while (cuts.length > 0) {
      let size = 0;
      const enough = cuts.findIndex(({ data }) => (size += data.length) >= LATER);
      pack(`fonts/later${++files}`, cuts.splice(0, enough < 0 ? cuts.length : enough + 1));
    }
  }
  out.file('fonts/cuts', 'json', JSON.stringify(list));
}
