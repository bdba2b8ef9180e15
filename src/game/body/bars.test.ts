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

it('three changes at once rise one after the other, and none covers another', async () => {
  const play = await newGame({ slot: 1, day: 3, hour: 10 });
  const { mgrPlayerState } = play.game;
  for (const type of [1, 2, 3] as const) mgrPlayerState.addStateByType(type, -5);
  const seen = new Set<unknown>();
  let nearest = Infinity;
  for (let i = 0; i < 40; i++) {
    await play.live({ seconds: 0.1 });
    const lines = play.world.overlay.children.filter(({ name }) => name === 'stateTip').map((tip) => tip.children[0]!);
    for (const line of lines) seen.add(line);
    const heights = lines.map((line) => line.toWorld({ x: 0, y: 0 }).y).sort((a, b) => a - b);
    for (const [k, y] of heights.entries()) if (k > 0) nearest = Math.min(nearest, y - heights[k - 1]!);
  }
  expect([seen.size, nearest >= 25]).toEqual([3, true]);
});
