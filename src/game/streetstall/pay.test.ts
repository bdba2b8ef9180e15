import { expect, it } from 'vitest';
import { GUIDE } from '@/cfgIds';
import { newGame } from '@/headless';
import { AFTERNOON, sellInStreet } from '../../../test/StallSeller';

const AFTERNOONS = 10;

it.each([
  { who: 'a beginner', title: 1, shop: 1, purse: 350, anHour: 30 },
  { who: 'the king of the pavement', title: 10, shop: 10, purse: 5000, anHour: 120 },
])(
  '$who earns what the town pays for his hours',
  async ({ title, shop, purse, anHour }) => {
    const play = await newGame({ slot: 1, day: 4, hour: 12 });
    const { mgrGuide, mgrAd, mgrStall } = play.game;
    mgrGuide.forceFinishGuide(GUIDE.stall);
    mgrAd.AD_VIDEO_VALID_COUNT = 0;
    let profit = 0;
    for (let i = 0; i < AFTERNOONS; i++) {
      Object.assign((mgrStall as unknown as { record: object }).record, { stallTitleLevel: title, level: shop });
      profit += await sellInStreet(play, purse);
    }
    // Luck still changes ten afternoons by a good part.
    expect(profit / AFTERNOONS / AFTERNOON / anHour).toBeGreaterThan(0.7);
    expect(profit / AFTERNOONS / AFTERNOON / anHour).toBeLessThan(1.4);
  },
  90_000,
);
