/*
 * Plays the headless game through two ways to earn by trying another game: the card in
 * vWelfareDialog and the task behind its button. Each check compares gold and the number of gift
 * items together, so a payment of the wrong kind fails too.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';

const GIFT = 999;

it('trying another game of the channel pays the shown reward once', async () => {
  const play = await newGame({ slot: 1, day: 2 });
  const { mgrBag } = play.game;
  await play.scene('otherGames');
  await play.open('vWelfareDialog');
  const held = () => [play.gold, mgrBag.getItemAmount(GIFT)];
  const { agree } = play.machine;
  // Refuses just the questions that contain 发奖, so the first trip ends without a reward. The
  // original answers come back before the second tap.
  play.machine.agree = (question) => !question.includes('发奖');
  await play.tap('vWelfareDialog/x20');
  await play.live({ seconds: 3 });
  expect(held(), 'came back too early').toEqual([0, 0]);
  play.machine.agree = agree;
  await play.tap('vWelfareDialog/x20');
  await play.live({ seconds: 3 });
  expect(held()).toEqual([20, 0]);
  await play.tap('vGotItemDialog/buttonSure');
  // The amount disappears because a received game hides its reward node.
  expect(play.shows('vWelfareDialog/x20'), 'taken').toBe(false);

  await play.tap('vWelfareDialog/buttonTasks');
  await play.live({ seconds: 1 });
  await play.tap('vChanelWelfareDialog/立即体验');
  await play.live({ seconds: 3 });
  expect([held(), play.texts().filter((text) => text === '立即体验').length]).toEqual([[20, 1], 1]);
});
