import { expect, it } from 'vitest';
import * as headless from '@/headless';
import { keptSaves, openKept, wakeUp } from './keptSave';
import { Monkey } from './Monkey';

const ACTS = 110;

it.each(keptSaves())('a life from the save %s survives random taps without an error', async (name) => {
  const save = openKept(name);
  // An error in the game's log fails the test by itself, see `quiet.ts`.
  const monkey = new Monkey(await wakeUp(save, headless, 1), save.life, headless, () => [], 1);
  await monkey.romp(ACTS);
  expect(monkey.done.length).toBeGreaterThanOrEqual(ACTS);
});
