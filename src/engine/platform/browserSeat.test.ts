/*
 * Runs several windows of one browser in a single process: each has its own event target, and all
 * share one map as `localStorage`. Writing to the map sends no storage event, so a window notices
 * another one only by reading the map, or when a test calls `hear`.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { BrowserSeat } from './browserSeat';

afterEach(() => vi.unstubAllGlobals());

/** Opens a browser window that never hears from the others, as if it slept. */
function open(texts: Map<string, string>) {
  const page = new EventTarget();
  // `take` adds its listeners to the `window` of that moment, so a seat must be taken before the
  // next window is opened.
  vi.stubGlobal('window', page);
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => texts.get(key) ?? null,
    setItem: (key: string, text: string) => void texts.set(key, text),
  });
  return {
    seat: new BrowserSeat(),
    close: () => page.dispatchEvent(new Event('pagehide')),
    hear: (key: string) => page.dispatchEvent(Object.assign(new Event('storage'), { key, newValue: texts.get(key) })),
  };
}

it('a window that slept while another one played saves no more, even if the other is closed', async () => {
  const texts = new Map<string, string>();
  const first = open(texts);
  await first.seat.take(() => {});
  const second = open(texts);
  await second.seat.take(() => {});
  expect([first.seat.isOurs(), second.seat.isOurs()]).toEqual([false, true]);
  // Leaves `gone ` and the second id under `PLAYER`, which the first window doesn't accept as its
  // own.
  second.close();
  expect([first.seat.isOurs(), second.seat.isOurs()]).toEqual([false, true]);
  const third = open(texts);
  expect(await third.seat.isTaken()).toBe(false);
});

it('a window that was too busy to answer stops playing once it hears of the other one', async () => {
  const texts = new Map<string, string>();
  const first = open(texts);
  const left = vi.fn();
  await first.seat.take(left);
  first.hear('PLAYER');
  expect(left).not.toHaveBeenCalled();
  await open(texts).seat.take(() => {});
  first.hear('PLAYER');
  expect(left).toHaveBeenCalledOnce();
});
