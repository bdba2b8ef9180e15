import { expect, it } from 'vitest';
import { newGame } from '@/headless';

it('a counter and the town behind it call the player equally hungry, also when time has passed between them', async () => {
  const play = await newGame({ slot: 1, day: 14, hour: 10, gold: 100 });
  await play.open('vGeneralShopDialog', { type: 14 });
  const readings = () => [play.view('vBodyStates').labelFull.string, play.view('vHud').labelFull.string.replace('%', '')];
  const before = readings();
  await play.pass({ hours: 2 });
  await play.step(1);
  const [counter, town] = readings();
  expect(counter).not.toBe(before[0]);
  expect(counter).toBe(town);
});
