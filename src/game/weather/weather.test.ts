import { expect, it } from 'vitest';
import { newGame } from '@/headless';

it('rains by the clock, and leaves puddles that stay for some days', async () => {
  const play = await newGame({ slot: 1, day: 9, hour: 11.5 });
  const { mgrWeather, mgrGameTimer } = play.game;
  const puddles = () => Array.from({ length: 12 }, (_, i) => mgrWeather.isWaterPuddles(i + 1)).filter(Boolean).length;
  expect([mgrWeather.isRain(), puddles()]).toEqual([false, 0]);
  mgrGameTimer.trySkipTime(3600);
  expect(mgrWeather.isRain()).toBe(true);
  play.machine.force(0, 0.5, 0, 0.5);
  const wet = puddles();
  expect(wet).toBeGreaterThanOrEqual(2);
  mgrGameTimer.setDayAndTime(10, 30_000);
  expect(puddles()).toBe(wet);
  mgrGameTimer.setDayAndTime(14, 30_000);
  expect([mgrWeather.isRain(), puddles()]).toEqual([false, 0]);
});
