/*
 * Checks, with `fetch` replaced by a fixed answer, which answers make reading a file fail with
 * `MissingAsset` and which with another error.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { MissingAsset } from './platform';

afterEach(() => vi.unstubAllGlobals());

const page = { 'content-type': 'text/html; charset=utf-8' };

it.each([
  { answer: 'not found', status: 404, headers: {}, bMissing: true },
  { answer: 'the start page', status: 200, headers: page, bMissing: true },
  { answer: 'a page about a fault that passes', status: 503, headers: page, bMissing: false },
])('a file counts as missing after $answer: $bMissing', async ({ status, headers, bMissing }) => {
  vi.stubGlobal('fetch', async () => new Response('<!doctype html>', { status, headers }));
  // `browserPlatform` reads `location.search` while it is being loaded, so this must be set before
  // the import below.
  vi.stubGlobal('location', { search: '' });
  vi.stubGlobal('window', {});
  const { browserPlatform } = await import('./browserPlatform');
  const error: unknown = await browserPlatform.read('cfg/none.json').catch((reason: unknown) => reason);
  expect([error instanceof Error, error instanceof MissingAsset]).toEqual([true, bMissing]);
});
