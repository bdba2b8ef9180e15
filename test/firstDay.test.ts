import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { answerCall, readStory } from './readStory';

it.each([
  { slot: 1, scene: 'vGameScene' },
  { slot: 2, scene: 'vGameScene2' },
] as const)('life $slot begins on the road and goes on in the town', async ({ slot, scene }) => {
  const play = await newGame();
  await play.tap(`vGameRoleSelectDialog/buttonNewGame${slot}`);
  await readStory(play);
  await play.appears(scene, 60);
  await answerCall(play);
  const { mgrGameTimer, mgrGame, mgrBag } = play.game;
  expect(mgrBag.getItemAmount(2)).toBe(slot === 1 ? 50 : 90);
  expect([mgrGameTimer.getCurDayIndex(), Math.floor(mgrGameTimer.getHour())]).toEqual([1, slot === 1 ? 7 : 20]);
  // Now the town is open, and somebody explains how one walks.
  await play.appears('vGuideView');
  const { x } = mgrGame.getRolePos();
  await play.key('d', 1.5);
  expect(mgrGame.getRolePos().x).toBeGreaterThan(x + 50);
});
