/*
 * Packs the pictures for particles into one sheet, then writes a file for each effect after
 * checking that its pictures exist.
 */
import { effectSigns } from '#art/effects/signs';
import { specks } from '#art/effects/specks';
import type { Drawing } from '#art/picture';
import { particles } from '#content/particles/particles';
import { packSheet } from './art/packSheet';
import type { AssetOutput } from './assetOutput';

export async function drawParticles(out: AssetOutput): Promise<void> {
  const under = (folder: string, drawings: Record<string, Drawing>) =>
    Object.fromEntries(Object.entries(drawings).map(([name, drawing]) => [`${folder}/${name}`, drawing]));
  // The folder is part of the key, so equal names in the two sets don't replace each other.
  const drawings = { ...under('2d/particle', specks), ...under('2d/effect', effectSigns) };
  await packSheet(out, 'particles', drawings, 2, undefined, 5);
  for (const [name, data] of Object.entries(particles)) {
    // Effects name their pictures with the folder, as in the sheet.
    for (const picture of data.pictures) if (!(picture in drawings)) throw new Error(`the particles "${name}" want the missing picture ${picture}`);
    out.file(`particle/${name}`, 'particle', JSON.stringify(data), 'json');
  }
}
