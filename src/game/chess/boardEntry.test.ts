/*
 * Checks how published boards and their scores are read, as plain functions without a running
 * game. `entryOf` wraps a grid into an entry as the host stores it, and `put` changes single
 * squares of one small valid board. Each grid goes through both `readGrid` and `isBoardEntry`,
 * which must agree on it.
 */
import { expect, it } from 'vitest';
import { analyAndGetMapInfo, type BoardEntry, isBoardEntry, processScore, SCORE_SCALE } from './boardEntry';
import { gridOf, readGrid } from './grid';
import { ladderProgress } from './ladder';

const EASY = '...J...../........./........./...c...../........./........./........./........./........./....j....';
const entryOf = (score: number, map: unknown = gridOf(EASY)): BoardEntry => ({
  uid: 'town_1_1_1',
  score: String(score),
  startScore: String(1000 * SCORE_SCALE),
  map: JSON.stringify(map),
  roleUid: 'town_1_1',
});

const empty = EASY.replaceAll(/[a-z]/gi, '.');
/**
 * Squares are numbered row by row from black's edge, nine to a row: 40 is row 4, column 4, and 63
 * is row 7, column 0.
 */
const put = (changes: Record<number, string>): unknown => {
  const grid = gridOf(EASY);
  for (const [square, key] of Object.entries(changes)) grid[Math.floor(Number(square) / 9)]![Number(square) % 9] = key;
  return grid;
};
it.each([
  ['one that can be played', put({}), true],
  ['an elephant who has swum', put({ 40: 'x0' }), false],
  ['a pawn behind its own line', put({ 63: 'z0' }), false],
  ['the same piece twice', put({ 0: 'c0' }), false],
  ['a third chariot', put({ 0: 'c2' }), false],
  ['something that is no piece', put({ 0: '__proto__' }), false],
  ['a square without a text', put({ 0: null as never }), false],
  ['no black king', put({ 3: '' }), false],
  ['a king who has left home', put({ 3: '', 27: 'J0' }), false],
  ['a row too many', [...gridOf(EASY), []], false],
  ['nobody on it', gridOf(empty), false],
  ['none at all', { length: 10 }, false],
])('checks a board of another player: %s', (_what, grid, bPlayable) => {
  expect(readGrid(grid) !== null).toBe(bPlayable);
  expect(isBoardEntry(entryOf(1000 * SCORE_SCALE, grid))).toBe(bPlayable);
});

it.each([
  ['an id that is none', { uid: '__proto__' }],
  ['a score without end', { score: 'Infinity' }],
  ['a text that is no board', { map: '{' }],
])('leaves out an entry with %s', (_what, changes) => {
  expect(isBoardEntry({ ...entryOf(0), ...changes })).toBe(false);
});

// 1007 million and 12, against a start of 1000 million, give 7 likes and 12 games. Five million
// games are cut to 999,999, one short of a like.
it("a board's score holds its likes and its games, and too many games never count as a like", () => {
  expect(analyAndGetMapInfo(entryOf(processScore(1007 * SCORE_SCALE, 12)))).toMatchObject({ likeAmount: 7, challengeCount: 12 });
  expect(processScore(1000 * SCORE_SCALE, 5 * SCORE_SCALE)).toBe(1000 * SCORE_SCALE + 999_999);
});
// The stretches are 100, 150 and 100 units, 350 in all. Two is halfway from 1 to 3, so 100 + 75 =
// 175. The bar is full at 3 + 5 = 8.
it('the bar below the prizes reaches each prize exactly at the number that the prize needs', () => {
  expect([0, 1, 2, 3, 8].map((count) => ladderProgress([1, 3], count))).toEqual([0, 100 / 350, 175 / 350, 250 / 350, 1]);
});
