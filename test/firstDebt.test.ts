import { expect, it } from 'vitest';
import { sisterDebts } from '#content/tables/story/sister.story';
import { sonDebts } from '#content/tables/story/son.story';
import { newGame } from '@/headless';
import { Dweller, savers, type Temper } from './Dweller';

const first = { 1: sonDebts[0]!, 2: sisterDebts[0]! } as const;

// `npm run life -- debts` prints the same for the next two debts, and also for a diligent player.
it.each([
  { life: 1, who: 'ordinary', least: 1, most: 1.3 },
  { life: 2, who: 'ordinary', least: 1, most: 1.3 },
  { life: 2, who: 'idle', least: 0, most: 0.7 },
] as const)('the $who player in life $life has $least to $most times the first debt on its evening', async ({ life, who, least, most }) => {
  const { day, amount } = first[life];
  const one = new Dweller(await newGame({ fps: 20 }), life, savers[who] as Temper);
  await one.arrive();
  await one.liveUntil(day + 1);
  const { gold, paid } = one.diary[day - 1]!;
  expect(gold / amount).toBeGreaterThan(least);
  expect(gold / amount).toBeLessThan(most);
  expect(paid).toBe(gold < amount ? 0 : amount);
});
