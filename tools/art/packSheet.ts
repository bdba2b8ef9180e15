import type { Drawing } from '#art/picture';
import type { AssetOutput } from '../assetOutput';
import { make } from '../workshop/workshop';
import type drawSheet from './drawSheet';

/** Bytes of graphics memory for one sheet, at most. Phones have little of it, and only a few sheets are seen at a time. */
const LARGEST = 16e6;

/** Returns roughly how many milliseconds a sheet takes: large pictures for their size, and strongly compressed ones for all their details. */
function timeFor(drawings: Drawing[], scale: number, effort: number): number {
  const sum = (of: (drawing: Drawing) => number) => drawings.reduce((all, drawing) => all + of(drawing), 0);
  const signs = sum(({ svg }) => svg.length);
  return effort > 3 ? signs / 100 : signs / 4000 + 8e-5 * scale ** 2 * sum(({ width, height }) => width * height);
}

/**
 * Draws pictures at `scale` pixels a design unit, and packs them into as few sheets as they need. `quality`: for large pictures, which then lose most
 * of their weight and nothing visible. `effort`: more of it takes longer and saves a tenth, or up to a half without a `quality`; 4 or 5 are for what
 * everybody loads before the first step.
 */
export async function packSheet(
  out: AssetOutput,
  name: string,
  drawings: Record<string, Drawing>,
  scale = 2,
  quality?: number,
  effort = quality ? 2 : 0,
): Promise<void> {
  const time = timeFor(Object.values(drawings), scale, effort);
  const sheets = await make<typeof drawSheet>(new URL('./drawSheet.ts', import.meta.url), time, name, drawings, scale, quality, effort);
  for (const { name: sheet, image, width, height, pictures } of sheets) {
    if (4 * width * height > LARGEST) throw new Error(`the sheet ${sheet} takes more than 16 MB: draw its largest picture in parts`);
    out.sheet(sheet, image, { width, height, scale }, pictures);
  }
}
