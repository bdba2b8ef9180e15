// Writes the advance widths that break lines alike on the page and headless. Run it when a typeface or a weight changes.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import * as fontkit from 'fontkit';

const marks = '·×÷°±—–‘’“”…‰′″℃←↑→↓−≈≠≤≥①②③④⑤⑥⑦⑧⑨⑩●○★☆♥♪√';
const signs = [...Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i)), ...marks];

const faces = [
  { name: 'title', package: '@fontsource/zcool-kuaile', ending: '-400-normal.woff2', weights: [400] },
  { name: 'text', package: '@fontsource-variable/noto-sans-sc', ending: '-wght-normal.woff2', weights: [500, 600, 700, 800] },
];

const tables: Record<string, Record<number, Record<string, number>>> = {};
for (const face of faces) {
  const folder = join(dirname(createRequire(import.meta.url).resolve(`${face.package}/package.json`)), 'files');
  const fonts = readdirSync(folder)
    .filter((file) => file.endsWith(face.ending))
    .map((file) => fontkit.create(readFileSync(join(folder, file))) as fontkit.Font);
  tables[face.name] = {};
  for (const weight of face.weights) {
    const widths: Record<string, number> = {};
    for (const sign of signs) {
      const code = sign.codePointAt(0)!;
      const font = fonts.find((one) => one.hasGlyphForCodePoint(code));
      if (!font) continue;
      const cut = face.weights.length > 1 ? font.getVariation({ wght: weight }) : font;
      const width = cut.glyphForCodePoint(code).advanceWidth / font.unitsPerEm;
      if (width !== 1) widths[sign] = Math.round(width * 1000) / 1000;
    }
    tables[face.name]![weight] = widths;
  }
}
writeFileSync(
  new URL('../src/engine/text/advances.ts', import.meta.url),
  `// Written by tools/measureFonts.ts.\n// biome-ignore-all lint/suspicious/noApproximativeNumericConstant: these are widths\n\n/** Widths in ems by face, weight and sign. What is not listed, all of Chinese above all, is 1 em wide. */\nexport const advances: Record<string, Record<number, Record<string, number>>> = ${JSON.stringify(tables, null, 2)};\n`,
);
