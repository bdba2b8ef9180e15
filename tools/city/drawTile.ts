import { renderAsync } from '@resvg/resvg-js';
import sharp from 'sharp';

/** One picture of the ground. */
export default async function drawTile(svg: string): Promise<Uint8Array> {
  const { pixels, width, height } = await renderAsync(svg, { font: { loadSystemFonts: false } });
  return sharp(pixels, { raw: { width, height, channels: 4 } })
    .removeAlpha()
    .webp({ quality: 86, effort: 4, smartSubsample: true })
    .toBuffer();
}
