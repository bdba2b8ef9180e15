import { Resvg } from '@resvg/resvg-js';
import { type LightPicture, lights } from '#art/effects/lights';
import { outlineText } from '#art/gen/outline';
import type { LightDrawing } from '@/engine/lights';
import type { AssetOutput } from '../assetOutput';

/** `APART`: distance between two lights. `ROW`: distance between two rows. */
const APART = 6.6;
const ROW = APART * Math.sqrt(0.75);
/** Brightness below which there is no light. So eyes and mouths are gaps. */
const MIN_BRIGHTNESS = 70;

/** Returns the light for a colour, as bright as it can be. Darker colours get smaller lights; null for nearly black ones. */
function shining(red: number, green: number, blue: number): { color: number; size: number } | null {
  const most = Math.max(red, green, blue);
  if (most < MIN_BRIGHTNESS) return null;
  const [r, g, b] = [red, green, blue].map((part) => Math.round((255 * part) / most)) as [number, number, number];
  return { color: (r << 16) | (g << 8) | b, size: Math.round(100 * (0.55 + (0.45 * most) / 255)) / 100 };
}

/** Covers a picture with lights, in rows like those of a honeycomb. */
function lightsOf({ width, height, svg, stands = 1.6 }: LightPicture): LightDrawing {
  const whole = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${outlineText(svg)}</svg>`;
  const { pixels } = new Resvg(whole, { font: { loadSystemFonts: false } }).render();
  const dots: LightDrawing['dots'] = [];
  for (let row = 0; row * ROW < height - 1; row++)
    for (let x = row % 2 ? APART / 2 : 0; x < width - 1; x += APART) {
      const y = row * ROW;
      const at = 4 * (Math.round(y) * width + Math.round(x));
      const alpha = pixels[at + 3]!;
      if (alpha < 150) continue;
      const [red, green, blue] = [0, 1, 2].map((part) => (255 * pixels[at + part]!) / alpha) as [number, number, number];
      const light = shining(red, green, blue);
      if (light) dots.push([Math.round(x - width / 2), Math.round(height / 2 - y), light.color, light.size]);
    }
  return { dots, stands };
}

export function drawLights(out: AssetOutput): void {
  for (const [name, drawing] of Object.entries(lights)) out.file(`light/${name}`, 'json', JSON.stringify(lightsOf(drawing)));
}
