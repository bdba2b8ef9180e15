import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { readStory } from './readStory';

it.each([
  { slot: 1, scene: 'vGameScene' },
  { slot: 2, scene: 'vGameScene2' },
] as const)('life $slot begins on the road and goes on in the town', async ({ slot, scene }) => {
  const play = await newGame();
  await play.tap(`vGameRoleSelectDialog/buttonNewGame${slot}`);
  await readStory(play);
  await play.appears(scene, 60);
  expect(play.game.mgrGameTimer.getCurDayIndex()).toBe(1);
});
