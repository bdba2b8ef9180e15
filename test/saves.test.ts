import { expect, it } from 'vitest';
import * as headless from '@/headless';
import { Dweller, tempers } from './Dweller';
import { belongings, keptSaves, openKept, wakeUp } from './keptSave';

it.each(keptSaves())('the save %s opens with all that was in it, and can be lived on', async (name) => {
  const save = openKept(name);
  const { life, belongings: owned } = save;
  const play = await wakeUp(save, headless);
  // A later version may add to it, such as the first things of a new game, and name first what matters today.
  expect(belongings(play)).toMatchObject({ ...owned, tasks: expect.arrayContaining(owned.tasks) });
  await new Dweller(play, life, tempers.diligent).liveDay();
  expect(play.game.mgrGameTimer.getCurDayIndex()).toBe(owned.day + 1);
});
