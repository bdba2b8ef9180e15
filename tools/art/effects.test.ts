/*
 * Loads the prefab of each id in ANIM_NODE_DB_ID against a made-up manifest, and collects the ids
 * that don't load and the child nodes whose sprite has no frame.
 */
import { expect, it } from 'vitest';
import { effectSigns } from '#art/effects/signs';
import { specks } from '#art/effects/specks';
import { ANIM_NODE_DB_ID } from '@/cfgIds';
import { ASSET, assets, type Prefab } from '@/engine/assets';
import { Sprite } from '@/engine/sprite';
import '@/zvframework/AnimNode';

// Only this test notices a missing effect: the game doesn't play it, and reports no error.
it('every small animation that features name shows something', async () => {
  const names = [...Object.keys(effectSigns).map((name) => `2d/effect/${name}`), ...Object.keys(specks).map((name) => `2d/particle/${name}`)];
  // Only names with a drawing get an entry, so a part that asks for any other path finds no
  // picture here.
  assets.manifest.pictures = Object.fromEntries(names.map((path) => [path, { sheet: 'particles', at: [0, 0, 1, 1], size: [1, 1] }]));
  const empty: string[] = [];
  for (const id of Object.values(ANIM_NODE_DB_ID)) {
    const prefab = await new Promise<Prefab | null>((done) =>
      assets.load<Prefab>(`2d/anim_node/${id}`, ASSET.prefab, (_error, found) => done(found)),
    );
    if (!prefab) empty.push(id);
    const node = prefab?.data();
    await new Promise(setImmediate);
    // A child without a Sprite gives undefined, not null, and is passed over.
    for (const part of node?.children ?? []) if (part.getComponent(Sprite)?.spriteFrame === null) empty.push(`${id}/${part.name}`);
  }
  expect(empty).toEqual([]);
});
