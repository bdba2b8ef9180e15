import { expect, it } from 'vitest';
import * as headless from '@/headless';
import { keptSaves, openKept, wakeUp } from './keptSave';
import { Monkey } from './Monkey';

const ACTS = 110;

it.each(keptSaves())('%s stands a morning of aimless taps', async (name) => {
  const save = openKept(name);
  // What the game logs as an error fails the test by itself.
  const monkey = new Monkey(await wakeUp(save, headless, 1), save.life, headless, () => [], 1);
  await monkey.romp(ACTS);
  expect(monkey.done.length).toBeGreaterThanOrEqual(ACTS);
});
