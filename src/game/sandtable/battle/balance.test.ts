import { expect, it } from 'vitest';
import { sandTableAlone } from '../../../../test/sandTableAlone';
import { beginner, levelAt, type Mind, thinker, tricks, tryBattle } from './trial';

const STAGES = Array.from({ length: 28 }, (_, i) => i + 1);
const table = await sandTableAlone(7);
const wins = (battleId: number, mind: Mind): boolean => {
  table.setLevel(1, levelAt(battleId));
  return tryBattle(battleId, mind).bWon;
};

it('a beginner wins the first three battles', () => {
  expect([1, 2, 3].filter((id) => !wins(id, beginner))).toEqual([]);
});
it('a player who thinks wins every battle in three tries at most', { timeout: 120_000 }, () => {
  expect(STAGES.filter((id) => !wins(id, thinker) && !wins(id, thinker) && !wins(id, thinker))).toEqual([]);
});
// In a single round luck adds a few wins. In ten thousand rounds one trick wins a third of the battles at most.
it.each(Object.entries(tricks))('a player with only one trick loses most battles: %s', { timeout: 120_000 }, (_name, trick) => {
  expect(STAGES.filter((id) => wins(id, trick)).length).toBeLessThanOrEqual(12);
});
