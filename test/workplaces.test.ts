/*
 * Checks that job screens name, among the resources they preload, the sheets of all `game/`
 * pictures that are visible once they open. The cases share one game, started before them. Each
 * opens a screen, gathers its sheets and compares them with those that the built manifest gives
 * for the preloaded paths, so the build has to run first.
 */
import { readFileSync } from 'node:fs';
import { beforeAll, expect, it } from 'vitest';
import { type PackedManifest, unpackManifest } from '@/engine/assetManifest';
import { newGame, type Play } from '@/headless';

/** A node of a screen, with the fields that this test reads. */
interface Part {
  activeInHierarchy: boolean;
  children: Part[];
  components: { spriteFrame?: { path: string; data: { sheet: string } } | null }[];
}
/** Returns the sheets of `game/` pictures that a screen uses, each with one of the pictures. */
function sheetsOf(view: object): Map<string, string> {
  const sheets = new Map<string, string>();
  const look = ({ activeInHierarchy, components, children }: Part) => {
    if (!activeInHierarchy) return;
    // A later picture of a sheet replaces an earlier one, so a failure shows one example for each
    // missing sheet.
    for (const { spriteFrame } of components) if (spriteFrame?.path.startsWith('game/')) sheets.set(spriteFrame.data.sheet, spriteFrame.path);
    children.forEach(look);
  };
  look(view as Part);
  return sheets;
}

const { pictures } = unpackManifest(JSON.parse(readFileSync('build/public/assets.json', 'utf8')) as PackedManifest);

let play: Play;
beforeAll(async () => {
  play = await newGame({ slot: 1, day: 3, hour: 8 });
});

it.each([
  'vMoveBrickGameDialogV2',
  'vMoveBrickGameDialogV2ForBreak',
  'vEngineeringMoveBrickDialog',
  'vPlateGameDialog',
  'vExpressGameDialog',
  'vDiversionDialog',
  'vMaterialTileWorkshopDialog',
  'vMaterialSteelWorkshopDialog',
  'vMaterialWoodWorkshopDialog',
  'vBreakfastStandDialog',
  'vStallDialog',
  'vCookDialog',
])('%s has loaded all its pictures when it opens', async (name) => {
  await play.open(name);
  const view = play.view(name);
  const sheets = sheetsOf(view);
  const ahead = new Set(view._getPreloadRess().map(({ path }) => pictures[path]?.sheet));
  // Closed before the checks, so that a failing case doesn't leave its screen open for the next
  // one.
  play.closeAll();
  // Without any picture the next check would pass with nothing compared.
  expect(sheets.size).toBeGreaterThan(0);
  expect([...sheets].filter(([sheet]) => !ahead.has(sheet))).toEqual([]);
});
