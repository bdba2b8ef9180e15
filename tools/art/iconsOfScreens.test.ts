import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { type PackedManifest, unpackManifest } from '@/engine/assetManifest';
import { root } from '../prepare.mjs';

// Only this test notices a missing icon: the game reports no error, and a notice on the board has no picture.
it('every icon that code names comes with the game', () => {
  const source = join(root, 'src');
  const { pictures } = unpackManifest(JSON.parse(readFileSync(join(root, 'build/public/assets.json'), 'utf8')) as PackedManifest);
  const missing = readdirSync(source, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
    .flatMap((file) => [...readFileSync(join(source, file), 'utf8').matchAll(/'(icon\/[\w-]+)'/g)].map(([, name]) => `${name} in ${file}`))
    .filter((named) => !(named.split(' ')[0]! in pictures));
  expect(missing).toEqual([]);
});
