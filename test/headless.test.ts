import { expect, it } from 'vitest';
import { MemoryStorage, newGame } from '@/headless';

it('games side by side do not touch each other, and a save goes on in the next', async () => {
  const storage = new MemoryStorage();
  const [one, two] = [await newGame({ storage }), await newGame()];
  await Promise.all([one.toTitle(), two.toTitle()]);
  await one.scene('town');
  one.game.mgrGameTimer.setDayAndTime(12, 40_000);
  await one.pass(5);
  expect(two.game.mgrGameTimer.getDayOf(1)).toBe(0);

  const next = await newGame({ storage });
  await next.toTitle();
  expect(next.game.mgrGameTimer.getDayOf(1)).toBe(12);
  expect(next.texts()).toContain('生存天数 12');
});
