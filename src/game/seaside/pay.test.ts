import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { combBeach } from '../../../test/Beachcomber';

/** Game hours of an outing, 元 that an hour usually brings early in a life, and days played. */
const [HOURS, USUAL, DAYS] = [2, 40, 6];

it.each([
  ['somebody who picks up what he sees', { thinks: 0.5, bClever: false }, 0.6, 1.75],
  ['somebody who knows the sea', { thinks: 0.3, bClever: true }, 1.7, 3.8],
] as const)(
  '%s earns as much as expected at low tide',
  async (_who, who, least, most) => {
    let earned = 0;
    for (let seed = 1; seed <= DAYS; seed++) earned += await combBeach(await newGame({ slot: 1, day: 12, hour: 9, seed }), who);
    const hourly = earned / DAYS / HOURS / USUAL;
    expect(hourly).toBeGreaterThan(least);
    expect(hourly).toBeLessThan(most);
  },
  120_000,
);
