import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { pageClock } from './pageClock';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('the clock stands still while something covers the page, and goes on from there', () => {
  const rung: string[] = [];
  const begun = pageClock.ticks();
  pageClock.after(1000, () => rung.push('once'));
  const end = pageClock.every(400, () => rung.push('again'));
  vi.advanceTimersByTime(500);
  pageClock.cover(true);
  vi.advanceTimersByTime(60_000);
  const [seen, stood] = [[...rung], pageClock.ticks() - begun];
  pageClock.cover(false);
  vi.advanceTimersByTime(450);
  const early = rung.includes('once');
  vi.advanceTimersByTime(150);
  end();
  vi.advanceTimersByTime(5000);
  expect({ seen, stood, early, once: rung.filter((one) => one === 'once').length }).toEqual({ seen: ['again'], stood: 500, early: false, once: 1 });
  expect(rung.length).toBeLessThan(5);
});
