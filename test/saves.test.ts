import { expect, it } from 'vitest';
import { MemoryStorage, newGame } from '@/headless';
import { Dweller, tempers } from './Dweller';
import { belongings, keptSaves, openKept } from './keptSave';

it.each(keptSaves())('the save %s opens with all that was in it, and can be lived on', async (name) => {
  const { life, texts, now, belongings: owned } = openKept(name);
  const storage = new MemoryStorage();
  for (const [key, text] of texts) storage.set(key, text);
  const play = await newGame({ storage, now });
  await play.tap(`vGameRoleSelectDialog/buttonContinue${life}`);
  await play.appears('vHud', 60);
  // A later version may add to it, such as the first things of a new game, and name first what matters today.
  expect(belongings(play)).toMatchObject({ ...owned, tasks: expect.arrayContaining(owned.tasks) });
  await new Dweller(play, life, tempers.diligent).liveDay();
  expect(play.game.mgrGameTimer.getCurDayIndex()).toBe(owned.day + 1);
});
