/*
 * Sits the contractor's exam through its dialogs, then starts the game again from the same storage
 * to check that the result was kept. A failed exam must leave no dialog open and must not count as
 * finished after loading.
 */
import { expect, it } from 'vitest';
import { MemoryStorage, newGame, type Play } from '@/headless';

/** Taps this many faults on the exam paper, each twice, and hands it in. */
async function sitExam(play: Play, finds: number): Promise<void> {
  await play.open('vTestContractorDialog');
  // Seven places can hold a fault, but a paper shows just four of them, so the visible ones are
  // looked up first.
  const shown = [1, 2, 3, 4, 5, 6, 7].filter((spot) => play.shows(`buttonWrong${spot}`));
  expect(shown).toHaveLength(4);
  for (const spot of shown.slice(0, finds)) {
    await play.tap(`buttonWrong${spot}`);
    await play.tap(`buttonWrong${spot}`);
  }
  await play.tap('buttonHand');
  await play.tap('vPromptDialog/是');
  await play.appears('vTestContractorResultDialog/buttonClose');
  await play.step(1);
}

// Each fault counts 25 points, and the second tap on it neither adds to the score nor takes it
// back: three faults give 75.
it.each([
  { finds: 3, score: '成绩：75分', passed: false },
  { finds: 4, score: '成绩：100分', passed: true },
])('a player who finds $finds of four faults has passed the exam: $passed', async ({ finds, score, passed }) => {
  const storage = new MemoryStorage();
  const play = await newGame({ slot: 1, day: 3, hour: 10, storage });
  await sitExam(play, finds);
  expect(play.texts()).toContain(score);
  await play.tap('vTestContractorResultDialog/buttonClose');
  expect(play.dialogs(), 'who has passed is given his helmet').toEqual(passed ? ['vStoryDialog'] : []);
  await play.live({ seconds: 3 });
  const again = await newGame({ storage });
  await again.tap('vGameRoleSelectDialog/buttonContinue1');
  await again.appears('vHud', 60);
  expect(again.game.mgrContracter.isTestFinished(1)).toBe(passed);
});
