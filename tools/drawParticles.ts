import { specks } from '#art/effects/specks';
import { particles } from '#content/particles/particles';
import { packSheet } from './art/packSheet';
import type { AssetOutput } from './assetOutput';

export async function drawParticles(out: AssetOutput): Promise<void> {
  await packSheet(out, 'particles', Object.fromEntries(Object.entries(specks).map(([name, drawing]) => [`2d/particle/${name}`, drawing])));
  for (const [name, data] of Object.entries(particles)) {
    for (const picture of data.pictures)
      if (!(picture in out.manifest.pictures)) throw new Error(`the particles "${name}" want the missing picture ${picture}`);
    out.file(`particle/${name}`, 'particle', JSON.stringify(data), 'json');
  }
}
