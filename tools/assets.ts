import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { AssetManifest } from '@/engine/assetManifest';
import { iconsOfScreens } from './art/iconsOfScreens';
import { AssetOutput, isWhole, publish } from './assetOutput';
import { signsOfGame } from './fonts/packFonts';
import { root } from './prepare.mjs';
import { listViewTypes } from './viewTypes';
import { hashOf, stateOf } from './workshop/sources';
import { store } from './workshop/store';
import { closeWorkshop, openWorkshop } from './workshop/workshop';

interface Step {
  /** Everything on which the result depends. */
  state: () => unknown;
  load: () => Promise<(out: AssetOutput) => void | Promise<void>>;
}

/** Files that testers have recorded to be loaded ahead, if there are any. */
const recorded = join(root, 'content/res_log.json');
const readRecorded = (): string => (existsSync(recorded) ? readFileSync(recorded, 'utf8') : '');

/**
 * The steps of the asset build, which don't depend on each other. The first two plan quickly, and keep all processes busy until there are pictures to
 * draw.
 */
const steps: Record<string, Step> = {
  sounds: { state: () => stateOf('tools/makeSounds.ts'), load: async () => (await import('./makeSounds')).makeSounds },
  fonts: { state: () => [stateOf('tools/fonts/packFonts.ts'), signsOfGame()], load: async () => (await import('./fonts/packFonts')).packFonts },
  figures: { state: () => stateOf('tools/art/drawFigures.ts'), load: async () => (await import('./art/drawFigures')).drawFigures },
  city: { state: () => stateOf('tools/city/drawCity.ts'), load: async () => (await import('./city/drawCity')).drawCity },
  interface: {
    state: () => [stateOf('tools/art/drawInterface.ts', 'content/tables'), iconsOfScreens()],
    load: async () => (await import('./art/drawInterface')).drawInterface,
  },
  games: { state: () => stateOf('tools/art/drawGames.ts', 'art/games'), load: async () => (await import('./art/drawGames')).drawGames },
  tables: {
    state: () => stateOf('tools/tables/packTables.ts', 'content/tables'),
    load: async () => (await import('./tables/packTables')).packTables,
  },
  records: {
    state: () => stateOf('tools/packRecords.ts', 'test/saves'),
    load: async () => (await import('./packRecords')).packRecords,
  },
  ahead: { state: readRecorded, load: async () => (out) => void (readRecorded() && out.file('cfg/res_log', 'json', readRecorded())) },
  particles: { state: () => stateOf('tools/drawParticles.ts'), load: async () => (await import('./drawParticles')).drawParticles },
  lights: { state: () => stateOf('tools/art/drawLights.ts'), load: async () => (await import('./art/drawLights')).drawLights },
};

const notes = join(root, 'build/steps');

/** Runs a step if anything on which it depends has changed. Otherwise its last files are still there. */
async function take(name: string, { state, load }: Step): Promise<AssetManifest> {
  const note = join(notes, `${name}.json`);
  const now = hashOf(stateOf('tools/assetOutput.ts'), state());
  if (existsSync(note)) {
    const { made, manifest } = JSON.parse(readFileSync(note, 'utf8')) as { made: string; manifest: AssetManifest };
    if (made === now && isWhole(manifest)) return manifest;
  }
  // While a step runs, its files are incomplete.
  rmSync(note, { force: true });
  const started = performance.now();
  const out = new AssetOutput();
  await (await load())(out);
  mkdirSync(notes, { recursive: true });
  writeFileSync(note, JSON.stringify({ made: now, manifest: out.manifest }));
  console.log(`  ${name} ${((performance.now() - started) / 1000).toFixed(2)} s`);
  return out.manifest;
}

try {
  // On a fresh machine there is work for all processes, so they start while the first step still plans.
  if (store.isEmpty()) openWorkshop(true);
  listViewTypes();
  publish(await Promise.all(Object.entries(steps).map(([name, step]) => take(name, step))));
} finally {
  closeWorkshop();
}
