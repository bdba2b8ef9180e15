import { rmSync } from 'node:fs';
import { drawFigures } from './art/drawFigures';
import { drawGames } from './art/drawGames';
import { drawInterface } from './art/drawInterface';
import { AssetOutput, assetFolder } from './assetOutput';
import { drawCity } from './city/drawCity';
import { cutFonts } from './cutFonts';
import { drawParticles } from './drawParticles';
import { makeSounds } from './makeSounds';
import { packTables } from './tables/packTables';

/** The steps of the asset build, in order. Each keeps its own cache of what is slow to make. */
const steps: [name: string, make: (out: AssetOutput) => void | Promise<void>][] = [
  ['tables', packTables],
  ['fonts', cutFonts],
  ['interface', drawInterface],
  ['games', drawGames],
  ['figures', drawFigures],
  ['city', drawCity],
  ['particles', drawParticles],
  ['sounds', makeSounds],
];

const out = new AssetOutput();
rmSync(assetFolder, { recursive: true, force: true });
for (const [name, make] of steps) {
  const started = performance.now();
  await make(out);
  console.log(`  ${name} ${((performance.now() - started) / 1000).toFixed(2)} s`);
}
out.finish();
