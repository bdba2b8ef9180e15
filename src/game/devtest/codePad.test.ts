/*
 * Opens the code pad with two numbers, changes them by a paste or by keys, and confirms. The first
 * number has three places and the second six, which the expected values rely on.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import type { TestCodePad } from './samples';

it.each([
  { what: 'what it was opened with', numbers: [7, 123], keys: '', says: [7, 123] },
  { what: 'one digit in the highest place', numbers: [0, 0], keys: '5', says: [500, 0] },
  { what: 'more digits than places', numbers: [0, 0], keys: '1234567890', says: [123, 456_780] },
  { what: 'only the last places of a long number', numbers: [1007, 1_000_042], keys: '', says: [7, 42] },
  { what: 'what was pasted, where there was something', numbers: [7, 123], pasted: '_42', keys: '', says: [7, 42] },
])('a code pad hands over $what, once', async ({ numbers, pasted, keys, says }) => {
  const said: number[][] = [];
  const play = await newGame({ slot: 1, day: 1 });
  await play.scene('kitCodePad');
  await play.closeAll();
  await play.open('TestCodePad', { numbers, onSureCb: (...sure: number[]) => said.push(sure) });
  const opened = Reflect.get(globalThis, 'TestCodePad') as TestCodePad;
  if (pasted) Reflect.get(opened, 'onClipboard').call(opened, { bSuccessful: true, clipboardData: pasted });
  for (const digit of keys) await play.tap(`TestCodePad/button${digit}`);
  const { buttonSure } = opened;
  const click = { isClick: () => true } as never;
  // Pressed twice on purpose: `said` must still hold a single entry.
  for (const _ of [1, 2]) buttonSure.triggerOnTouchCallback(click);
  expect(said).toEqual([says]);
});
