import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import * as fontkit from 'fontkit';
import subsetFont from 'subset-font';
import { root } from '../prepare.mjs';

/** Cuts a piece of a typeface down to the wanted characters, as far as it has them. */
export default async function cutFont(
  file: string,
  wanted: string,
  axes: { wght: number | { min: number; max: number } } | undefined,
): Promise<{ signs: string; data: Uint8Array }> {
  const whole = readFileSync(join(root, file));
  const font = fontkit.create(whole) as fontkit.Font;
  const signs = [...wanted].filter((sign) => font.hasGlyphForCodePoint(sign.codePointAt(0)!)).join('');
  return { signs, data: signs ? await subsetFont(whole, signs, { targetFormat: 'woff2', ...(axes && { variationAxes: axes }) }) : Buffer.alloc(0) };
}
