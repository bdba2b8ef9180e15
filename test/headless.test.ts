import { expect, it } from 'vitest';
import { MemoryStorage, newGame } from '@/headless';

it('games side by side do not touch each other, and a save goes on in the next', async () => {
  const storage = new MemoryStorage();
  const [one, two] = await Promise.all([newGame({ storage, slot: 1, day: 12, gold: 80 }), newGame()]);
  await one.live({ seconds: 5 });
  expect(two.game.mgrGameTimer.getDayOf(1)).toBe(0);

  const next = await newGame({ storage });
  expect(next.texts()).toEqual(expect.arrayContaining(['生存天数 12', '80']));
});
