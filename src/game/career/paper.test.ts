import { expect, it } from 'vitest';
import { newGame } from '@/headless';

it.each([
  { answers: [3, 1, 2, 3, 1, 3, 4], score: '成绩：100分' },
  { answers: [3, 1, 2, 3, 1, 1, 1], score: '成绩：72分' },
  // Four right ones, and the rest is left open.
  { answers: [3, 1, 2, 3], score: '成绩：58分' },
])('$answers on the paper of the agency: $score', async ({ answers, score }) => {
  const play = await newGame({ slot: 1, hour: 10 });
  await play.open('vTestPaperDialog');
  for (const [i, answer] of answers.entries()) {
    await play.tap(`button${10 * (i + 1) + (answer % 4) + 1}`);
    await play.tap(`button${10 * (i + 1) + answer}`);
  }
  await play.tap('buttonHand');
  if (answers.length < 7) await play.tap('vPromptDialog/是');
  await play.appears('vTestResultDialog/buttonClose');
  await play.step(1);
  expect(play.texts()).toContain(score);
  expect(`成绩：${play.game.mgrGame.getTestScore()}分`).toBe(score);
  await play.tap('vTestResultDialog/buttonClose');
  await play.step(1);
  expect(play.dialogs()).toEqual([]);
});
