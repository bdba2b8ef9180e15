/*
 * Plays three nights at the grill with each of two simulated cooks and checks that their average
 * income per hour, as a share of the usual wage, stays within the range set for that cook.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { grillFor } from '../../../test/GrillCook';

/** 元 that this job should bring in an hour. */
const USUAL = 60;
const HOURS = 6.9;
const NIGHTS = 3;

it.each([
  { cook: 'steady', thinks: 0.9, bAhead: false, least: 0.75, most: 1.1 },
  { cook: 'clever', thinks: 0.3, bAhead: true, least: 1.1, most: 1.5 },
])(
  'a $cook cook earns the usual wage for a night',
  async ({ thinks, bAhead, least, most }) => {
    let earned = 0;
    for (let night = 0; night < NIGHTS; night++) {
      const play = await newGame({ slot: 1, day: 23, hour: 18, seed: night + 1, fps: 20 });
      play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
      earned += await grillFor(play, HOURS, thinks, bAhead);
    }
    // 1 means the usual wage: 414 元 a night gives 414 / 6.9 / 60 = 1.
    const hourly = earned / NIGHTS / HOURS / USUAL;
    expect(hourly).toBeGreaterThan(least);
    expect(hourly).toBeLessThan(most);
  },
  120_000,
);
