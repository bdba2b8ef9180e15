/*
 * Checks the clock of an arcade run and when its tickets are paid. Each test starts from a fresh
 * morning with the game already open, ends runs through `fall` and compares the number of tickets
 * in the bag.
 */
import { beforeEach, expect, it } from 'vitest';
import type { Play } from '@/headless';
import { ItemConst } from '@/zvframework/ItemConst';
import { mornings } from '../../../test/sameMorning';
import type { TestRun, TestRunEnd } from './samples';

let play: Play;
/**
 * Looked up anew at each call, so it follows whatever the global holds now.
 */
const run = () => Reflect.get(globalThis, 'TestRun') as TestRun;
const tickets = () => play.game.mgrBag.getItemAmount(ItemConst.ITEM_ID_ANNIVERSARY_GOOD_TICKET);
/**
 * Ends the current run with this worth and waits for the end page, which the next step needs.
 */
const fall = async (worth: number) => {
  run().blink(worth);
  await play.appears('TestRunEnd', 5);
};

const begin = mornings({ slot: 1, day: 1 });
beforeEach(async () => {
  play = await begin();
  await play.scene('kitCodePad');
  await play.closeAll();
  await play.open('TestRun');
});

it('an arcade game stands still under a dialog, and a long frame counts as a short one', async () => {
  const start = run().passed;
  // A frame of 9 seconds may add only 0.1 to the run's time.
  run().update(9);
  expect(run().passed - start).toBeCloseTo(0.1, 5);
  await play.open('vBagDialog');
  const before = run().passed;
  await play.live({ seconds: 2 });
  expect(run().passed).toBe(before);
});

it.each([
  { how: 'stops after three runs', leave: () => play.tap('TestRunEnd/buttonEnd') },
  { how: 'is sent to bed while the end is shown', leave: () => play.game.mgrDirector.closeAllViews() },
  { how: 'closes the game itself', leave: () => run().closeDialog() },
])('pays the tickets of all runs once when a player $how', async ({ leave }) => {
  for (const worth of [2, 3]) {
    await fall(worth);
    await play.tap('TestRunEnd/buttonRestart');
  }
  // Finished runs count, even if the page is closed.
  expect([tickets(), run().runs]).toEqual([5, 3]);
  await fall(4);
  // Kept before leaving, so that the same run can be closed once more. That second closing must
  // add nothing: 2 + 3 + 4 stays 9.
  const left = run();
  await leave();
  left.closeDialog(true);
  expect(tickets()).toBe(9);
});

it('a run that was continued pays only for its last end', async () => {
  await fall(4);
  const { context } = Reflect.get(globalThis, 'TestRunEnd') as TestRunEnd;
  (Reflect.get(globalThis, 'TestRunEnd') as TestRunEnd).closeDialog(true);
  // Continues the run that ended at 4. Its next end at 6 replaces that worth, so 6 tickets are
  // paid and not 10.
  context.fOnReviveRole();
  await fall(6);
  expect(play.shows('TestRunEnd/buttonRevive'), 'a second chance comes once').toBe(false);
  await play.tap('TestRunEnd/buttonEnd');
  expect(tickets()).toBe(6);
});
