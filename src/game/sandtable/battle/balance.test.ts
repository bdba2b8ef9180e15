import { expect, it } from 'vitest';
import { sandTableAlone } from '../../../../test/sandTableAlone';
import { beginner, levelAt, type Mind, thinker, tricks, tryBattle } from './trial';

const STAGES = Array.from({ length: 28 }, (_, i) => i + 1);
const table = await sandTableAlone(7);
const wins = (battleId: number, mind: Mind): boolean => {
  table.setLevel(1, levelAt(battleId));
  return tryBattle(battleId, mind).bWon;
};

it('lets a beginner win the first three', () => {
  expect([1, 2, 3].filter((id) => !wins(id, beginner))).toEqual([]);
});
it('can be won everywhere by a player who thinks, in three tries at most', { timeout: 120_000 }, () => {
  expect(STAGES.filter((id) => !wins(id, thinker) && !wins(id, thinker) && !wins(id, thinker))).toEqual([]);
});
// Luck adds a few in a single round. In ten thousand rounds, a trick wins a third at most.
it.each(Object.entries(tricks))('is not won by one trick: %s', { timeout: 120_000 }, (_name, trick) => {
  expect(STAGES.filter((id) => wins(id, trick)).length).toBeLessThanOrEqual(12);
});
