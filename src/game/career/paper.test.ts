/*
 * Plays the agency's test paper through the headless game by tapping buttons, then reads the
 * texts, dialogs and bag that result. The shared helper answers the questions, hands the paper in
 * and stops with the result dialog open, so its callers close that dialog themselves. The cases
 * cover the score, the reward that comes once, the introduction that goes before the paper, and
 * when the agency stops explaining.
 */
import { expect, it, vi } from 'vitest';
import { offers } from '#content/goods/offers';
import { newGame, type Play } from '@/headless';
import { choose, readStory } from '../../../test/readStory';
import { onNoScreen, Townsman } from '../../../test/Townsman';

async function fillIn(play: Play, answers: readonly number[]): Promise<void> {
  for (const [i, answer] of answers.entries()) {
    // Picks another answer first, so that the second tap has to replace it. Question 1 with answer
    // 3 taps 14 and then 13; question 7 with answer 4 has the remainder 0, so it taps 71 and then
    // 74.
    await play.tap(`button${10 * (i + 1) + (answer % 4) + 1}`);
    await play.tap(`button${10 * (i + 1) + answer}`);
    // Time for the next question to appear.
    await play.step(1);
  }
  await play.tap('buttonHand');
  if (answers.length < 7) await play.tap('vPromptDialog/是');
  await play.appears('vTestResultDialog/buttonClose');
  await play.step(1);
}

// The expected scores fit 14 points for each right answer plus 2: 7 × 14 + 2 = 100, 5 × 14 + 2 =
// 72 and 4 × 14 + 2 = 58.
it.each([
  { answers: [3, 1, 2, 3, 1, 3, 4], score: '成绩：100分' },
  { answers: [3, 1, 2, 3, 1, 1, 1], score: '成绩：72分' },
  // Four right answers, the others left open.
  { answers: [3, 1, 2, 3], score: '成绩：58分' },
])("answers $answers on the agency's paper show $score", async ({ answers, score }) => {
  const play = await newGame({ slot: 1, hour: 10 });
  await play.open('vTestPaperDialog');
  await fillIn(play, answers);
  expect(play.texts()).toContain(score);
  expect(`成绩：${play.game.mgrGame.getTestScore()}分`).toBe(score);
  await play.tap('vTestResultDialog/buttonClose');
  await play.step(1);
  expect(play.dialogs()).toEqual([]);
});

it('the agency gives two buns for a good test paper, only once', async () => {
  const play = await newGame({ slot: 1, hour: 10 });
  const buns = () => play.game.mgrBag.getItemAmount(104_001_002);
  const fillInAgain = async (answers: readonly number[]) => {
    // The empty list counts only if the offer has no effects of its own, because the spread comes
    // later.
    play.game.GameProxy.useOption({ effects: [], ...offers.paper! });
    await play.settle();
    await fillIn(play, answers);
    await play.tap('vTestResultDialog/buttonClose');
    await play.step(1);
  };
  // Answer 1 is right for two of the seven questions, too few for a reward.
  await fillInAgain([1, 1, 1, 1, 1, 1, 1]);
  expect([play.dialogs(), buns()]).toEqual([[], 0]);
  await fillInAgain([3, 1, 2, 3, 1, 3, 4]);
  expect(play.dialogs()).toEqual(['vStoryDialog']);
  await new Townsman(onNoScreen(play)).readStory();
  await play.step(1);
  play.closeAll();
  expect(buns()).toBe(2);
  await fillInAgain([3, 1, 2, 3, 1, 3, 4]);
  expect([play.dialogs(), buns()]).toEqual([[], 2]);
});

it.each([
  { slot: 1, day: 1, sent: 1051 },
  { slot: 2, day: 2, sent: 30_000_010 },
] as const)('a player who is sent to the agency first introduces themselves, then can fill in the paper: life $slot', async ({ slot, day, sent }) => {
  const play = await newGame({ slot, day, hour: 9 });
  play.game.mgrPlot.unlockNewTaskId(sent);
  const enter = async () => {
    play.world.startInteractive({ interactiveName: 'BuildingTalentMarket', uuid: 0 });
    await play.appears('vStoryDialog/下次再说', 10);
    await play.live({ seconds: 1 });
    return ['我来找活', '看招聘板', '答七道题，认个脸'].filter((words) => play.texts().includes(words));
  };
  const first = await enter();
  await choose(play, '我来找活');
  await readStory(play);
  await play.live({ seconds: 2 });
  play.closeAll();
  expect([first, await enter()]).toEqual([['我来找活'], ['看招聘板', '答七道题，认个脸']]);
});

it('the agency stops explaining the paper once it is filled in, and for good once the player is registered', async () => {
  const play = await newGame({ slot: 1, hour: 10 });
  const explains = (): boolean => {
    // Records the story ids without starting a story, so the visits below can follow each other at
    // once. One explanation among the twelve is enough.
    const tell = vi.spyOn(play.game.GameProxy, 'playStory').mockReturnValue(null);
    for (let i = 0; i < 12; i++) play.world.startInteractive({ interactiveName: 'BuildingTalentMarket', uuid: 0 });
    const told = tell.mock.calls.map(([storyId]) => play.table('story_db')[storyId!]?.conversation);
    tell.mockRestore();
    return told.some((line) => line?.includes('登记卷也简单'));
  };
  const before = explains();
  play.game.mgrGame.setTestScore(58);
  const afterFailing = explains();
  // The score isn't saved, so it is 0 after the game was opened again.
  play.game.mgrGame.setTestScore(0);
  const forgotten = explains();
  // From here on the registration has to silence the agency, as the score is back at 0.
  play.game.mgrOptions.use(offers.registered!);
  expect([before, afterFailing, forgotten, explains()]).toEqual([true, false, true, false]);
});
