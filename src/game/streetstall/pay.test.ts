import { expect, it } from 'vitest';
import { GUIDE } from '@/cfgIds';
import { newGame } from '@/headless';
import { AFTERNOON, sellInStreet } from '../../../test/StallSeller';

const AFTERNOONS = 10;

it.each([
  { who: 'a beginner', title: 1, shop: 1, purse: 350, anHour: 30 },
  { who: 'the king of the pavement', title: 10, shop: 10, purse: 5000, anHour: 120 },
])(
  '$who earns the usual wage of the town',
  async ({ title, shop, purse, anHour }) => {
    const play = await newGame({ slot: 1, day: 4, hour: 12 });
    const { mgrGuide, mgrAd, mgrStall } = play.game;
    mgrGuide.forceFinishGuide(GUIDE.stall);
    mgrAd.AD_VIDEO_VALID_COUNT = 0;
    const profits: number[] = [];
    for (let i = 0; i < AFTERNOONS; i++) {
      Object.assign((mgrStall as unknown as { record: object }).record, { stallTitleLevel: title, level: shop });
      profits.push(await sellInStreet(play, purse));
    }
    // One rich customer can pay as much as three afternoons, so the median counts. Luck still changes it by a good part.
    const usual = profits.sort((a, b) => a - b)[AFTERNOONS / 2]! / AFTERNOON;
    expect(usual / anHour).toBeGreaterThan(0.7);
    expect(usual / anHour).toBeLessThan(1.6);
  },
  90_000,
);
