/*
 * Renders an SVG without the fonts of the system, drops its alpha channel and returns it as a
 * WebP.
 */
import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';

/** Draws one picture of the ground. */
export default async function drawTile(svg: string): Promise<Uint8Array> {
  const { pixels, width, height } = new Resvg(svg, { font: { loadSystemFonts: false } }).render();
  return sharp(pixels, { raw: { width, height, channels: 4 } })
    .removeAlpha()
    .webp({ quality: 88, effort: 2 })
    .toBuffer();
}
