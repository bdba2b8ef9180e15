import { readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { pageOfPieces } from './pieces';

it('docs/pieces.md describes every piece as its comment does (`npm run pieces` writes the page anew)', () => {
  expect(readFileSync('docs/pieces.md', 'utf8')).toBe(pageOfPieces());
});
