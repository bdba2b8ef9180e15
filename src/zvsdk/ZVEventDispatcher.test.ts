import { expect, it, vi } from 'vitest';
import { PRIORITY } from './ZVConsts';
import { sdkBus } from './ZVEventDispatcher';

it('runs listeners by priority, those of one priority in the order in which they came', () => {
  const heard: string[] = [];
  const on = (name: string, priority: number) => sdkBus.addListener('order', priority, () => heard.push(name));
  on('first', 1);
  on('plain', PRIORITY.NONE);
  on('second', 1);
  expect(on('off', PRIORITY.DISABLE)).toBeUndefined();
  expect(sdkBus.dispatch('order')).toBe(true);
  expect(heard).toEqual(['first', 'second', 'plain']);
  expect(sdkBus.dispatch('nobody')).toBe(false);
});

it('skips no listener when one leaves inside a dispatch that another dispatch interrupts', () => {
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
  expect(heard).toEqual(['leaving', 'once', 'last', 'last']);
});

it('takes the first value, or lets everybody add to it; one that throws has not handled it', () => {
  const complain = vi.spyOn(console, 'error').mockImplementation(() => {});
  sdkBus.addListener('value', 3, () => {
    throw new Error('expected by the test');
  });
  expect([sdkBus.dispatch('value'), complain.mock.calls.length]).toEqual([false, 1]);
  sdkBus.addListener('value', 2, (event) => event.setReturnValue(null));
  sdkBus.addListener('value', 1, (event) => event.setReturnValue([...((event.getReturnValue() as number[] | null) ?? []), 1], true));
  sdkBus.addListener('value', 0, (event) => event.setReturnValue([...(event.getReturnValue() as number[]), 2]));
  sdkBus.addListener('value', 0, (event) => event.setReturnValue([3]));
  expect(sdkBus.dispatchWithReturn('value')).toEqual([1, 2]);
});
