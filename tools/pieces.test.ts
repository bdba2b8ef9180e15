import { readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { pageOfPieces } from './pieces';

it('lists every piece as its comment has it: `npm run pieces` writes the page anew', () => {
  expect(readFileSync('docs/pieces.md', 'utf8')).toBe(pageOfPieces());
});
