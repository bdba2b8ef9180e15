// Writes the widths of characters, by which lines break alike on the page and without a screen. Run it when a typeface or a weight changes.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import * as fontkit from 'fontkit';

const marks = '·×÷°±—–‘’“”…‰′″℃←↑→↓−≈≠≤≥①②③④⑤⑥⑦⑧⑨⑩●○★☆♥♪√';
/**
 * Both ends are included, so 0x20 to 0x7e gives 95 characters.
 */
const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => String.fromCharCode(from + i));
/**
 * The set drops repeats: "×" and "°", for example, stand in `marks` and also lie between 0xa1 and
 * 0xff.
 */
const signs = new Set([...range(0x20, 0x7e), ...range(0xa1, 0xff), ...marks]);

const faces = [
  { name: 'title', package: '@fontsource/zcool-kuaile', ending: '-400-normal.woff2', weights: [400] },
  { name: 'text', package: '@fontsource-variable/noto-sans-sc', ending: '-wght-normal.woff2', weights: [500, 600, 700, 800] },
];

const tables: Record<string, { chinese: number; cuts: Record<number, Record<string, number>> }> = {};
for (const face of faces) {
  const folder = join(dirname(createRequire(import.meta.url).resolve(`${face.package}/package.json`)), 'files');
  const fonts = readdirSync(folder)
    .filter((file) => file.endsWith(face.ending))
    .map((file) => fontkit.create(readFileSync(join(folder, file))) as fontkit.Font);
  const widthOf = (sign: string, weight: number): number | null => {
    const code = sign.codePointAt(0)!;
    // The glyphs of a face are spread over several files, so the first one that has the character
    // is measured.
    const font = fonts.find((one) => one.hasGlyphForCodePoint(code));
    if (!font) return null;
    // Only a face with several weights is varied along `wght`; the title face has one fixed weight
    // and is measured as it is.
    const cut = face.weights.length > 1 ? font.getVariation({ wght: weight }) : font;
    // Font units become ems with three decimals: an advance of 556 at 1000 units per em gives
    // 0.556.
    return Math.round((cut.glyphForCodePoint(code).advanceWidth / font.unitsPerEm) * 1000) / 1000;
  };
  // One character stands for the width of all Chinese ones, measured at the first weight and
  // compared with every weight below.
  const chinese = widthOf('永', face.weights[0]!)!;
  const cuts: Record<number, Record<string, number>> = {};
  for (const weight of face.weights) {
    const widths: Record<string, number> = {};
    for (const sign of signs) {
      const width = widthOf(sign, weight);
      // Readers take a character that isn't listed to be as wide as a Chinese one. That therefore
      // also holds for characters that no font file of the face contains.
      if (width !== null && width !== chinese) widths[sign] = width;
    }
    cuts[weight] = widths;
  }
  tables[face.name] = { chinese, cuts };
}
// The typeface for titles takes its digits from the typeface for texts.
for (const digit of '0123456789') tables.title!.cuts[400]![digit] = tables.text!.cuts[800]![digit]!;
writeFileSync(
  new URL('../src/engine/text/advances.ts', import.meta.url),
  `// Written by tools/measureFonts.ts.\n// biome-ignore-all lint/suspicious/noApproximativeNumericConstant: these are widths\n\n/** Widths in ems by face, weight and character. Characters that are not listed are as wide as a Chinese one. */\nexport const advances: Record<string, { chinese: number; cuts: Record<number, Record<string, number>> }> = ${JSON.stringify(tables, null, 2)};\n`,
);
