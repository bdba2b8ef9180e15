/*
 * Plays a headless game to check an empty page's button and the bubble of a keeper.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';

it('the button of an empty page closes all screens, and the player walks to the place that it names', async () => {
  const play = await newGame({ slot: 1, day: 1 });
  await play.open('vPhoneDialog');
  await play.open('vTaskDialog');
  expect(play.texts()).toContain('今天没人等我……');
  await play.tap('去人才市场');
  expect(play.dialogs()).toEqual([]);
  const { world } = play;
  expect(world.role!.target).toMatchObject(play.game.mgrGame.getPathPointData('BuildingTalentMarket')!);
});

it('on a phone, the line of the person at a window is large and stays in one line', async () => {
  const play = await newGame({ slot: 1, day: 1 });
  play.resize(740, 304);
  await play.open('vSecurityGuardDetailTestDialog');
  // Padding takes 32 of the width and 18 of the height, so the text is over 308 wide and under 32
  // high.
  const { width, height } = play.view('vSecurityGuardDetailTestDialog').keeper.bubble;
  expect([width > 340, height < 50]).toEqual([true, true]);
});
