/*
 * Runs the store on a cache folder that doesn't exist yet.
 */
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it, vi } from 'vitest';

it('the cache begins anew after `npm ci` has deleted its folder', async () => {
  vi.stubEnv('ASSET_CACHE', join(mkdtempSync(join(tmpdir(), 'store-')), 'gone'));
  // Imported only now, because the store reads `ASSET_CACHE` once, while it loads.
  const { store } = await import('./store');
  expect(store.isEmpty()).toBe(true);
  store.tidy();
  store.write('a', { drawn: 1 });
  store.tidy();
  expect(store.read('a')).toEqual({ drawn: 1 });
});
