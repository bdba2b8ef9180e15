import { expect, it } from 'vitest';
import * as headless from '@/headless';
import { keptSaves, openKept, wakeUp } from './keptSave';
import { Monkey } from './Monkey';

const ACTS = 110;

it.each(keptSaves())('%s survives a morning of aimless taps', async (name) => {
  const save = openKept(name);
  // Errors in the game's log fail the test by themselves.
  const monkey = new Monkey(await wakeUp(save, headless, 1), save.life, headless, () => [], 1);
  await monkey.romp(ACTS);
  expect(monkey.done.length).toBeGreaterThanOrEqual(ACTS);
});
