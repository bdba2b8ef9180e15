/*
 * Checks the event bus: the order of calls, removal during a running dispatch, and how return
 * values and throwing listeners count. The tests share one `sdkBus`, so each uses event names of
 * its own to keep clear of the others' listeners.
 */
import { expect, it, vi } from 'vitest';
import { PRIORITY } from './ZVConsts';
import { sdkBus } from './ZVEventDispatcher';

it('calls listeners by priority, and equal ones in the order in which they came', () => {
  const heard: string[] = [];
  const on = (name: string, priority: number) => sdkBus.addListener('order', priority, () => heard.push(name));
  on('first', 1);
  on('plain', PRIORITY.NONE);
  on('second', 1);
  // A disabled listener isn't registered, so it gets no handle and is missing from `heard`.
  expect(on('off', PRIORITY.DISABLE)).toBeUndefined();
  expect(sdkBus.dispatch('order')).toBe(true);
  expect(heard).toEqual(['first', 'second', 'plain']);
  expect(sdkBus.dispatch('nobody')).toBe(false);
});

it('skips no listener when one removes itself while a second dispatch interrupts the first', () => {
  const heard: string[] = [];
  const leaving = () => {
    heard.push('leaving');
    sdkBus.removeListenerByCallback('nested', leaving);
    if (heard.length === 1) sdkBus.dispatch('nested');
  };
  sdkBus.addListener('nested', 0, leaving);
  sdkBus.once('nested', 0, () => heard.push('once'));
  sdkBus.addListener('nested', 0, () => heard.push('last'));
  sdkBus.dispatch('nested');
  // The inner dispatch calls "once" and "last"; the outer one then goes on, finds "once" used up
  // and calls "last" again.
  expect(heard).toEqual(['leaving', 'once', 'last', 'last']);
});

it("returns the first value unless others may add to it, and doesn't count a listener that throws", () => {
  const complain = vi.spyOn(console, 'error').mockImplementation(() => {});
  sdkBus.addListener('value', 3, () => {
    throw new Error('expected by the test');
  });
  expect([sdkBus.dispatch('value'), complain.mock.calls.length]).toEqual([false, 1]);
  sdkBus.addListener('value', 2, (event) => event.setReturnValue(null));
  sdkBus.addListener('value', 1, (event) => event.setReturnValue([...((event.getReturnValue() as number[] | null) ?? []), 1], true));
  sdkBus.addListener('value', 0, (event) => event.setReturnValue([...(event.getReturnValue() as number[]), 2]));
  sdkBus.addListener('value', 0, (event) => event.setReturnValue([3]));
  // The null leaves the value open, [1] is set with true and may be extended, and [1, 2] is final,
  // so [3] is ignored.
  expect(sdkBus.dispatchWithReturn('value')).toEqual([1, 2]);
});
