import { expect, it } from 'vitest';
import { MemoryStorage, newGame } from '@/headless';

it('games side by side share nothing, and a new game continues a save', async () => {
  const storage = new MemoryStorage();
  const [one, two] = await Promise.all([newGame({ storage, slot: 1, day: 12, gold: 80 }), newGame()]);
  await one.live({ seconds: 5 });
  expect(two.game.mgrGameTimer.getDayOf(1)).toBe(0);

  const next = await newGame({ storage });
  expect(next.texts()).toEqual(expect.arrayContaining(['生存天数 12', '80']));
});

it('without a screen, displays are refreshed rarely, and the clock is still right', async () => {
  const play = await newGame({ slot: 1, day: 7, hour: 12 });
  const { labelTimeHour } = play.view('vHud');
  let looks = 0;
  play.world.registerCallback(() => looks++, 0.3, true);
  await play.live({ seconds: 15 });
  const [hour = 0, minute = 0] = labelTimeHour.string.split(':').map(Number);
  expect(looks).toBeLessThan(10);
  expect(Math.abs(hour + minute / 60 - play.game.mgrGameTimer.getHour())).toBeLessThan(2 / 60);
});

it("each field of a manager's record can be read and set on the manager by the same name", async () => {
  const { game } = await newGame({ slot: 1, day: 9 });
  const lost: string[] = [];
  for (const [name, manager] of Object.entries(game) as [string, Record<string, unknown>][]) {
    if (typeof manager.RECORD_KEY !== 'string' || typeof manager.saveRecord !== 'function') continue;
    const kept = () => game.mgrGameTimer.getData<object>(manager.RECORD_KEY as string) ?? {};
    for (const [field, value] of Object.entries(kept())) {
      if (!(field in manager)) lost.push(`${name}.${field}`);
      if (typeof value !== 'number' || !Object.getOwnPropertyDescriptor(manager, field)?.set) continue;
      manager[field] = value + 1;
      manager.saveRecord();
      if (Reflect.get(kept(), field) !== value + 1) lost.push(`${name}.${field}`);
    }
  }
  expect(lost).toEqual([]);
});
