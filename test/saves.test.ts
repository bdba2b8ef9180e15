import { expect, it } from 'vitest';
import * as headless from '@/headless';
import { Dweller, tempers } from './Dweller';
import { belongings, keptSaves, openKept, wakeUp } from './keptSave';

it.each(keptSaves())('the save %s opens with everything in it, and its life goes on', async (name) => {
  const save = openKept(name);
  const { life, belongings: owned } = save;
  const play = await wakeUp(save, headless);
  // A later version may add things, such as gifts for a new event, and show other tasks first.
  expect(belongings(play)).toMatchObject({ ...owned, tasks: expect.arrayContaining(owned.tasks) });
  await new Dweller(play, life, tempers.diligent).liveDay();
  expect(play.game.mgrGameTimer.getCurDayIndex()).toBe(owned.day + 1);
});
