import { beforeAll, expect, it } from 'vitest';
import { cfg } from '@/cfg';
import { linesFor } from './Commentators';

const [GREEN, CRACKED, WHITE] = [1, 2, 3];

beforeAll(() => {
  const about = [[GREEN, CRACKED], [GREEN], [WHITE], []];
  const rows = about.map((jadeEffectId, i) => ({ id: i + 1, type: 4, speaker: 1, content: '', stoneEffectId: [], jadeEffectId }));
  cfg.setAllDbs({ gamble_stone_cut_word_db: Object.fromEntries(rows.map((row) => [row.id, row])) });
});

it.each([
  { what: 'a line about two marks of a jade comes twice', marks: [GREEN, CRACKED], last: 0, says: [1, 1, 2] },
  { what: 'nobody says the same twice running', marks: [GREEN], last: 1, says: [2] },
  { what: 'an empty stone has lines of its own', marks: [], last: 0, says: [4] },
  { what: 'when nothing fits, anything does', marks: [9], last: 0, says: [1, 2, 3, 4] },
])('what a commentator can say: $what', ({ marks, last, says }) => {
  expect(linesFor({ type: 4, marks }, 1, last).map(({ id }) => id)).toEqual(says);
});
